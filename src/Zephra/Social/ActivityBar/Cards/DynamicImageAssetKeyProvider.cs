/*
 * Fills an image by letting it load the asset key given at construction.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class DynamicImageAssetKeyProvider(string assetKey) : IDynamicImageAssetProvider
{
    public void SetAssetOnImage(DynamicImageUI image) => image.Load(assetKey);
}
