using System.Numerics;
using Newtonsoft.Json;

namespace Engine.Drawing;

public abstract class PaintedRenderer : Renderer
{
    private Material? material;
    private bool isOwnMaterial;

    /// <summary>
    /// The point of the object that determines its sorting by distance, for instance its feet.
    /// Relative to the object; 0 is its origin.
    /// </summary>
    public Vector3 SortOffset
    {
        get;
        set => Change(ref field, value);
    }

    public override Vector3 SortPoint => SortOffset == Vector3.Zero ? Transform.Position : Transform.LocalToWorldPoint(SortOffset);

    /// <summary>The material, which other renderers may share; null for the default look.</summary>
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

    /// <summary>A material used only by this renderer. Reading this property creates it as a copy of the shared one.</summary>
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

    /// <summary>The material for files and copies of the object. A renderer destroys its own material, so a copy gets a new one.</summary>
    [Authored]
    [JsonProperty("material")]
    private Material? Paint
    {
        get => isOwnMaterial && material.IsAlive() ? new Material(material) : SharedMaterial;
        set => SharedMaterial = value;
    }

    /// <summary>Whether the renderer has something visible where a ray hits it, and the point by which that part is sorted.</summary>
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
