namespace Zephra.Social;

/// <summary>The data that every report sends to the service.</summary>
public abstract record ReportDTO
{
    public string? GameId { get; init; }

    /// <summary>The id of the player who reports.</summary>
    public string? ProfileId { get; init; }

    public string? TargetProfileId { get; init; }

    public string? ReportReason { get; init; }

    public bool WantsToReport { get; init; }

    public bool WantsToBlock { get; init; }

    public bool WantsToUnfriend { get; init; }

    public bool IsFriend { get; init; }

    public virtual bool ShouldSubmit() => WantsToReport || WantsToBlock || WantsToUnfriend;
}
