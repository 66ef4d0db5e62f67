using ContentFormat;
using Newtonsoft.Json;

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

/// <summary>Lists its assets in a catalogue.</summary>
public sealed class CatalogRepositoryReference : AssetRepositoryReference
{
    [Authored, JsonProperty("_id")]
    private string OwnId { get; set; } = "";

    public override string Id => OwnId;

    public override async Task InitializeAsync(AssetRepository repository, CancellationToken ct)
    {
        try
        {
            var file = await AssetDownloads.GetBytes($"{repository.BaseUrl}/catalog_{Id}_hd.json", ct);
            AssetCatalogue.Instance.Add(await AsideWork.Run(() => new CatalogueLocator(Id, repository.BaseUrl, Catalogue.Read(file))));
        }
        catch (Exception e) when (e is HttpRequestException or System.Text.Json.JsonException or KeyNotFoundException)
        {
            throw new InvalidDataException($"Failed to parse {Id} catalog.", e);
        }
    }
}

/// <summary>Has bundles that are asked for by name alone.</summary>
public sealed class BlindRepositoryReference : AssetRepositoryReference
{
    private const string Resolution = "hd";

    public override string Id => "Blind";

    public override Task InitializeAsync(AssetRepository repository, CancellationToken ct)
    {
        AssetCatalogue.Instance.Add(new BlindResourceLocator(repository.BaseUrl, Resolution));
        return Task.CompletedTask;
    }
}

/// <summary>Only says which build is the newest; its files are the same for every machine.</summary>
public sealed class RawRepositoryReference : AssetRepositoryReference
{
    [Authored, JsonProperty("_id")]
    private string OwnId { get; set; } = "";

    public override string Id => OwnId;

    public override string GetLatestUrl(string baseUrl, string version) => $"{baseUrl}/latest/{version}.txt";

    public override string GetAssetsUrl(string baseUrl, string buildId) => $"{baseUrl}/{buildId}";

    public override Task InitializeAsync(AssetRepository repository, CancellationToken ct) => Task.CompletedTask;
}
