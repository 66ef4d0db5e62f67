/*
 * Gives models of type VYXItemRelation the renderer for owned items and leaves others, including
 * null, to the base factory.
 */
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Rooms;

public sealed class CarriablesShopRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) =>
        model is VYXItemRelation ? typeof(CarriablesShopRendererOwned) : base.GetRendererTypeBasedOnModel(model);
}
