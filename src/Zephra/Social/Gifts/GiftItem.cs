using Newtonsoft.Json;

namespace Zephra.Social;

/// <summary>What was in a gift.</summary>
public sealed class GiftItem
{
    /// <summary>Its entry in the receiver's inventory.</summary>
    public string? Id { get; init; }

    public string? ObjectId { get; init; }

    public string? ObjectSource { get; init; }

    /// <summary>The entry's data as JSON.</summary>
    public string? AdditionalData { get; init; }

    [JsonProperty("tags")]
    public List<ItemTags> Tags { get; init; } = [];

    public sealed record ItemTags(string? Id, string? Source);
}
