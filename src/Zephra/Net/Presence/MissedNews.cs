using Zephra.Account;
using Zephra.Rewards;
using Zephra.Shops;

namespace Zephra.Net;

/// <summary>Notices are not kept for a player whose connection is broken, so what they would have changed is read again.</summary>
internal static class MissedNews
{
    private static readonly StaticState<CancellationToken?> ConnectedSession = new(() => null);

    public static void OnConnected()
    {
        var session = DataModels.Get<UserSession>();
        var isBack = ConnectedSession.Value == session.CancellationToken;
        ConnectedSession.Value = session.CancellationToken;
        if (!isBack || !session.IsLoggedIn() || session.Profile?.Id is not { } profileId)
            return;

        CatchUp(profileId, session.CancellationToken).Detach("The player may not see what came while he was cut off");
        EventBus.Instance.Publish(new NewsMissedEvent());
    }

    private static Task CatchUp(string profileId, CancellationToken ct) => Task.WhenAll(
        new GetWalletRequest(profileId).Send(ct),
        Controllers.Get<ExperienceController>().UpdateExperience(profileId, ct),
        Controllers.Get<MembershipController>().UpdateCurrentUserMembership(ct),
        Services.Require<IManagedInventoryService>().TryReloadCachedInventory(profileId, gameId: null, ct));
}
