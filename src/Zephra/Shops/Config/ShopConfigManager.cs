using Zephra.Assets;

namespace Zephra.Shops;

/// <summary>Loads the settings of all shops.</summary>
public sealed class ShopConfigManager : DataManager
{
    private readonly Dictionary<string, ShopConfig> shopConfigs = [];
    private IAssetLoader<IReadOnlyList<ShopConfig>>? assetLoader;

    public override bool IsReady => assetLoader is null or { IsDone: true };

    /// <summary>Starts to reload the settings. The old ones stay in use until the new ones have loaded.</summary>
    public override void RefreshData()
    {
        assetLoader?.Dispose();
        assetLoader = Managers.AssetManager.LoadAssetsAsync<ShopConfig>([CatalogLabels.SHOP_CONFIG]);
        assetLoader.Completed += OnAssetsLoaded;
    }

    /// <summary>Gives null if no shop has this name, or if the settings have not loaded yet.</summary>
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
