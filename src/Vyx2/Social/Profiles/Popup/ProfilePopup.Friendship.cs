/*
 * Shows the buttons that fit the relationship between the user and the shown player, and carries
 * out what they ask for. Each click handler passes an optional check and a change to
 * ChangeFriendship, which runs them in RunFriendshipChange. While that runs, isChangingFriendship
 * keeps the friendship buttons disabled; afterwards OnProfileChanged shows the new state. The
 * check gets the popup's token, but the change gets the token of the user's session and so can
 * outlive the popup.
 */
using Engine.UI;
using Vyx2.Hud;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Social;

namespace Vyx2.Social;

public sealed partial class ProfilePopup
{
    private bool isChangingFriendship;

    private static RelationshipManager Relationships => Managers.RelationshipManager;

    private void UpdateButtons()
    {
        // On the user's own profile, Any takes the place of the state. It equals none of the
        // states compared below, so the friendship buttons are hidden, while chat and greetings
        // are not treated as blocked.
        var state = IsMyProfile() ? RelationshipState.Any : profile.RelationshipState;
        AddFriendButton.SceneObject.SetActive(state is RelationshipState.Undefined or RelationshipState.WaitingForOwnApproval);
        RemoveFriendButton.SceneObject.SetActive(state == RelationshipState.Approved);
        CancelOutgoingFriendRequestButton.SceneObject.SetActive(state == RelationshipState.WaitingForOtherApproval);
        PendingRequestContainer.SetActive(state == RelationshipState.WaitingForOwnApproval);
        RelationshipComponent.OfferYes(profile, AcceptFriendRequestButton, WhyYesWaits);
        ProfileChatButton.UpdateMessageButton(state != RelationshipState.BlockedByOther);
        OpenSpecialGreetingsButton.IsInteractable = state != RelationshipState.BlockedByOther;

        // While the other player's request waits for an answer, this button is visible but
        // disabled, because the state is then WaitingForOwnApproval and not Undefined.
        AddFriendButton.IsInteractable = !isChangingFriendship && state == RelationshipState.Undefined;
        foreach (var button in (Button[])[RemoveFriendButton, CancelOutgoingFriendRequestButton, AcceptFriendRequestButton, RejectFriendRequestButton, UnblockButton])
            button.IsInteractable = !isChangingFriendship;
    }

    private void AddFriendClicked() => ChangeFriendship(mayGoAhead: MayMakeFriends, async token =>
    {
        if (!await Relationships.CreateFriendRequest(profile.Id!, token))
            return false;

        MessageReaders.ExplainWait(profile, token).Detach("A player does not know that his friend request waits");
        await IntroQuest.TryComplete(token, IntroQuestId.intro_quest_2024_be_social_send_fr_request);
        return true;
    });

    private void RemoveFriendClicked() => ChangeFriendship(
        mayGoAhead: token => ProfileMessages.Confirm("VYX2_FRIENDSHIP_REMOVE_CONFIRMATION_HEADLINE", "VYX2_FRIENDSHIP_REMOVE_CONFIRMATION_{0}", profile.Name, token),
        _ => Relationships.DeleteRelationship(profile.Id!));

    private void CancelPendingFriendRequest() => ChangeFriendship(mayGoAhead: null, _ => Relationships.RemoveOutboundRelationshipRequest(profile.Id!));

    private void AcceptFriendRequestClicked() => ChangeFriendship(mayGoAhead: token => Relationships.MayAccept(profile.Id!, token), async token =>
    {
        var isDone = await Relationships.AcceptFriendRequest(profile.Id!);
        if (isDone)
            await IntroQuest.TryComplete(token, IntroQuestId.intro_quest_2024_be_social_send_fr_request);
        UpdateFriendsRequestCounter.Execute();
        return isDone;
    });

    private void RejectFriendRequestClicked() => ChangeFriendship(mayGoAhead: null, async _ =>
    {
        var isDone = await Relationships.RejectFriendRequest(profile.Id!);
        UpdateFriendsRequestCounter.Execute();
        return isDone;
    });

    private void UnBlockClicked() => ChangeFriendship(mayGoAhead: null, _ => Relationships.UnblockProfile(profile.Id!));

    private static Task<bool> MayMakeFriends(CancellationToken token) => AccountGate.Pass(Wish.Friends, token);

    private void ChangeFriendship(Func<CancellationToken, Task<bool>>? mayGoAhead, Func<CancellationToken, Task<bool>> change) =>
        RunFriendshipChange(mayGoAhead, change, Token).Detach("[ProfilePopup]:: A relationship could not be changed");

    /// <param name="change">
    /// Makes the change, also if the popup closes meanwhile. Returns false if the server refuses it; the player is then told, unless the other one was faster.
    /// </param>
    private async Task RunFriendshipChange(Func<CancellationToken, Task<bool>>? mayGoAhead, Func<CancellationToken, Task<bool>> change, CancellationToken token)
    {
        var (isSettled, before) = (false, profile.RelationshipState);
        isChangingFriendship = true;
        UpdateButtons();
        try
        {
            // A no to the check counts as settled: if mayGoAhead returns false, the left side is
            // true, change is not called and no error appears. With a null check or a yes, the
            // result of change decides.
            isSettled = (mayGoAhead is not null && !await mayGoAhead(token)) || await change(DataModels.Get<UserSession>().CancellationToken);
        }
        catch (ServiceException)
        {
            // Treated like a refusal.
        }
        finally
        {
            // A cancelled token means that the popup has closed or been refreshed. TearDown has
            // then reset the flag already, and clearing it here could enable the buttons during a
            // newer change.
            if (!token.IsCancellationRequested)
            {
                isChangingFriendship = false;
                OnProfileChanged();
                // Example: the user accepts a request that the other player has just withdrawn. If
                // the state has gone from WaitingForOwnApproval to Undefined by now, the buttons
                // already show this and no error appears.
                if (!isSettled && profile.RelationshipState == before)
                    ProfileMessages.ShowError();
            }
        }
    }
}
