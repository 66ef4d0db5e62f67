namespace Zephra.Social;

/// <summary>The service's answer to an attempt to give a gift.</summary>
public sealed class GiveGiftPayload
{
    public bool Success { get; set; }

    /// <summary>The text key of the reason for a refusal; also null if no answer arrived.</summary>
    public string? Error { get; set; }

    public Gift? Gift { get; set; }

    /// <summary>The player's limit after this gift.</summary>
    public GiftLimit? GiftLimit { get; set; }
}
