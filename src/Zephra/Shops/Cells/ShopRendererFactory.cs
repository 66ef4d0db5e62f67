/*
 * Answers ShopInstanceItemRenderer for every model, null included, unless a subclass overrides the
 * choice.
 */
using Zephra.UI;

namespace Zephra.Shops;

public class ShopRendererFactory : IItemListFactoryRendererBase
{
    public virtual Type GetRendererTypeBasedOnModel(object? model) => typeof(ShopInstanceItemRenderer);
}
