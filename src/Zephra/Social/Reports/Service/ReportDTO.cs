namespace Zephra.Social;

/// <summary>What every report tells the service.</summary>
public abstract record ReportDTO
{
    public string? GameId { get; init; }

    /// <summary>Who reports.</summary>
    public string? ProfileId { get; init; }

    public string? TargetProfileId { get; init; }

    public string? ReportReason { get; init; }

    public bool WantsToReport { get; init; }

    public bool WantsToBlock { get; init; }

    public bool WantsToUnfriend { get; init; }

    public bool IsFriend { get; init; }

    public virtual bool ShouldSubmit() => WantsToReport || WantsToBlock || WantsToUnfriend;
}
