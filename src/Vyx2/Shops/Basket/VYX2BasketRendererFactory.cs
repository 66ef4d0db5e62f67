/*
 * Gives each basket row the same renderer, whatever its model is.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class VYX2BasketRendererFactory : BasketRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object model) => typeof(VYX2ItemBasketRenderer);
}
