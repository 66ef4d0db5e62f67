using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>Says which sprites are taken out of an atlas where they are asked for by keys of their own.</summary>
public sealed class SpriteAtlasMapping : ConfigAsset
{
    [Authored, JsonProperty("_mappings")]
    public List<SpriteMapping> Mappings { get; private set; } = [];
}

/// <param name="Key">The sprite's own key.</param>
/// <param name="AtlasKey">What it is loaded by: "atlas[sprite]".</param>
[Authored]
public sealed record SpriteMapping(string Key, string AtlasKey);
