namespace Zephra.Social;

/// <summary>Someone no longer wants to be more to the player than a friend.</summary>
public sealed class LabelRequestDeletedPayload
{
    public string? FromProfile { get; set; }

    public string? ToProfile { get; set; }

    public string? RequestId { get; set; }

    public string? LabelResourceIdentifier { get; set; }
}
