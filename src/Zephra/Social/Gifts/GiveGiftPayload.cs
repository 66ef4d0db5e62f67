namespace Zephra.Social;

/// <summary>What the service says to a gift.</summary>
public sealed class GiveGiftPayload
{
    public bool Success { get; set; }

    /// <summary>The key of a text for the giver; null also where no answer came.</summary>
    public string? Error { get; set; }

    public Gift? Gift { get; set; }

    /// <summary>How many the player may give after this one.</summary>
    public GiftLimit? GiftLimit { get; set; }
}
