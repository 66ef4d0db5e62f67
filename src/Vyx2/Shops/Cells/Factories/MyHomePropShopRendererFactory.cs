/*
 * Chooses cells for home props by ownership, with one item left blank.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class MyHomePropShopRendererFactory : ShopRendererFactory
{
    private const string NeverForSale = "5189";

    /// <summary>
    /// Ownership is tested first, so a player who has the NeverForSale item still sees it.
    /// </summary>
    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        VYXItemRelation item when item.IsOwnedOrFree() => typeof(MyHomePropShopOwnedItemRenderer),
        VYXItemRelation { ItemId: NeverForSale } => typeof(EmptyItemRenderer),
        VYXItemRelation => typeof(MyHomePropShopUnownedItemRenderer),
        _ => base.GetRendererTypeBasedOnModel(model),
    };
}
