/*
 * Lets the owner of a profile fill an empty place with a best friend or, with SweetHeartVersion, a
 * sweetheart. A click on the add button opens a FriendAvatarSelector once AccountGate allows it.
 * The chosen friend goes through OnFriendSelected, which permits one choice at a time, to
 * FriendSelectedContinued, which refuses, accepts a waiting request or sends a new one. After
 * success the selector is closed and the friends view updated; after a refusal this class leaves
 * it open for another choice.
 */
using Engine.UI;
using Vyx2.Account;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>A place for a special friend in a profile. While it is empty, the owner of the profile can choose a friend for it.</summary>
public sealed class PlusAddSpecialFriendIcon : SpecialFriendIconBase
{
    private FriendAvatarSelector? friendSelector;
    private bool addButtonAllowed;
    private bool isAsking;

    public bool SweetHeartVersion { get; set; }

    public Button AddIfNull { get; set; } = null!;

    private string Label => SweetHeartVersion ? FriendLabels.SweetHearts : FriendLabels.BestFriends;

    private (string Taken, string AskHeader, string AskBody) Texts => SweetHeartVersion
        ? ("VYX2_FRIENDSHIP_FRIENDBROWSER_CANTSELECT_SWEETHEART", "VYX2_FRIENDSHIP_SWEETHEART_ASK_HEADLINE", "VYX2_FRIENDSHIP_SWEETHEART_ASK_{0}")
        : ("VYX2_FRIENDSHIP_FRIENDBROWSER_CANTSELECT_BESTFRIEND", "VYX2_FRIENDSHIP_BESTFRIEND_ASK_HEADLINE", "VYX2_FRIENDSHIP_BESTFRIEND_ASK_{0}");

    /// <summary>Allows the button for choosing a friend. It appears when the icon is updated the next time.</summary>
    public void AllowAddButton() => addButtonAllowed = true;

    public override void ShowProfile(Profile? profile)
    {
        base.ShowProfile(profile);
        AddIfNull.SceneObject.SetActive(addButtonAllowed && profile is null);
    }

    public override void ClearProfile()
    {
        base.ClearProfile();
        AddIfNull.SceneObject.SetActive(addButtonAllowed);
    }

    protected override void OnAwake() => AddIfNull.Setup(OnClick);

    protected override void OnDestroyed() => CloseSelector();

    private static void Refuse(string reason) =>
        GenericPopupHelper.ShowPopup("VYX2_FRIENDSHIP_FRIENDBROWSER_CANTSELECT_HEADER", reason, "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);

    private void OnClick() => ChooseFriend().Detach("A special friend could not be chosen");

    private async Task ChooseFriend()
    {
        if (!await AccountGate.Pass(Wish.Friends, Lifetime))
            return;

        // Ends a selector that an earlier click left open, as the field holds just one.
        CloseSelector();
        friendSelector = new FriendAvatarSelector();
        friendSelector.OnCancelled += CloseSelector;
        friendSelector.OnAvatarSelected += chosen => OnFriendSelected(chosen).Detach("Exception when trying to select avatar");
    }

    private void CloseSelector()
    {
        // The field is emptied before Dispose, so that a call to CloseSelector during the disposal
        // finds nothing left to close.
        var open = friendSelector;
        friendSelector = null;
        open?.Dispose();
    }

    private async Task OnFriendSelected(Profile chosen)
    {
        // The selector is not closed while a choice is being handled, so a second avatar may be
        // selected meanwhile. That selection is dropped.
        if (isAsking)
            return;

        isAsking = true;
        try
        {
            await FriendSelectedContinued(chosen);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Cancellation passes without a message. A ServiceException ends here after the
            // message, while anything else is thrown on to Detach.
            ProfileMessages.ShowError();
            if (e is not ServiceException)
                throw;
        }
        finally
        {
            isAsking = false;
        }
    }

    /// <summary>Only the question closes with the profile. What the player has said yes to is carried out until he signs out.</summary>
    private async Task FriendSelectedContinued(Profile chosen)
    {
        var ownId = Current.Profile?.Id;
        if (chosen.Id == ownId)
        {
            Refuse("VYX2_FRIENDSHIP_FRIENDBROWSER_CANTSELECT_YOU");
            return;
        }

        var (shown, session) = (Lifetime, DataModels.Get<UserSession>().CancellationToken);
        var labels = await FriendLabelInfo.GetFriendLabelInfo(chosen, session);
        // The cases run from the most settled to the least. If the friend has already asked for
        // the same label, his request is accepted without a question instead of sending one in
        // return; only with no link at all is the user asked to confirm.
        if (labels.HasConnection(labels.ActiveOfType(Label), ownId))
            Refuse(Texts.Taken);
        else if (labels.HasIncomingConnection(labels.Incoming, Label, out var request))
            await Finish(Managers.RelationshipManager.AcceptSpecialFriendRequest(chosen.Id!, Label, request.Id, session));
        else if (labels.HasOutgoingConnection(labels.Outgoing, Label, out _))
            Refuse("VYX2_FRIENDSHIP_FRIENDBROWSER_CANTSELECT_WAITING");
        else if (await ProfileMessages.Confirm(Texts.AskHeader, Texts.AskBody, chosen.Name, shown))
            await Finish(Managers.RelationshipManager.RequestSpecialLabel(chosen.Id!, Label, session));

        // The manager only logs a refusal, so load the relationships to see whether the request was successful.
        async Task Finish(Task sending)
        {
            await sending;
            var now = await FriendLabelInfo.GetFriendLabelInfo(chosen, session);
            // An accepted request shows up as an active label and a newly sent one as outgoing, so
            // either means success. The error appears only if both are missing.
            if (!now.HasConnection(now.ActiveOfType(Label), ownId) && !now.HasOutgoingConnection(now.Outgoing, Label, out _))
            {
                ProfileMessages.ShowError();
                return;
            }

            CloseSelector();
            FriendsView?.UpdateDisplay();
        }
    }
}
