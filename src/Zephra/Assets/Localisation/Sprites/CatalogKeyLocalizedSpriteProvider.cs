using Engine.Drawing;

namespace Zephra.Assets;

/// <summary>Names its pictures by their keys.</summary>
public sealed class CatalogKeyLocalizedSpriteProvider : LoadingLocalizedSpriteProvider<string>
{
    protected override IAssetLoader<Sprite>? Load(string reference) =>
        reference.Length > 0 ? Managers.AssetManager.LoadAssetAsync<Sprite>(reference) : null;
}
