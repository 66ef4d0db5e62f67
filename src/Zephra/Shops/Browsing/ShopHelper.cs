namespace Zephra.Shops;

public static class ShopHelper
{
    /// <summary>While no shop is open, only names that no shop has are current.</summary>
    public static bool IsCurrentShopName(string name) =>
        Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>()?.GetShopConfig() == Managers.ShopConfigManager.GetShopConfig(name);
}
