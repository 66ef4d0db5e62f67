/*
 * Creates a new sliding handler for each call, so shops share none.
 */
namespace Vyx2.Shops;

public sealed class ZephraShopHandlerFactory : ShopHandlerFactoryBase
{
    public override ShopHandlerBase CreateShopHandler() => new ZephraShopHandler();
}
