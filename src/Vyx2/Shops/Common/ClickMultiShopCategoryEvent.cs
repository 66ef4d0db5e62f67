using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The player has chosen one of several shops that share a screen.</summary>
public sealed class ClickMultiShopCategoryEvent(ShopConfig shopConfig) : EventBase
{
    public ShopConfig ShopConfig { get; } = shopConfig;
}
