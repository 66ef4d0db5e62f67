/*
 * Chooses inventory cells for owned or free items and shop cells for the rest.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class AnimationShopItemRendererFactory : ShopRendererFactory
{
    /// <summary>
    /// Pets come first, because the second case would match them too.
    /// </summary>
    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        VYXItemRelation item when item.IsOwnedOrFree() && item.HasTagId(ItemTags.Pet) => typeof(PetInventoryItemRendererLoadable),
        VYXItemRelation item when item.IsOwnedOrFree() => typeof(AnimationInventoryItemRendererLoadable),
        VYXItemRelation => typeof(AnimationShopItemRendererLoadable),
        _ => base.GetRendererTypeBasedOnModel(model),
    };
}
