using Zephra.Account;

namespace Zephra.Social;

/// <summary>What a player has chosen on the screens of a report.</summary>
public abstract record ReportData
{
    /// <summary>Who is reported, or has made or written what is.</summary>
    public IProfile? Profile { get; init; }

    public ReportReason Reason { get; init; } = ReportReason.Default;

    public bool Report { get; init; }

    public bool Block { get; init; }

    public bool Unfriend { get; init; }

    protected static IProfile? Reporter => DataModels.Get<UserSession>().Profile;

    /// <summary>The language in which the reported words are most likely written.</summary>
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
