using Zephra.Account;
using Zephra.Rewards;
using Zephra.Shops;

namespace Zephra.Net;

/// <summary>Notices are not kept for a player whose connection is broken, so what they would have changed is read again.</summary>
internal static class MissedNews
{
    /// <summary>The one that has had its first chance to connect. What came before that was read while signing in.</summary>
    private static readonly StaticState<CancellationToken?> KnownSession = new(() => null);

    public static void OnConnected()
    {
        var session = DataModels.Get<UserSession>();
        var isLate = KnownSession.Value == session.CancellationToken;
        KnownSession.Value = session.CancellationToken;
        if (!isLate || !session.IsLoggedIn() || session.Profile?.Id is not { } profileId)
            return;

        CatchUp(profileId, session.CancellationToken).Detach("The player may not see what came while he was cut off");
        EventBus.Instance.Publish(new NewsMissedEvent());
    }

    public static void OnFailed() => KnownSession.Value = DataModels.Get<UserSession>().CancellationToken;

    private static Task CatchUp(string profileId, CancellationToken ct) => Task.WhenAll(
        Insistence.Insist(() => new GetWalletRequest(profileId).Send(ct), ct),
        Controllers.Get<ExperienceController>().UpdateExperience(profileId, ct),
        Controllers.Get<MembershipController>().UpdateCurrentUserMembership(ct),
        Insistence.Insist(() => Services.Require<IManagedInventoryService>().TryReloadCachedInventory(profileId, gameId: null, ct), ct));
}
