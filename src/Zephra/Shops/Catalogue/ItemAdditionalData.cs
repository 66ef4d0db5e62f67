using Newtonsoft.Json;

namespace Zephra.Shops;

public sealed class ItemAdditionalData
{
    /// <summary>The framework's part.</summary>
    public ItemZephraData? ZephraData { get; init; }

    [JsonConverter(typeof(ItemAdditionalDataConverter))]
    public object? GameData { get; init; }
}
