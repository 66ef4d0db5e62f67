namespace Zephra.Shops;

/// <summary>An open shop.</summary>
public sealed class ShopController(ShopConfig shopConfig)
{
    public ShopConfig ShopConfig { get; } = shopConfig;
}
