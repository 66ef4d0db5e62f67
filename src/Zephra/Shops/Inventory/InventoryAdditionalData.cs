using Newtonsoft.Json;

namespace Zephra.Shops;

public sealed class InventoryAdditionalData
{
    /// <summary>The part of the data that the framework uses; the rest belongs to the game.</summary>
    public InventoryZephraData? ZephraData { get; init; }

    [JsonConverter(typeof(InventoryGameDataConverter))]
    public object? GameData { get; init; }
}
