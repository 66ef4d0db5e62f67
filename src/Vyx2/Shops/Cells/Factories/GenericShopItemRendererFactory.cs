/*
 * Gives VYXItemRelation models one common cell, owned or not, and leaves others to the base class.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class GenericShopItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) =>
        model is VYXItemRelation ? typeof(GenericItemRendererLoadable) : base.GetRendererTypeBasedOnModel(model);
}
