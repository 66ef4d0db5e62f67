using Engine.Drawing;

namespace Zephra.Assets;

/// <summary>Has the asset key of a picture for each language.</summary>
public sealed class CatalogKeyLocalizedSpriteProvider : LoadingLocalizedSpriteProvider<string>
{
    protected override IAssetLoader<Sprite>? Load(string reference) =>
        reference.Length > 0 ? Managers.AssetManager.LoadAssetAsync<Sprite>(reference) : null;
}
