/*
 * Uses one category renderer for whatever model it is given.
 */
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class VYXShopCategoryFactory : IItemListFactoryRendererBase
{
    public Type GetRendererTypeBasedOnModel(object model) => typeof(VYXShopCategoryRenderer);
}
