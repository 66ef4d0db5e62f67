/*
 * Picks the renderer for a shop item by whether it is owned or free, and leaves models other than
 * VYXItemRelation to the base factory.
 */
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Social;

public sealed class ProfileLooksEditorItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        VYXItemRelation item when item.IsOwnedOrFree() => typeof(BasicLooksEditorShopItemRendererOwned),
        VYXItemRelation => typeof(BasicLooksEditorShopItemRendererUnowned),
        _ => base.GetRendererTypeBasedOnModel(model),
    };
}
