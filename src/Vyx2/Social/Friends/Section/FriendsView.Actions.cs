/*
 * Carries out what the player chooses in a friend's profile: asking for a label, taking the
 * request back, accepting, rejecting or ending the relationship. Offer ties a button to an action.
 * A click goes through Run, which holds on to the friend and blocks the button, to the action and
 * from there to Change, which makes the call and reloads the section. The questions before asking
 * and removing end with the profile's token, while the changes themselves run under Session.
 */
using Engine.UI;
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

public sealed partial class FriendsView
{
    private delegate Task LabelAction(LabelControls controls, Profile friend);

    private static RelationshipManager Relationships => Managers.RelationshipManager;

    /// <summary>Cancelled when the player signs out. What he has said yes to is carried out even if he closes the profile meanwhile.</summary>
    private static CancellationToken Session => DataModels.Get<UserSession>().CancellationToken;

    /// <summary>
    /// Adds a handler without removing an older one. TearDown clears them with RemoveAll, so it has
    /// to run before the buttons are set up again.
    /// </summary>
    private void Offer(LabelControls controls, Button button, LabelAction action) =>
        button.Clicked.Add(() => Run(controls, button, action).Detach("A label was not changed"));

    private async Task Run(LabelControls controls, Button button, LabelAction action)
    {
        // The friend is held in a local, so the action keeps its target if another profile is set
        // up during an await.
        if (profile is not { } friend)
            return;

        button.IsInteractable = false;
        try
        {
            await action(controls, friend);
        }
        catch (ServiceException)
        {
            ProfileMessages.ShowError();
        }
        finally
        {
            // The button may have been destroyed during the await, hence OrNull.
            button.OrNull()?.IsInteractable = true;
        }
    }

    private async Task Add(LabelControls controls, Profile friend)
    {
        if (!await AccountGate.Pass(Wish.Friends, token))
            return;

        var (label, isBestFriend) = (controls.Label, controls == BestFriend);
        // Without a free slot, the result of Replace settles whether the request is made;
        // otherwise the player gets a plain confirmation.
        var isWanted = !await FriendLabelInfo.HasSlots(label, token) ? FriendLabelInfo.Replace(label, friend, token)
            : isBestFriend ? ProfileMessages.Confirm("VYX2_FRIENDSHIP_BESTFRIEND_ASK_HEADLINE", "VYX2_FRIENDSHIP_BESTFRIEND_ASK_{0}", friend.Name, token)
            : ProfileMessages.Confirm("VYX2_FRIENDSHIP_SWEETHEART_ASK_HEADLINE", "VYX2_FRIENDSHIP_SWEETHEART_ASK_{0}", friend.Name, token);
        if (await isWanted)
            await Change(friend, () => Relationships.RequestSpecialLabel(friend.Id!, label, Session));
    }

    private async Task Accept(LabelControls controls, Profile friend)
    {
        var label = controls.Label;
        // The request is taken before the awaits, because a refresh may put another value into
        // Incoming meanwhile.
        if (controls.Incoming is { } request && await AccountGate.Pass(Wish.Friends, Session) && await FriendLabelInfo.MakesRoomFor(label, friend, Session))
            await Change(friend, () => Relationships.AcceptSpecialFriendRequest(friend.Id!, label, request.Id, Session));
    }

    private Task Cancel(LabelControls controls, Profile friend) =>
        Change(friend, () => Relationships.CancelSpecialFriendRequest(friend.Id, controls.Outgoing!.Id, controls.Label, Session));

    private Task Reject(LabelControls controls, Profile friend) =>
        Change(friend, () => Relationships.RejectSpecialFriendIncomingRequest(friend.Id, controls.Label, controls.Incoming!.Id, Session));

    private async Task Remove(LabelControls controls, Profile friend)
    {
        var isWanted = controls == BestFriend
            ? ProfileMessages.Confirm("VYX2_FRIENDSHIP_REMOVE_HEADLINE_BESTFRIENDS", "VYX2_FRIENDSHIP_REMOVE_BESTFRIENDS_{0}", friend.Name, token)
            : ProfileMessages.Confirm("VYX2_FRIENDSHIP_REMOVE_HEADLINE_SWEETHEARTS", "VYX2_FRIENDSHIP_SWEETHEART_BREAKUP_{0}", friend.Name, token);
        if (await isWanted)
            await Change(friend, () => Relationships.RemoveSpecialFriendLabelRequest(friend.Id!, controls.Label, Session));
    }

    /// <summary>Makes a change. A successful change always replaces the friend's list of labels; if it is unchanged, shows an error.</summary>
    private async Task Change(Profile friend, Func<Task> change)
    {
        var before = friend.LabelRelationObjects;
        await change();
        // A ServiceException from the change skips this check and the reload, and Run shows the
        // message instead.
        if (friend.LabelRelationObjects == before)
            GenericPopupHelper.ShowPopup("VYX2_SOMETHINGWENTWRONG", "VYX2_PLEASETRYLATER", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
        await UpdateOptions(token);
    }
}
