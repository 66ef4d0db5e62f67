using Newtonsoft.Json;

namespace Zephra.Social;

/// <summary>Something that one player has given to another.</summary>
public sealed class Gift
{
    public string? GiftId { get; init; }

    public string? GiverProfileId { get; init; }

    public string? ReceiverProfileId { get; init; }

    public string? GameId { get; init; }

    public string? Message { get; init; }

    public string? AdditionalData { get; init; }

    public GiftsService.GiftState State { get; init; }

    public string? GivenAt { get; init; }

    /// <summary>The entry of the giver's inventory that became the gift.</summary>
    public string? InventoryItemId { get; init; }

    /// <summary>Only the history tells what is in a gift.</summary>
    [JsonProperty("item")]
    public GiftItem? GiftItem { get; init; }

    /// <summary>Empty where it was not asked for, and null for a player who is gone.</summary>
    public ProfileGraphData? GiverProfile { get; init; } = new();

    /// <inheritdoc cref="GiverProfile"/>
    public ProfileGraphData? ReceiverProfile { get; init; } = new();
}
