using System.Numerics;
using Engine.Physics;

namespace Vyx2.Creations;

/// <summary>Shows one element of a document. It shares its model with the document, so that changes are stored there at once.</summary>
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

    /// <summary>Whether the element was moved, turned or scaled since this was last set to false.</summary>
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

    /// <summary>Whether the element can be selected and dragged on the page. Backgrounds, songs and effects cannot.</summary>
    public bool HasFrame => !Static && this is not (MusicElement or EffectElement);

    /// <summary>The id of the model; -1 if there is no model.</summary>
    [NotAuthored]
    public int Id
    {
        get => model?.Id ?? -1;
        set => model?.Id = value;
    }

    public virtual UGCElementModel? GetModel() => model;

    /// <param name="skipUpdate">True if the element already shows this model.</param>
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

    /// <summary>Scales the element as a document says.</summary>
    public virtual void SetScale(Vector3 scale) => Transform.LocalScale = scale;

    /// <summary>Removes the whole object from the scene at the end of the frame.</summary>
    public virtual void Destroy()
    {
        SceneObject.Destroy();
        destroyed = true;
    }

    /// <summary>Shows the model's data. Ends when everything that this needs has loaded.</summary>
    public abstract Task OnModelUpdated();

    public abstract Bounds GetBounds();

    /// <summary>The middle of the visible part, in the element's own unscaled space.</summary>
    public virtual Vector3 GetLocalCenter() => Vector3.Zero;

    public virtual Vector3 GetGlobalCenter() => Transform.LocalToWorldPoint(GetLocalCenter());

    public virtual Vector3 GetLocalSize() => Vector3.One;

    public virtual Vector3 GetGlobalSize() => GetLocalSize() * Transform.WorldScale;

    /// <summary>Scales the element to a size. Along an axis in which the element has no thickness, the scale stays as it is.</summary>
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
