using Newtonsoft.Json;

namespace Zephra.Shops;

public sealed class InventoryZephraData
{
    /// <summary>What the player has chosen for his copy.</summary>
    [JsonConverter(typeof(ColorsConverter))]
    public IReadOnlyList<Color>? Colors { get; init; }
}
