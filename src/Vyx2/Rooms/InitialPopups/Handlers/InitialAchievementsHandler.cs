/*
 * ShouldShow fetches the achievements and keeps the unseen ones in badges, from which
 * ShowPopupAsync opens the popups, so it has to run first. Guests are not asked about.
 */
using Vyx2.Account;
using Vyx2.Rewards;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Shows achievements that the player has reached but not seen yet.</summary>
public sealed class InitialAchievementsHandler : InitialPopupHandlerBase
{
    private List<PopupReward> badges = [];

    protected override NoticeKind Kind => NoticeKind.Reward;

    public override async Task<bool> ShouldShow(CancellationToken cancellationToken)
    {
        if (Current.Profile is not { Id: { } id } profile || profile.IsGuest())
            return false;

        try
        {
            badges = [.. GenericRewardPopupHandler.FindUnseen(await new GetAchievementsListRequest(id).TrySend(cancellationToken) ?? [])];
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // A failed request leaves badges as it was, empty at first, so the player sees no
            // error. Cancellation still reaches the caller.
            Log.Exception(e, "It is not known what the player has achieved");
        }

        return badges.Count > 0;
    }

    public override Task ShowPopupAsync(CancellationToken token) => CloseWith(badges.Select(GenericRewardPopup.Open), token);
}
