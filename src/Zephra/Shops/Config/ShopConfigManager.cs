using Zephra.Assets;

namespace Zephra.Shops;

/// <summary>The settings of all shop screens.</summary>
public sealed class ShopConfigManager : DataManager
{
    private readonly Dictionary<string, ShopConfig> shopConfigs = [];
    private IAssetLoader<IReadOnlyList<ShopConfig>>? assetLoader;

    /// <summary>Begins to load them anew. Until they are there the old ones stay.</summary>
    public override void RefreshData()
    {
        assetLoader?.Dispose();
        assetLoader = Managers.AssetManager.LoadAssetsAsync<ShopConfig>([CatalogLabels.SHOP_CONFIG]);
        assetLoader.Completed += OnAssetsLoaded;
    }

    /// <summary>Null where no shop has that name, and before they have loaded.</summary>
    public ShopConfig? GetShopConfig(string name) => shopConfigs.GetValueOrDefault(name);

    public void Dispose()
    {
        ForgetInitialization();
        assetLoader?.Dispose();
        assetLoader = null;
    }

    private void OnAssetsLoaded(IAssetLoader<IReadOnlyList<ShopConfig>> loader)
    {
        if (loader.Result is not { } configs)
            return;

        shopConfigs.Clear();
        foreach (var config in configs)
            shopConfigs.TryAdd(config.Name, config);
    }
}
