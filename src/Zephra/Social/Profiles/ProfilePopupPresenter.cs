/*
 * Shows one player in a popup and turns button clicks into events on the event bus. Open is the
 * way in: it creates a presenter, whose constructor opens the view, and OnLoaded then fills the
 * view and wires its buttons. Current holds the presenter on show, so a second Open does not stack
 * another popup but closes the first and leaves its profile in nextProfile. Clean ends the cycle
 * by clearing Current and opening that waiting profile.
 */
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Creations;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>A popup that shows a player, with buttons for friendship, messages and reports. Layouts can leave out any of the buttons.</summary>
public sealed class ProfilePopupPresenter : BasePresenter
{
    private const string PROFILE_VIEW_ID = "9aa43d85-959a-43b0-8b45-0cc358fa57a0";
    private const string PROFILE_NAME_ID = "10f62fac-10e5-4983-a5a9-3e1178dcb953";
    private const string ADD_FRIEND_BUTTON_ID = "2be4d6ea-de6e-449f-8345-c143732652b5";
    private const string CLOSE_BUTTON_ID = "31ff8c67-6aab-440b-9e7b-3b6f9272d7bc";
    private const string MESSAGE_BUTTON_ID = "4d6985a4-49ca-4f34-9353-1e09d4c70cee";
    private const string ACCEPT_FRIEND_BUTTON_ID = "d5f54da5-592a-4d76-bf00-581dd4426dae";
    private const string REPORT_BUTTON_ID = "00a33897-27c4-43fa-8e1f-ce8e1aa76e3b";
    private const string CANCEL_FRIENDSHIP_BUTTON_ID = "ad39ccd9-146b-4251-880d-0193be53d0f7";
    private const string AVATAR_SNAPSHOT_UI_ID = "7b0ab6d8-83f4-4e07-ac6a-895c928e2983";
    private const string PROFILE_UGCS_BUTTON_UI_ID = "900fe390-b589-497e-a7eb-fe7c6277375c";

    /// <summary>
    /// Set by the constructor and reset by Clean. While it has a value, Open takes the path that
    /// replaces the popup.
    /// </summary>
    private static readonly StaticState<ProfilePopupPresenter?> Current = new(() => null);

    private readonly Profile selectedProfile;
    /// <summary>
    /// The player to show once this popup has closed. Null means that closing it opens nothing
    /// further.
    /// </summary>
    private Profile? nextProfile;
    /// <summary>
    /// These three buttons are kept because clicks change their visibility after loading. Each
    /// stays null until OnLoaded has run, and afterwards if the layout lacks it.
    /// </summary>
    private ButtonUI? addFriendButton;
    private ButtonUI? acceptFriendButton;
    private ButtonUI? cancelFriendshipButton;

    private ProfilePopupPresenter(Profile profile)
    {
        selectedProfile = profile;
        Current.Value = this;
        View = Managers.UIManager.OpenById(PROFILE_VIEW_ID, nameof(UIConfig.FixedLayers.Front));
        View.Loaded += OnLoaded;
    }

    /// <summary>Opens the popup. If it already shows another player, this one replaces him.</summary>
    public static void Open(Profile profile)
    {
        if (Current.Value is not { } open)
        {
            _ = new ProfilePopupPresenter(profile);
            return;
        }

        // Must be set before the view closes, because Clean reads it. If Open is called again
        // before Clean runs, the last profile wins.
        open.nextProfile = profile;
        open.CloseView();
    }

    protected override void Clean(UILoadable source)
    {
        base.Clean(source);
        // Must come before Open, which would otherwise find this closed presenter in Current and
        // try to close it again instead of creating a new one.
        Current.Value = null;
        if (nextProfile is not null)
            Open(nextProfile);
    }

    private static void Show(ButtonUI? button, bool isVisible)
    {
        if (button is not null)
            button.Visible = isVisible;
    }

    private void OnLoaded(UILoadable view)
    {
        view.GetComponentById<TextUI>(PROFILE_NAME_ID)?.SetText(selectedProfile.Name);
        view.GetComponentById<AvatarSnapshotUI>(AVATAR_SNAPSHOT_UI_ID)?.Show(selectedProfile);

        Wire(view, CLOSE_BUTTON_ID, CloseView);
        addFriendButton = Wire(view, ADD_FRIEND_BUTTON_ID, AddFriend);
        acceptFriendButton = Wire(view, ACCEPT_FRIEND_BUTTON_ID, AcceptFriend);
        cancelFriendshipButton = Wire(view, CANCEL_FRIENDSHIP_BUTTON_ID, CancelFriendship);
        var messageButton = Wire(view, MESSAGE_BUTTON_ID, OpenMessenger);
        var reportButton = Wire(view, REPORT_BUTTON_ID, Report);
        Wire(view, PROFILE_UGCS_BUTTON_UI_ID, ShowCreations);

        // Without a signed-in profile the right side is null, so a player with an id counts as
        // someone else.
        var isOther = selectedProfile.Id != DataModels.Get<UserSession>().Profile?.Id;
        var state = selectedProfile.RelationshipState;
        Show(messageButton, isOther);
        Show(reportButton, isOther);
        Show(addFriendButton, isOther && state == RelationshipState.Undefined);
        // For another player in the state WaitingForOwnApproval, the message, report and accept
        // buttons are visible, while add and cancel are hidden.
        Show(acceptFriendButton, state == RelationshipState.WaitingForOwnApproval);
        Show(cancelFriendshipButton, state == RelationshipState.Approved);
    }

    /// <summary>
    /// Gives null for a button that the layout leaves out. Show accepts null, so callers can pass
    /// the result on unchecked.
    /// </summary>
    private static ButtonUI? Wire(UILoadable view, string id, Action action)
    {
        var button = view.TryGetComponentById<ButtonUI>(id);
        if (button is not null)
            button.Clicked += action;
        return button;
    }

    private void CloseView() => View!.Close();

    private void AddFriend()
    {
        Publish(RelationshipEventType.SEND_FRIEND_REQUEST);
        CloseView();
    }

    /// <summary>
    /// Swaps the buttons at once, without waiting for the outcome of the event, and keeps the popup
    /// open so that the player can still cancel the friendship.
    /// </summary>
    private void AcceptFriend()
    {
        Show(cancelFriendshipButton, true);
        Show(acceptFriendButton, false);
        Publish(RelationshipEventType.ACCEPT_FRIEND_REQUEST);
    }

    /// <summary>
    /// The reverse of AcceptFriend: the add button takes the place of the cancel button before the
    /// event is published.
    /// </summary>
    private void CancelFriendship()
    {
        Show(cancelFriendshipButton, false);
        Show(addFriendButton, true);
        Publish(RelationshipEventType.REMOVE_FRIEND);
    }

    private void Publish(RelationshipEventType type) => EventBus.Instance.Publish(new RelationshipEvent(type, selectedProfile.Id));

    /// <summary>
    /// Does not close the popup, unlike Report and ShowCreations.
    /// </summary>
    private void OpenMessenger()
    {
        ConversationUsage.Begin(QuillfenFeatureSenderConstants.OTHER_PROFILE);
        EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.OPEN_MESSENGER_WITH_PROFILE, selectedProfile));
    }

    private void Report()
    {
        EventBus.Instance.Publish(new ReportProfileEvent(selectedProfile));
        CloseView();
    }

    private void ShowCreations()
    {
        EventBus.Instance.Publish(new UgcBrowserOpenEvent(new UgcBrowserOpenEventPayload(
            "Specific Profile Ugc Browser Config", "Artbook", "BrowserDataProviderProfileUgc", selectedProfile.Id)));
        CloseView();
    }
}
