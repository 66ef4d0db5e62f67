namespace Zephra.Assets;

/// <summary>Says where the content that is loaded over the network comes from.</summary>
public abstract class AssetManagerConfig : ConfigAsset, IAssetManagerConfig
{
    public abstract Task InitializeAsync(CancellationToken ct);

    /// <summary>The first repository of that id, or null.</summary>
    public abstract AssetRepository? GetRepository(string id);

    public abstract bool IsUsingLocalAssets();
}
