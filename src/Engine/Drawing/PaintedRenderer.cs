using System.Numerics;
using Newtonsoft.Json;

namespace Engine.Drawing;

public abstract class PaintedRenderer : Renderer
{
    private Material? material;
    private bool isOwnMaterial;

    /// <summary>Where the object's own space has the point that decides over the order, if that is not its origin: the feet, say.</summary>
    public Vector3 SortOffset
    {
        get;
        set => Change(ref field, value);
    }

    public override Vector3 SortPoint => SortOffset == Vector3.Zero ? Transform.Position : Transform.LocalToWorldPoint(SortOffset);

    /// <summary>The material as others may share it; none paints plainly.</summary>
    [NotAuthored]
    public Material? SharedMaterial
    {
        get => material.OrNull();
        set
        {
            if (value == material)
                return;

            DropOwnMaterial();
            material = value;
            MarkChanged();
        }
    }

    /// <summary>A material that only this renderer has: asking for it makes a copy of the shared one.</summary>
    [NotAuthored]
    public Material Material
    {
        get
        {
            if (isOwnMaterial && material.IsAlive())
                return material;

            material = material.IsAlive() ? new Material(material) : new Material();
            isOwnMaterial = true;
            return material;
        }
        set => SharedMaterial = value;
    }

    /// <summary>What files name, and what copies get: a private material dies with its renderer, so they get another.</summary>
    [Authored]
    [JsonProperty("material")]
    private Material? Paint
    {
        get => isOwnMaterial && material.IsAlive() ? new Material(material) : SharedMaterial;
        set => SharedMaterial = value;
    }

    /// <summary>Whether something of it can be seen where a ray meets it, and the point by which it is sorted there.</summary>
    internal virtual bool IsPaintedAt(in Ray ray, out Vector3 sortPoint)
    {
        sortPoint = default;
        return false;
    }

    protected override void OnRemoved() => DropOwnMaterial();

    private void DropOwnMaterial()
    {
        if (isOwnMaterial)
            material?.DestroyNow();
        isOwnMaterial = false;
    }
}
