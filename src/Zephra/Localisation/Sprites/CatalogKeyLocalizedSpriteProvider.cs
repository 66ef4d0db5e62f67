/*
 * Starts a sprite load from the asset catalogue with the key as address; an empty key starts none
 * and gives null.
 */
using Engine.Drawing;
using Zephra.Assets;

namespace Zephra.Localisation;

/// <summary>Names its pictures by their keys.</summary>
public sealed class CatalogKeyLocalizedSpriteProvider : LoadingLocalizedSpriteProvider<string>
{
    protected override IAssetLoader<Sprite>? Load(string reference) =>
        reference.Length > 0 ? Managers.AssetManager.LoadAssetAsync<Sprite>(reference) : null;
}
