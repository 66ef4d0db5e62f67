/*
 * Draws inventory items with the gift cell and leaves other models, null included, to the base
 * factory.
 */
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Social;

public sealed class GiftRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) =>
        model is VYXItemRelation ? typeof(GiftInventoryItemRenderer) : base.GetRendererTypeBasedOnModel(model);
}
