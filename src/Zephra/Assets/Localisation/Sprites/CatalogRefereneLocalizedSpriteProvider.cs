/*
 * Gets a language's picture from the asset manager; the base class keeps each loader until the
 * last user leaves.
 */
using Engine.Drawing;

namespace Zephra.Assets;

public sealed class CatalogRefereneLocalizedSpriteProvider : LoadingLocalizedSpriteProvider<SpriteReference>
{
    protected override IAssetLoader<Sprite> Load(SpriteReference reference) => Managers.AssetManager.LoadAssetAsync<Sprite>(reference);
}
