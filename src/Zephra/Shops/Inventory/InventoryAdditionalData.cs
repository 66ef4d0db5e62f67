using Newtonsoft.Json;

namespace Zephra.Shops;

public sealed class InventoryAdditionalData
{
    /// <summary>The framework's part.</summary>
    public InventoryZephraData? ZephraData { get; init; }

    [JsonConverter(typeof(InventoryGameDataConverter))]
    public object? GameData { get; init; }
}
