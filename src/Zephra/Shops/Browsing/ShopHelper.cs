namespace Zephra.Shops;

public static class ShopHelper
{
    /// <summary>Whether the shop with this name is open. Caution: if no shop is open, gives true for a name that does not exist.</summary>
    public static bool IsCurrentShopName(string name) =>
        Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>()?.GetShopConfig() == Managers.ShopConfigManager.GetShopConfig(name);
}
