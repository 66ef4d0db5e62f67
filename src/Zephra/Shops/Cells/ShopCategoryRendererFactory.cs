/*
 * Gives the same cell type for every model, without looking at it.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class ShopCategoryRendererFactory : IItemListFactoryRendererBase
{
    public Type GetRendererTypeBasedOnModel(object model) => typeof(ShopCategoryRenderer);
}
