using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>A square with sides of one unit, which becomes a rectangle by its scale.</summary>
public abstract class MeshQuadElement : ColorableUGCElement, IResizable
{
    protected MeshRenderer Renderer { get; private set; } = null!;

    public void SetSize(Vector3 size) => ScaleToSize(size);

    public override Bounds GetBounds() => default;

    public override Vector3 GetLocalSize() => new(1f, 1f, 0.01f);

    protected override void OnAwake()
    {
        Renderer = this.GetOrAdd<MeshRenderer>();
        Renderer.Mesh = BasicMeshes.CreateQuad();
    }
}
