/*
 * Uses ArtbookCategoryItemRenderer for a tab whatever its model is.
 */
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class ArtbookShopCategoryRendererFactory : IItemListFactoryRendererBase
{
    public Type GetRendererTypeBasedOnModel(object model) => typeof(ArtbookCategoryItemRenderer);
}
