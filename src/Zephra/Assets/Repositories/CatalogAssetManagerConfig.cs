/*
 * Initialises the listed repositories side by side and finds them by id.
 */
using Newtonsoft.Json;

namespace Zephra.Assets;

public sealed class CatalogAssetManagerConfig : AssetManagerConfig
{
    [Authored, JsonProperty("_repositories")]
    private List<AssetRepository> Repositories { get; set; } = [];

    /// <summary>Waits for all repositories, even if one of them fails.</summary>
    public override Task InitializeAsync(CancellationToken ct)
    {
        // Modes are compared by number: IsUsingLocalAssets is false here, so the threshold is
        // RemoteOnly (1), which Always (2) passes and Never (0) does not.
        var required = IsUsingLocalAssets() ? ActivationMode.Always : ActivationMode.RemoteOnly;
        // As they run concurrently, the order in which they reach AssetCatalogue need not be that
        // of the list.
        return Task.WhenAll(Repositories.Where(repository => repository.ActivationMode >= required).Select(repository => repository.InitializeAsync(ct)));
    }

    public override AssetRepository? GetRepository(string id) => Repositories.Find(repository => repository.Id == id);

    public override bool IsUsingLocalAssets() => false;

    public override string ToString() =>
        "Repositories:" + string.Concat(Repositories.Select(repository => $"{Environment.NewLine}- {repository}"));
}
