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

    public string? GivenAt { get; init; }
}
