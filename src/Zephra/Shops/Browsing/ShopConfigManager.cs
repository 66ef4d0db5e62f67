namespace Zephra.Shops;

/// <summary>The settings of all shop screens.</summary>
public sealed class ShopConfigManager
{
    private readonly Dictionary<string, ShopConfig> shopConfigs = [];

    public void Initialize()
    {
    }

    public void Add(string name, ShopConfig config) => shopConfigs[name] = config;

    /// <summary>Null where no shop has that name.</summary>
    public ShopConfig? GetShopConfig(string name) => shopConfigs.GetValueOrDefault(name);
}
