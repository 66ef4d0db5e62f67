/*
 * Picks the cell by ownership: free items count as owned, and models other than VYXItemRelation,
 * null included, go to the base class.
 */
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

public sealed class LooksEditorItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        VYXItemRelation item when item.IsOwnedOrFree() => typeof(LooksEditorShopItemRendererOwned),
        VYXItemRelation => typeof(LooksEditorShopItemRendererUnowned),
        _ => base.GetRendererTypeBasedOnModel(model),
    };
}
