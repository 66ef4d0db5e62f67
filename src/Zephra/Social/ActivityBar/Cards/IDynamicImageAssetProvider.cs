/*
 * Lets a card fill an image without knowing where the picture comes from.
 */
using Zephra.UI;

namespace Zephra.Social;

public interface IDynamicImageAssetProvider
{
    void SetAssetOnImage(DynamicImageUI image);
}
