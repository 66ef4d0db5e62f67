/*
 * Handles the clicks in a player's row. Decisions hide the buttons and are published as a
 * RelationshipEvent with the player's id, so the row itself changes no relationship. Asking and
 * accepting must first pass a check, and asking a blocked player first goes through a popup that
 * unblocks him.
 */
using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

// Every action keeps the player who was clicked, because the row may show another player before the action has ended.
public sealed partial class FriendBrowserItemRenderer
{
    private static void OpenProfile(Profile other) => EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, other));

    private static Task<bool> MayMakeFriends() => AccountGate.Pass(Wish.Friends, DataModels.Get<UserSession>().CancellationToken);

    /// <summary>
    /// Reads the row's player at the time of the click, so one wiring serves every player that the
    /// row shows later.
    /// </summary>
    private ButtonUI Wire(string buttonId, Action<Profile> action) => this.OnClick(buttonId, () =>
    {
        if (profile is not null)
            action(profile);
    })!;

    private async Task AcceptRequest(Profile other)
    {
        if (await Managers.RelationshipManager.MayAccept(other.Id!, DataModels.Get<UserSession>().CancellationToken))
            Decide(RelationshipEventType.ACCEPT_FRIEND_REQUEST, other);
    }

    private async Task SendRequest(Profile other)
    {
        if (!await MayMakeFriends())
            return;

        // A player whom the signed-in player has blocked must be unblocked before he can be asked,
        // which needs a confirmation.
        if (other.RelationshipState == RelationshipState.BlockedBySelf)
            await OpenBlockedBySelfPopup(other);
        else
            Decide(RelationshipEventType.SEND_FRIEND_REQUEST, other);
    }

    private Task OpenBlockedBySelfPopup(Profile other) => GenericPopupBuilder.Create()
        .WithHeader(UnBlockProfileConfirmationViewModel.TITLE_KEY)
        .WithBody(UnBlockProfileConfirmationViewModel.BODY1_KEY, [other.Name])
        .WithAcceptButton("YES", _ => UnblockAndSendFriendRequest(other).Detach("FriendBrowserItemRenderer: Failed to unblock and send request"))
        .WithDeclineButton("NO")
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None);

    private async Task UnblockAndSendFriendRequest(Profile other)
    {
        HideButtonsOf(other);
        // The request is sent only if unblocking succeeded.
        if (await FriendDecision.UnblockToAsk(other.Id))
            Decide(RelationshipEventType.SEND_FRIEND_REQUEST, other);
    }

    private void Decide(RelationshipEventType decision, Profile other)
    {
        HideButtonsOf(other);
        EventBus.Instance.Publish(new RelationshipEvent(decision, other.Id));
    }

    /// <summary>Hides the row's buttons until the answer arrives; then the buttons for the new state appear.</summary>
    private void HideButtonsOf(Profile other)
    {
        // By now the row may show someone else, whose buttons must stay. Approved is passed
        // because no button belongs to that state.
        if (other == profile)
            ShowButtons(RelationshipState.Approved);
    }
}
