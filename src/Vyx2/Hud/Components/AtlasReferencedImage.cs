using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;

namespace Vyx2.Hud;

/// <summary>Loads the picture of an image when the object is created, and releases it when the object is removed.</summary>
public sealed class AtlasReferencedImage : Component
{
    private IAssetLoader<Sprite>? spriteLoader;

    [Authored]
    private SpriteReference? SpriteReference { get; set; }

    [Authored]
    private Image Image { get; set; } = null!;

    protected override void OnCreated()
    {
        if (SpriteReference is not null)
            Show(spriteLoader = Managers.AssetManager.LoadAssetAsync<Sprite>(SpriteReference)).Detach("A picture could not be shown");
    }

    protected override void OnRemoved() => spriteLoader?.Dispose();

    private async Task Show(IAssetLoader<Sprite> loader) => Image.Sprite = await loader;
}
