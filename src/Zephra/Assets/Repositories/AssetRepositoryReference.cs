namespace Zephra.Assets;

/// <summary>The kind of a repository: its id, the layout of its files and the way in which they become usable.</summary>
public abstract class AssetRepositoryReference : ConfigAsset
{
    public abstract string Id { get; }

    /// <summary>Gives the address of the text file that contains the id of the newest build.</summary>
    public virtual string GetLatestUrl(string baseUrl, string version) => $"{baseUrl}/{ApplicationUtils.PlatformString}/latest/{version}.txt";

    public virtual string GetAssetsUrl(string baseUrl, string buildId) => $"{baseUrl}/{ApplicationUtils.PlatformString}/{buildId}";

    public abstract Task InitializeAsync(AssetRepository repository, CancellationToken ct);
}
