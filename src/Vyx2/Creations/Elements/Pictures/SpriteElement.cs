using System.Numerics;
using Engine.Drawing;
using Zephra.Assets;

namespace Vyx2.Creations;

/// <summary>A picture, tinted with the first colour of its model.</summary>
public class SpriteElement : ColorableUGCElement
{
    private readonly ElementAsset<Sprite> picture = new(ZephraFileExtensions.PNG);

    protected SpriteRenderer Renderer { get; private set; } = null!;

    public Texture? GetTexture() => Renderer.Sprite?.Texture;

    public override async Task OnModelUpdated()
    {
        var spriteModel = (SpriteElementModel)model!;
        if (await picture.Load(spriteModel.GraphicsKey) is not { } sprite)
            return;

        Renderer.Sprite = sprite;
        SetColors(spriteModel.Colors);
    }

    public override void SetColors(IReadOnlyList<Color>? colors) => Renderer.Color = ColorAt(colors, 0, Renderer.Color);

    public override Bounds GetBounds() => Renderer.OrNull()?.Bounds ?? default;

    /// <summary>The size of the picture's visible part, without transparent edges, because that is what editors frame.</summary>
    public override Vector3 GetLocalSize() => new(Renderer.Sprite?.VisibleArea.Size ?? Vector2.One, 0.01f);

    public override Vector3 GetLocalCenter() => new(Renderer.Sprite?.VisibleArea.Center ?? Vector2.Zero, 0f);

    protected override void OnAwake() => Renderer = this.GetOrAdd<SpriteRenderer>();

    protected override void OnDestroyed() => picture.Dispose();

    /// <summary>Limits a size from a document to one that can be drawn.</summary>
    protected static Vector2 Drawable(Vector2 size) => Vector2.Clamp(size, Vector2.Zero, new Vector2(1000f));
}
