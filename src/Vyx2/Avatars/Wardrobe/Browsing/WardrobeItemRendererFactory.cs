/*
 * Chooses how a shop entry is drawn from its model's type and, for items, from ownership; other
 * models, null included, are left to the base class.
 */
using Vyx2.Shops;
using Zephra.Creations;
using Zephra.Shops;

namespace Vyx2.Avatars;

public sealed class WardrobeItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        VYXItemRelation item => item.IsOwned() ? typeof(OwnedShopItemRenderer) : typeof(UnownedShopItemRenderer),
        UGCItemListModel => typeof(WearLooksRenderer),
        _ => base.GetRendererTypeBasedOnModel(model),
    };
}
