using Vyx2.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

public sealed partial class ProfilePopup
{
    private bool HasUnsavedStage => Instance == this && IsMyProfile() && ProfilePopupDisplayer.CustomizationViewer.HasUnsavedChanges();

    private bool IsBeingChanged => HasUnsavedStage || WaydPanel.IsWriting;

    private void SetupButtons()
    {
        var isMine = IsMyProfile();
        clicks.Add(CloseButton, CloseUnlessUnsaved, isShown: true);
        clicks.Add(MyCreationsButton, OpenMyCreations, isShown: true);
        clicks.Add(AddFriendButton, AddFriendClicked);
        clicks.Add(RemoveFriendButton, RemoveFriendClicked);
        clicks.Add(CancelOutgoingFriendRequestButton, CancelPendingFriendRequest);
        clicks.Add(AcceptFriendRequestButton, AcceptFriendRequestClicked, isShown: true);
        clicks.Add(RejectFriendRequestButton, RejectFriendRequestClicked, isShown: true);
        clicks.Add(ShowMessagesButton, OnClickShowMessages, isMine);
        clicks.Add(ShowFriendsListButton, OnClickShowFriendsList, isMine);
        clicks.Add(ShowMyGiftsButton, OnClickShowMyGifts, isMine);
        clicks.Add(ShowTopPlayersButton, OnClickShowTopPlayers, isMine);
        clicks.Add(OpenSpecialGreetingsButton, OpenSpecialGreetingsClicked, !isMine);
        clicks.Add(UnblockButton, UnBlockClicked, isShown: true);
        clicks.Add(ReportButton, ReportClicked, !isMine);
        ProfileChatButton.Setup(this, onClickAction: null);
        MyHomeButton.Setup(MyHomeClicked);
    }

    private static void OnClickShowMessages() => EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.OPEN_MESSENGER));

    private static void OnClickShowFriendsList() => FriendsBrowserUI.Open(new VYX2FriendsBrowserConfig());

    private static void OnClickShowMyGifts() => EventBus.Instance.Publish(new GiftsEvent(GiftsEventType.OPEN_GIFT_CENTER));

    private static void OnClickShowTopPlayers() => TopGlintmarksPopup.Open();

    /// <summary>Closes the open profile, because it lies over what the player has to answer in time. If he is changing it, it stays.</summary>
    public static void GiveWay()
    {
        if (Instance is { IsBeingChanged: false } popup)
            popup.Close();
    }

    /// <summary>Runs an action that closes the profile. If the stage has changed, asks first; if the player saves, it is skipped.</summary>
    public static void GoOnUnlessUnsaved(Action next)
    {
        if (Instance is { HasUnsavedStage: true } popup)
            popup.GoOn(next).Detach("The player was not asked whether to keep his stage");
        else
            next();
    }

    /// <summary>Closes the profile if its stage has changed and the player gives the changes up. Otherwise leaves it open.</summary>
    /// <returns>False if the player saves or stays.</returns>
    public async Task<bool> MayLeave()
    {
        if (!HasUnsavedStage)
            return true;

        var saves = await AskWhetherToSave();
        if (saves == true)
            ProfilePopupCustomizationEvent.Publish(ProfilePopupCustomizationEvent.EventType.ClickedSave);
        else if (saves == false)
            Close();
        return saves == false;
    }

    private async Task GoOn(Action next)
    {
        if (await MayLeave())
            next();
    }

    /// <summary>Closes the profile after a click; asks first if the stage has changed. A logout or change of scene cannot ask.</summary>
    private void CloseUnlessUnsaved() => GoOnUnlessUnsaved(Close);

    private Task<bool?> AskWhetherToSave() => GenericPopupBuilder.Create()
        .WithHeader("VYX2_PROFILE_STAGE_UNSAVED_TITLE")
        .WithBody("VYX2_PROFILE_STAGE_UNSAVED")
        .WithCustomCornerDecoStyle("deco_question")
        .WithBackButton()
        .WithCloseOnOverlayClick()
        .Ask("VYX2_PROFILE_STAGE_SAVE", "VYX2_PROFILE_STAGE_DISCARD", Token);

    /// <summary>Reloads the profile after a pull, unless a small movement would discard changes of the stage or a begun status.</summary>
    private void RefreshUnlessUnsaved()
    {
        if (IsBeingChanged)
            RefreshControl.EndRefreshing();
        else
            RefreshProfile();
    }

    private void OpenMyCreations() => UGCBrowserManager.Instance.OpenForSpecificProfile(profile);

    private void OpenSpecialGreetingsClicked() => EventBus.Instance.Publish(new OpenSpecialGreetingsEvent(profile, null));

    private void ReportClicked() => EventBus.Instance.Publish(new ReportProfileEvent(profile));

    private void MyHomeClicked() => GoOnUnlessUnsaved(GoHome);

    /// <summary>Closes the profile at once, because what the player is asked on his way may lie on the screen behind it.</summary>
    private void GoHome()
    {
        MyHomeLevelGatingController.ClickedMyHomeButton(profile.Id).Detach("A home could not be entered from a profile");
        Close();
    }
}
