/*
 * Loads and tints the picture as SpriteElement does, then gives it a gradient material that all
 * vector pictures share.
 */
using Engine.Drawing;

namespace Vyx2.Creations;

public sealed class VectorSpriteElement : SpriteElement
{
    private static readonly StaticState<Material> VectorMaterial = new(() => new Material("Unlit/VectorGradient"));

    public override async Task OnModelUpdated()
    {
        await base.OnModelUpdated();
        Renderer.SharedMaterial = VectorMaterial.Value;
    }
}
