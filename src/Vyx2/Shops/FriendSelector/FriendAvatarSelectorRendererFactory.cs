/*
 * Draws each Profile with the friend cell and leaves other models to the base factory.
 */
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Shops;

public sealed class FriendAvatarSelectorRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => model is Profile ? typeof(FriendAvatarSelectorRenderer) : base.GetRendererTypeBasedOnModel(model);
}
