/*
 * Fills an image by letting it load the sprite reference given at construction.
 */
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Social;

public sealed class DynamicImageAssetReferenceProvider(SpriteReference assetReference) : IDynamicImageAssetProvider
{
    public void SetAssetOnImage(DynamicImageUI image) => image.Load(assetReference);
}
