using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>A place on the backend that content is published at.</summary>
[Authored]
public sealed class AssetRepository
{
    [Authored, JsonProperty("_reference")]
    private AssetRepositoryReference? Reference { get; set; }

    /// <summary>The name under which discovery knows the repository's host.</summary>
    [Authored, JsonProperty("_discoveryKey")]
    private string DiscoveryKey { get; set; } = "";

    /// <summary>The version whose latest build is wanted.</summary>
    [Authored, JsonProperty("_version")]
    public string Version { get; private set; } = "";
}
