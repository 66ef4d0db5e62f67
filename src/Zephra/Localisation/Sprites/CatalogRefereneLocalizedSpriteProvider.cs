/*
 * Starts a sprite load through the asset manager for the given reference, without a case that
 * gives null.
 */
using Engine.Drawing;
using Zephra.Assets;

namespace Zephra.Localisation;

public sealed class CatalogRefereneLocalizedSpriteProvider : LoadingLocalizedSpriteProvider<SpriteReference>
{
    protected override IAssetLoader<Sprite> Load(SpriteReference reference) => Managers.AssetManager.LoadAssetAsync<Sprite>(reference);
}
