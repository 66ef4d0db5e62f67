using System.Numerics;
using Engine.Physics;

namespace Vyx2.Creations;

/// <summary>Shows one element of a document. It shares the model with the document and writes its changes straight into it.</summary>
public abstract class UGCElement : ZephraBehaviour
{
    private bool isActive = true;
    private bool destroyed;

    protected UGCElementModel? model;

    [NotAuthored]
    public virtual bool Active
    {
        get => isActive;
        set => SceneObject.SetActive(isActive = value);
    }

    public virtual bool Isometric => false;

    /// <summary>Whether it was moved, turned or scaled since this was last cleared.</summary>
    [NotAuthored]
    public virtual bool HasChanged
    {
        get => !destroyed && Transform.HasChanged;
        set
        {
            if (!destroyed)
                Transform.HasChanged = value;
        }
    }

    public bool Static => model?.Static == true;

    /// <summary>Whether editors let the player take it on the page. Backgrounds, songs and effects have no place of their own there.</summary>
    public bool HasFrame => !Static && this is not (MusicElement or EffectElement);

    /// <summary>-1 without a model.</summary>
    [NotAuthored]
    public int Id
    {
        get => model?.Id ?? -1;
        set => model?.Id = value;
    }

    public virtual UGCElementModel? GetModel() => model;

    /// <param name="skipUpdate">For a model that the element shows already.</param>
    public async Task SetModel(UGCElementModel model, bool skipUpdate = false)
    {
        this.model = model;
        if (!skipUpdate)
            await OnModelUpdated();
    }

    public void UpdateModelTransform()
    {
        if (model is not null)
        {
            model.Position = Transform.LocalPosition;
            model.Rotation = Transform.LocalRotation;
            model.Scale = Transform.LocalScale;
        }
    }

    /// <summary>Takes the whole object out of the scene, at the end of the frame.</summary>
    public virtual void Destroy()
    {
        SceneObject.Destroy();
        destroyed = true;
    }

    /// <summary>Shows what the model says; ends when all that is needed has been loaded.</summary>
    public abstract Task OnModelUpdated();

    public abstract Bounds GetBounds();

    /// <summary>The middle of what is shown, in the element's own unscaled space.</summary>
    public virtual Vector3 GetLocalCenter() => Vector3.Zero;

    public virtual Vector3 GetGlobalCenter() => Transform.LocalToWorldPoint(GetLocalCenter());

    public virtual Vector3 GetLocalSize() => Vector3.One;

    public virtual Vector3 GetGlobalSize() => GetLocalSize() * Transform.WorldScale;

    /// <summary>An axis along which the element is flat keeps its scale.</summary>
    public virtual void ScaleToSize(Vector3 size)
    {
        var (own, scale) = (GetLocalSize(), Transform.LocalScale);
        for (var axis = 0; axis < 3; axis++)
        {
            if (own[axis] != 0f)
                scale[axis] = size[axis] / own[axis];
        }

        Transform.LocalScale = scale;
    }

    public virtual BoxCollider AddCollider() => SceneObject.AddComponent<BoxCollider>();
}
