/*
 * Picks the renderer for a shop item by ownership: owned or free items get the owned renderer,
 * other VYXItemRelation models the one with a gender icon, and the base class decides about the
 * rest.
 */
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Rooms;

public sealed class PhysicalShopItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        VYXItemRelation item when item.IsOwnedOrFree() => typeof(VYX2ShopInstanceItemOwnedRenderer),
        VYXItemRelation => typeof(UnownedShopItemRendererWithGenderIcon),
        _ => base.GetRendererTypeBasedOnModel(model),
    };
}
