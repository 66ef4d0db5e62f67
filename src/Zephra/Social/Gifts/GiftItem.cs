using Newtonsoft.Json;

namespace Zephra.Social;

/// <summary>The item that a gift contained.</summary>
public sealed class GiftItem
{
    /// <summary>The item's id in the receiver's inventory.</summary>
    public string? Id { get; init; }

    public string? ObjectId { get; init; }

    public string? ObjectSource { get; init; }

    /// <summary>Further data of the inventory entry, as JSON.</summary>
    public string? AdditionalData { get; init; }

    [JsonProperty("tags")]
    public List<ItemTags> Tags { get; init; } = [];

    public sealed record ItemTags(string? Id, string? Source);
}
