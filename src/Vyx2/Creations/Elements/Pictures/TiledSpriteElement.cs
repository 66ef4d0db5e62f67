/*
 * Loads the picture as SpriteElement does, then tiles it over an area whose size the model stores
 * as drawn, not relative to the picture.
 */
using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>A picture that is repeated to fill an area.</summary>
public sealed class TiledSpriteElement : SpriteElement, IResizable
{
    private TiledSpriteElementModel Tiles => (TiledSpriteElementModel)model!;

    public override async Task OnModelUpdated()
    {
        await base.OnModelUpdated();
        Renderer.DrawMode = SpriteDrawMode.Tiled;
        Renderer.Size = Drawable(Tiles.Size);
    }

    /// <summary>
    /// Model and renderer get the same limited size: a width of 1500 is stored as 1000.
    /// </summary>
    public void SetSize(Vector3 size) => Tiles.Size = Renderer.Size = Drawable(size.AsVector2());

    public override Vector3 GetLocalCenter() => Vector3.Zero;

    public override Vector3 GetLocalSize() => new(Renderer.Size, 0f);
}
