namespace Zephra.Shop;

/// <summary>The settings of all shop screens.</summary>
public sealed class ShopConfigManager
{
    public void Initialize()
    {
    }
}
