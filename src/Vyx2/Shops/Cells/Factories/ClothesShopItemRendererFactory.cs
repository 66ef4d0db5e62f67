/*
 * Chooses an inventory cell for owned clothes and a shop cell for the others.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class ClothesShopItemRendererFactory : ShopRendererFactory
{
    /// <summary>
    /// Being free is not tested here, only ownership.
    /// </summary>
    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        VYXItemRelation item when item.IsOwned() => typeof(ClothesInventoryItemRendererLoadable),
        VYXItemRelation => typeof(ClothesShopItemRendererLoadable),
        _ => base.GetRendererTypeBasedOnModel(model),
    };
}
