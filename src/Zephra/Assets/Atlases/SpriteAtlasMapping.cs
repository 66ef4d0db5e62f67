using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>Says which sprites are taken out of an atlas where they are asked for by keys of their own.</summary>
public sealed class SpriteAtlasMapping : ConfigAsset
{
    [Authored, JsonProperty("_mappings")]
    public List<SpriteMapping> Mappings { get; private set; } = [];
}
