/*
 * Lets a configuration asset decide which kind of handler a host creates.
 */
namespace Vyx2.Shops;

public abstract class ShopHandlerFactoryBase : ConfigAsset
{
    public abstract ShopHandlerBase CreateShopHandler();
}
