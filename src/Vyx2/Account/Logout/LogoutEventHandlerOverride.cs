/*
 * Does the game's share of a logout around the framework's. Both kinds of logout ask for the plain
 * loading screen, run ForgetPlayer and only then call the base. HandleLoggedOut goes the other way
 * round: the base comes first, then the remaining popups, quests and news are cleared. A prompt
 * resets nothing by itself, but leaves the question to LogoutController, which publishes a
 * LogoutEvent if the player agrees.
 */
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Social;

namespace Vyx2.Account;

/// <summary>Resets the game's data about the player before the framework logs him out, so that the next player starts afresh.</summary>
public sealed class LogoutEventHandlerOverride : LogoutEventHandler
{
    protected override void HandlePromptLogout(LogoutEvent e) => Controllers.Get<LogoutController>().TryLogout();

    protected override void HandleLogout(LogoutEvent e)
    {
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.SHOW_SPLASH_SCREEN));
        ForgetPlayer();
        // Belongs to the full logout only; when the credentials are kept, the remote config is not
        // disposed.
        RemoteConfigManager.Instance.Dispose();
        base.HandleLogout(e);
    }

    protected override void HandleLogoutKeepCredentials(LogoutEvent e)
    {
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.SHOW_SPLASH_SCREEN));
        ForgetPlayer();
        base.HandleLogoutKeepCredentials(e);
    }

    protected override void HandleLoggedOut(LogoutEvent e)
    {
        base.HandleLoggedOut(e);
        // Also ends the block on the plain loading screen, which Vyx2ScreenEventHandler keeps up
        // until this event arrives.
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_FIRST_TIME_LOADING_SCREEN));
        DailyPickupIntroductionViewController.OnLogout();
        Controllers.Get<HostNotificationPopupHandler>().Dispose();
        QuestManager.Reset();
        ServiceLocator.GetInstance<ISplashScreenController>().ClearNewsData();
    }

    private static void ForgetPlayer()
    {
        UGCEditor.KeepUnsavedWork();
        UGCBrowserManager.Instance.ClearHistory();
        MyProfile.Instance.SkipTheQueue();
        // Has to start before the room data and the room manager are reset below. The logout does
        // not wait for it, and without a current room nothing is saved.
        CurrentMultiplayerChatRoom.Value?.TrySaveMyPosition().Detach("The player will not come back to where he stands");
        DataModels.Get<ChatRoomUserData>().Reset();
        ChatRoomManager.ResetInstance();
        LastChatRoomRequest.Value = null;
        DataModels.Get<ChatRoomPickups>().Reset();
        PickupManager.Instance.Reset();
        CollectedGifts.Reset();
        MyProfile.Instance.Reset();
        AvatarModelHelper.ClearCache();
        EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.CLOSE_MESSENGER));
        QuestsHelper.Dispose();
        IntroQuest.Dispose();
        Controllers.Get<DailyQuestController>().StopRunningProcesses();
        // Not awaited, so the steps below run even if clearing takes longer.
        QuestManager.Clear().Detach("The quests of the last player were still being loaded");
        // This and the next call are skipped if the service is not found.
        ServiceLocator.Find<Quests.Seasons.IQuestRepository>()?.ClearCache();
        ServiceLocator.Find<Quests.Seasons.ISeasonalEventController>()?.Clear();

        // Prepares the welcome popups for the next player.
        PostChatroomLoginProcessQueue.Instance.Dispose();
        InitialPopupsSetup.Initialize();
    }
}
