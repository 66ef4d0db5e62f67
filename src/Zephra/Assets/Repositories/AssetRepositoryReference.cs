using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>The kind of a repository, and its id.</summary>
public abstract class AssetRepositoryReference : ConfigAsset
{
    public abstract string Id { get; }
}

public sealed class BlindRepositoryReference : AssetRepositoryReference
{
    public override string Id => "Blind";
}

public sealed class CatalogRepositoryReference : AssetRepositoryReference
{
    [Authored, JsonProperty("_id")]
    private string OwnId { get; set; } = "";

    public override string Id => OwnId;
}

public sealed class RawRepositoryReference : AssetRepositoryReference
{
    [Authored, JsonProperty("_id")]
    private string OwnId { get; set; } = "";

    public override string Id => OwnId;
}
