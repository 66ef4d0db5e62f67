using Zephra.Account;

namespace Zephra.Social;

/// <summary>The choices that a player has made on the screens of a report.</summary>
public abstract record ReportData
{
    /// <summary>The reported player, or the author of the reported creation or comment.</summary>
    public IProfile? Profile { get; init; }

    public ReportReason Reason { get; init; } = ReportReason.Default;

    public bool Report { get; init; }

    public bool Block { get; init; }

    public bool Unfriend { get; init; }

    protected static IProfile? Reporter => DataModels.Get<UserSession>().Profile;

    /// <summary>The probable language of the reported text: that of its author or, if unknown, that of the reporting player.</summary>
    protected string? Culture => Profile?.Culture ?? Reporter?.Culture;

    protected T Complete<T>(T particulars)
        where T : ReportDTO => (T)((ReportDTO)particulars with
        {
            GameId = GameConfig.Instance.EnvironmentConfig?.GameId,
            ProfileId = Reporter?.Id,
            TargetProfileId = Profile?.Id,
            ReportReason = Reason.Value,
            WantsToReport = Report,
            WantsToBlock = Block,
            WantsToUnfriend = Unfriend,
            IsFriend = Profile?.RelationshipState == RelationshipState.Approved,
        });
}
