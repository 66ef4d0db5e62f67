/*
 * Creates a new handler for each call, because a handler holds the state of one shop.
 */
using Vyx2.Shops;

namespace Vyx2.Rooms;

public sealed class InWorldShopHandlerFactory : ShopHandlerFactoryBase
{
    public override ShopHandlerBase CreateShopHandler() => new InWorldShopHandler();
}
