namespace Zephra.Assets;

/// <summary>The kind of a repository: its id, how it lays out its files and how they become usable.</summary>
public abstract class AssetRepositoryReference : ConfigAsset
{
    public abstract string Id { get; }

    /// <summary>Where the id of the newest build stands.</summary>
    public virtual string GetLatestUrl(string baseUrl, string version) => $"{baseUrl}/{ApplicationUtils.PlatformString}/latest/{version}.txt";

    public virtual string GetAssetsUrl(string baseUrl, string buildId) => $"{baseUrl}/{ApplicationUtils.PlatformString}/{buildId}";

    public abstract Task InitializeAsync(AssetRepository repository, CancellationToken ct);
}
