/*
 * Picks the creator's cell for item relations and leaves other models to the base factory.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class AvatarCreatorItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) =>
        model is VYXItemRelation ? typeof(AvatarCreatorItemRenderer) : base.GetRendererTypeBasedOnModel(model);
}
