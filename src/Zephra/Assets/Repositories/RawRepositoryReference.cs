using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>A repository that only says which build is the newest. Its files are the same on every platform.</summary>
public sealed class RawRepositoryReference : AssetRepositoryReference
{
    [Authored, JsonProperty("_id")]
    private string OwnId { get; set; } = "";

    public override string Id => OwnId;

    public override string GetLatestUrl(string baseUrl, string version) => $"{baseUrl}/latest/{version}.txt";

    public override string GetAssetsUrl(string baseUrl, string buildId) => $"{baseUrl}/{buildId}";

    public override Task InitializeAsync(AssetRepository repository, CancellationToken ct) => Task.CompletedTask;
}
