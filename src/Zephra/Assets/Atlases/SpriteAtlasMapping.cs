using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>Lists the sprites that have keys of their own but lie in an atlas.</summary>
public sealed class SpriteAtlasMapping : ConfigAsset
{
    [Authored, JsonProperty("_mappings")]
    public List<SpriteMapping> Mappings { get; private set; } = [];
}
