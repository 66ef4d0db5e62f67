using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Published when the player chooses one of several shops that share a screen.</summary>
public sealed class ClickMultiShopCategoryEvent(ShopConfig shopConfig) : EventBase
{
    public ShopConfig ShopConfig { get; } = shopConfig;
}
