using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

public sealed class WardrobeItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        VYXItemRelation item => item.IsOwned() ? typeof(OwnedShopItemRenderer) : typeof(UnownedShopItemRenderer),
        Zephra.Creations.UGCItemListModel => typeof(WearLooksRenderer),
        _ => base.GetRendererTypeBasedOnModel(model),
    };
}
