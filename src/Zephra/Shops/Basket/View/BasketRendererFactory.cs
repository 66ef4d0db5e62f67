/*
 * Gives each basket item the row type ItemBasketRenderer unless a subclass chooses otherwise.
 */
using Zephra.UI;

namespace Zephra.Shops;

public class BasketRendererFactory : IItemListFactoryRendererBase
{
    public virtual Type GetRendererTypeBasedOnModel(object model) => typeof(ItemBasketRenderer);
}
