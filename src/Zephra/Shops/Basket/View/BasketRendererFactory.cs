using Zephra.UI;

namespace Zephra.Shops;

public sealed class BasketRendererFactory : IItemListFactoryRendererBase
{
    public Type GetRendererTypeBasedOnModel(object model) => typeof(ItemBasketRenderer);
}
