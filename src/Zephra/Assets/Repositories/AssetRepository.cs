using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Assets;

/// <summary>A place on the backend where content is published. Each build has a folder of its own.</summary>
[Authored]
public sealed class AssetRepository
{
    private string discoveryUrl = "";

    [Authored, JsonProperty("_reference")]
    private AssetRepositoryReference? Reference { get; set; }

    /// <summary>The name under which discovery lists the repository's host.</summary>
    [Authored, JsonProperty("_discoveryKey")]
    private string DiscoveryKey { get; set; } = "";

    /// <summary>The version of the content. The newest build of this version is loaded.</summary>
    [Authored, JsonProperty("_version")]
    public string Version { get; private set; } = "";

    public string Id => Kind.Id;

    public ActivationMode ActivationMode => ActivationMode.Always;

    /// <summary>Empty until the repository is initialised. Initialising it again takes the newest build.</summary>
    [NotAuthored]
    public string BuildId { get; private set; } = "";

    public string BaseUrl => Kind.GetAssetsUrl(discoveryUrl, BuildId);

    private AssetRepositoryReference Kind => Reference ?? throw new InvalidOperationException("A repository has no reference that tells its kind.");

    public async Task InitializeAsync(CancellationToken ct)
    {
        discoveryUrl = ResolveDiscoveryUrl();
        BuildId = await ResolveBuildIdAsync(ct);
        await Kind.InitializeAsync(this, ct);
    }

    public override string ToString() => $"{Id} {Version} ({Kind.GetType().Name}) {DiscoveryKey}";

    private string ResolveDiscoveryUrl()
    {
        var discovery = DataModels.GetIfExist<DiscoveryDataModel>() ?? throw new InvalidOperationException("The Discovery DataModel is missing!");
        return discovery.GetEndpoint(DiscoveryKey) is { Length: > 0 } endpoint
            ? endpoint + (endpoint[^1] == '/' ? "" : "/") + "catalog"
            : throw new KeyNotFoundException($"{DiscoveryKey} was not found in the Discovery DataModel");
    }

    private async Task<string> ResolveBuildIdAsync(CancellationToken ct)
    {
        try
        {
            var latest = await AssetDownloads.GetText(Kind.GetLatestUrl(discoveryUrl, Version), ct);
            return latest.Replace("\r", "").Replace("\n", "").Trim();
        }
        catch (HttpRequestException e)
        {
            throw new HttpRequestException($"Error downloading Latest of {Id} ({Version}):\n{e.Message}", e);
        }
    }
}
