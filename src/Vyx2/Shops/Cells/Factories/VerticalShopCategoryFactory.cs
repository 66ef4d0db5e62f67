/*
 * Returns a fixed category renderer without looking at the model.
 */
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class VerticalShopCategoryFactory : IItemListFactoryRendererBase
{
    public Type GetRendererTypeBasedOnModel(object model) => typeof(VerticalShopCategoryRenderer);
}
