/*
 * Answers ShopSubCategoryRenderer for every model, without looking at it.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class ShopSubCategoryRendererFactory : IItemListFactoryRendererBase
{
    public Type GetRendererTypeBasedOnModel(object model) => typeof(ShopSubCategoryRenderer);
}
