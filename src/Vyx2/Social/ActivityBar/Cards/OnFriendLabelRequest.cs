/*
 * Lets the player accept or decline a friend's request for a special friendship. Both buttons go
 * through Answer, which locks the clicked button, runs Accept or Decline and closes the card if
 * the result is true. The card also closes by itself when a message says that this request was
 * withdrawn; the handler for it is registered in SetupComponents and removed in OnDisposed.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>The card on which the player answers a friend who wants to be his best friend or sweetheart.</summary>
public sealed class OnFriendLabelRequest : ActivityCardGenericReal<ActivityBarLabelRequestedPayload>
{
    private SocketMessageHandler? onLabelRequestDeletedHandler;

    /// <summary>
    /// Needs a payload, so SetupComponents checks Activity before the first use.
    /// </summary>
    private LabelRequestCreatedPayload Request => Activity!.LabelRequestCreatedPayload;

    /// <summary>Cancelled when the player signs out. An answer must be sent even if the card closes before it is complete.</summary>
    private static CancellationToken Session => DataModels.Get<UserSession>().CancellationToken;

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (Activity is null || Model?.Profile is not { } requester)
            return;

        // Any label other than SweetHearts is worded as a best friend request.
        var isForSweetheart = Request.LabelResourceIdentifier == FriendLabels.SweetHearts;
        Header.SetLocalizeKey(isForSweetheart ? "VYX2_FRIENDSHIP_SWEETHEART_REQUEST" : "VYX2_FRIENDSHIP_BESTFRIEND_REQUEST", [requester.Name]);
        ShowPlayer(requester);
        Offer(ConfirmButton, "YES");
        Offer(DeclineButton, "NO");
        onLabelRequestDeletedHandler = Presence.Register<LabelRequestDeletedPayload>(OnWithdrawn);
    }

    /// <summary>
    /// Replaces the base handler, which closes the card at once. Here it must stay until the answer
    /// is known.
    /// </summary>
    protected override void OnConfirmButtonClicked() => Answer(ConfirmButton, Accept).Detach("A friend's request could not be accepted");

    protected override void OnDeclineButtonClicked() => Answer(DeclineButton, Decline).Detach("A friend's request could not be declined");

    protected override void OnDisposed()
    {
        // Null if setup ended early, in which case nothing was registered.
        if (onLabelRequestDeletedHandler is not null)
            Presence.Unregister(onLabelRequestDeletedHandler);
        base.OnDisposed();
    }

    private void OnWithdrawn(LabelRequestDeletedPayload withdrawn)
    {
        // Both must match, because the same friend may have asked for a different label.
        if (withdrawn.FromProfile == Request.ProfileId && withdrawn.LabelResourceIdentifier == Request.LabelResourceIdentifier)
            Close();
    }

    /// <param name="answer">Gives false if the player cannot answer like that yet.</param>
    private async Task Answer(ButtonUI button, Func<Task<bool>> answer)
    {
        // Prevents a second click from sending the same answer twice while the first is under way.
        button.IsInteractable = false;
        try
        {
            if (await answer())
                Close();
            else
                StayOnTheBar();
        }
        catch (ServiceException)
        {
            // If the request is no longer open, the failure has no meaning for the player and no
            // message appears.
            if (Managers.RelationshipManager.IsAskedFor(Request.LabelResourceIdentifier, Request.ProfileId))
                ProfileMessages.ShowError();
        }
        finally
        {
            // The button may be gone by now, since the card can close during the wait.
            button.OrNull()?.IsInteractable = true;
        }
    }

    private async Task<bool> Accept()
    {
        // Nothing is left to accept, so true closes the card.
        if (!Managers.RelationshipManager.IsAskedFor(Request.LabelResourceIdentifier, Request.ProfileId))
            return true;
        if (!await AccountGate.Pass(Wish.Friends, Session))
            return false;

        // If no room is made for the new label, nothing is sent, yet the card still closes.
        if (await FriendLabelInfo.MakesRoomFor(Request.LabelResourceIdentifier, Model!.Profile, Session))
            await Managers.RelationshipManager.AcceptSpecialFriendRequest(Request.ProfileId!, Request.LabelResourceIdentifier!, Request.RequestId!, Session);
        return true;
    }

    /// <summary>Asks whether to reject the request. If the player only closes the card, the request stays open.</summary>
    private async Task<bool> Decline()
    {
        if (await ProfileMessages.Confirm("VYX2_FRIENDSHIP_NO_HEADLINE", "VYX2_FRIENDSHIP_NO_{0}", Model!.Profile.Name, Session, "VYX2_FRIENDSHIP_NO_YES", "VYX2_FRIENDSHIP_NO_LATER"))
            await Managers.RelationshipManager.RejectSpecialFriendIncomingRequest(Request.ProfileId, Request.LabelResourceIdentifier!, Request.RequestId!, Session);
        return true;
    }
}
