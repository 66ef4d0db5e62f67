/*
 * Chooses a cell by the first case that matches: free items count as owned, and null or other
 * models go to the base factory.
 */
using Vyx2.Shops;
using Zephra.Creations;
using Zephra.Shops;

namespace Vyx2.Avatars;

public sealed class DressingRoomItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        VYXItemRelation item => item.IsOwnedOrFree() ? typeof(OwnedShopItemRenderer) : typeof(UnownedShopItemRenderer),
        UGCItemListModel { UGCItemData.Type: "Looks" } => typeof(WearLooksRenderer),
        _ => base.GetRendererTypeBasedOnModel(model),
    };
}
