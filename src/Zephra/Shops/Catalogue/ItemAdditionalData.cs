using Newtonsoft.Json;

namespace Zephra.Shops;

public sealed class ItemAdditionalData
{
    /// <summary>The part of the data that the framework uses; the rest belongs to the game.</summary>
    public ItemZephraData? ZephraData { get; init; }

    [JsonConverter(typeof(ItemAdditionalDataConverter))]
    public object? GameData { get; init; }
}
