using Newtonsoft.Json;

namespace Zephra.Social;

/// <summary>An item that one player has given to another.</summary>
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

    /// <summary>The id that the item had in the giver's inventory.</summary>
    public string? InventoryItemId { get; init; }

    /// <summary>The gift's content; set only in the gift history.</summary>
    [JsonProperty("item")]
    public GiftItem? GiftItem { get; init; }

    /// <summary>The player's profile. Without data if the request did not ask for it; null if the player no longer exists.</summary>
    public ProfileGraphData? GiverProfile { get; init; } = new();

    /// <inheritdoc cref="GiverProfile"/>
    public ProfileGraphData? ReceiverProfile { get; init; } = new();
}
