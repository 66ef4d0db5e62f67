namespace Zephra.Assets;

/// <summary>Says where the content that is loaded over the network comes from.</summary>
public abstract class AssetManagerConfig : ConfigAsset, IAssetManagerConfig
{
    public abstract Task InitializeAsync(CancellationToken ct);

    /// <summary>Gives the first repository with the id, or null.</summary>
    public abstract AssetRepository? GetRepository(string id);

    public abstract bool IsUsingLocalAssets();
}
