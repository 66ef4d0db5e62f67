/*
 * Uses the same tab renderer for every model in the list.
 */
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class SlidingShopCategoryRendererFactory : IItemListFactoryRendererBase
{
    public Type GetRendererTypeBasedOnModel(object model) => typeof(SlidingShopCategoryRenderer);
}
