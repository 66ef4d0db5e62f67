using Newtonsoft.Json;

namespace Zephra.Shops;

public sealed class InventoryZephraData
{
    /// <summary>The colours that the player has chosen for his copy of the item.</summary>
    [JsonConverter(typeof(ColorsConverter))]
    public IReadOnlyList<Color>? Colors { get; init; }
}
