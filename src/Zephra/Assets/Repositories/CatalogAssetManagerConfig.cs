using Newtonsoft.Json;

namespace Zephra.Assets;

public sealed class CatalogAssetManagerConfig : AssetManagerConfig
{
    [Authored, JsonProperty("_repositories")]
    private List<AssetRepository> Repositories { get; set; } = [];
}
