namespace Zephra.Social;

/// <summary>What a player has written to another.</summary>
public sealed class MessengerUserMessageV2 : MessengerMessage
{
    public string? SenderProfileId { get; set; }

    public string? Message { get; set; }

    /// <summary>Orders messages of the same moment.</summary>
    public string? LastTimeUUID { get; set; }
}
