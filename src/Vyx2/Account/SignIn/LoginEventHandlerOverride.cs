/*
 * Puts up a loading screen when a sign-in starts and takes it down when it fails. After a success,
 * LetIn sets the profile, checks its sanctions and, unless it is locked, goes through Welcome to
 * Proceed. Proceed runs detached and picks the next scene: the game for a player with an avatar,
 * the avatar creator for one without. It waits for ChoiceOfMachine, which Welcome must therefore
 * connect first. The creation of an avatar begins when CurrentLoginFlowController announces the
 * controller of the new scene.
 */
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Quests;
using Vyx2.Quests.Seasons;
using Vyx2.Rewards;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Shows the loading screens during the sign-in, and then leads the player into the game or to the creation of his first avatar.</summary>
public sealed class LoginEventHandlerOverride : LoginEventHandler
{
    protected override void HandleAutoLogin(LoginEvent e)
    {
        base.HandleAutoLogin(e);
        Publish(VYX2ScreenEventType.SHOW_SPLASH_SCREEN_WITH_NEWS);
    }

    protected override void HandleCreateLogin(LoginEvent e)
    {
        UnsavedFirstLook.Keep(e.Payload!.CreateLoginPayload!.Username);
        base.HandleCreateLogin(e);
        Publish(VYX2ScreenEventType.SHOW_FIRST_TIME_LOADING_SCREEN);
    }

    protected override void HandleLogin(LoginEvent e)
    {
        // Shown before the base handler runs, so that a failure reported during that call hides
        // the screen afterwards and not before.
        Publish(VYX2ScreenEventType.SHOW_SPLASH_SCREEN_WITH_NEWS);
        base.HandleLogin(e);
    }

    /// <summary>
    /// Covers the stage, where the player could begin a new avatar while he is being signed in. Over the question for his password it would only flash.
    /// </summary>
    protected override void HandleLoginWithHistoryData(LoginEvent e)
    {
        if (!e.Payload!.HistoryData!.NeedsPassword)
            Publish(VYX2ScreenEventType.SHOW_SPLASH_SCREEN_WITH_NEWS);
        base.HandleLoginWithHistoryData(e);
    }

    protected override void HandleLoginFailed(LoginEvent e)
    {
        base.HandleLoginFailed(e);
        // Which of the two screens is up depends on how the sign-in began, so both are hidden.
        Publish(VYX2ScreenEventType.HIDE_SPLASH_SCREEN);
        Publish(VYX2ScreenEventType.HIDE_FIRST_TIME_LOADING_SCREEN);
    }

    protected override void HandleCreateLoginFailed(LoginEvent e)
    {
        base.HandleCreateLoginFailed(e);
        Publish(VYX2ScreenEventType.HIDE_FIRST_TIME_LOADING_SCREEN);
    }

    protected override void HandleGuestLoginCreated(LoginEvent e)
    {
        base.HandleGuestLoginCreated(e);
        EventBus.Instance.Publish(new AvatarCreatorEvent(AvatarCreatorEventType.CREATE_USER_AVATAR));
    }

    protected override void HandleLoginSuccessful(LoginEvent e) => LetIn(e.Payload!).Detach("The player has signed in but not got into the game");

    private static void Publish(VYX2ScreenEventType type) => EventBus.Instance.Publish(new VYX2ScreenEvent(type));

    private static void PublishProgress(int percent) => EventBus.Instance.Publish(new GameProgressEvent(percent));

    /// <summary>
    /// Null from TryEnterProfile becomes an ordinary failed login, which also hides the loading
    /// screens. A locked profile leads back to the login screen without a welcome, but still passes
    /// the steps at the end.
    /// </summary>
    private async Task LetIn(LoginPayload payload)
    {
        PublishProgress(7);
        Controllers.Get<LoginScreenController>().CloseLoginScreen();
        if (await TryEnterProfile(payload) is not { } sanction)
        {
            HandleLoginFailed(new LoginEvent(LoginEventType.LOGIN_FAILED));
            return;
        }

        // Only Locked keeps the player out; with any other value he is welcomed.
        if (sanction == ProfileManager.ProfileSanction.Locked)
            EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_SCREEN));
        else
            await Welcome(Current.Profile!);

        if (Platform.IsMobile)
            await ServiceLocator.GetInstance<IPaymentsController>().SetupPackages(CancellationToken.None);
        PublishProgress(10);
    }

    /// <summary>Gives the player's sanction, or null if he could not enter the game.</summary>
    private static async Task<ProfileManager.ProfileSanction?> TryEnterProfile(LoginPayload payload)
    {
        try
        {
            // Comes first, because the steps below work on the signed-in player, and
            // CheckSanctions is given his profile as not null.
            await LoginController.SetLoginProfile(payload.SessionData!);
            if (!await new PostProfileEntryCommands().Execute())
                return null;

            RemoteConfigManager.Instance.Resume();
            EventBus.Instance.Publish(new PushNotificationEvent(PushNotificationEventType.INITIALIZE));
            DailyPickupIntroductionViewController.OnLogin();
            return await ProfileManager.Instance.CheckSanctions(Current.Profile!, CancellationToken.None);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Cancellation is not caught here and ends LetIn without a failed login. Other
            // exceptions are reported and become null.
            Report.Exception(e, "The game could not get what it needs to know of the player");
            return null;
        }
    }

    private static async Task Welcome(Profile profile)
    {
        if (!profile.IsGuest())
        {
            Managers.AnalyticsPathManager.TraversePath(
                QuillfenPathConstants.PATH_LOGIN, QuillfenPathConstants.STEP_LOGIN_SUCCESSFUL, QuillfenPathConstants.CLIENT_SOURCE_GAME);
            Managers.AnalyticsPathManager.EndPath(QuillfenPathConstants.PATH_LOGIN);
        }

        AccountGate.Learn(DataModels.Get<UserSession>().CancellationToken).Detach("It is not known what the player may do");
        // Has to precede CheckAvatarAndProceed, because this event makes UntilMade wait. Sent at
        // second 100, it holds the player back until 105 if nothing more is heard; a successful
        // authentication ends the wait at once, and a question prolongs it until it is settled.
        ChoiceOfMachine.Instance.Connect();
        EventBus.Instance.Publish(new RelationshipEvent(RelationshipEventType.REFRESH_ALL_RELATIONSHIPS));
        EventBus.Instance.Publish(new MembershipEvent(MembershipEventType.MEMBERSHIP_UPDATED, profile));
        // Not awaited, so the quests and the season are fetched while the avatar is still being
        // looked up.
        CheckAvatarAndProceed(profile);
        QuestsDatabase.GetOnlineQuestProgress(CancellationToken.None).Detach("The player's quests will be asked for again when they are needed");
        await ServiceLocator.GetInstance<ISeasonalEventController>().Initialize(CancellationToken.None);
        // The player may have signed out while the season was being initialized.
        if (Current.IsSignedIn)
            SeasonalEventGlobalContainer.Create();
    }

    /// <summary>
    /// Gives RetryPopup a plain action with which it can start the whole of Proceed again.
    /// </summary>
    private static void CheckAvatarAndProceed(Profile profile) => Proceed(profile).Detach("The player could not be taken into the game");

    private static async Task Proceed(Profile profile)
    {
        bool hasAvatar;
        try
        {
            hasAvatar = await CheckForAvatar(profile);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // This run ends here; a retry begins a new one, which looks for the avatar again.
            await RetryPopup.Open("3577", () => CheckAvatarAndProceed(profile));
            return;
        }

        // Both ways below change the scene, so the choice must be settled before. A logout cancels
        // the token of the session and with it the wait.
        await ChoiceOfMachine.Instance.UntilMade(DataModels.Get<UserSession>().CancellationToken);

        // The player may have been signed out meanwhile.
        if (!Current.IsSignedIn)
            return;

        if (!hasAvatar)
        {
            ProceedToAvatarCreator();
            return;
        }

        Controllers.Get<VYX2LoginController>().ProceedToDivuv();
        // Runs beside the scene change, and a failure does not keep the player out.
        AvatarModelHelper.LoadModelFromProfileId(profile.Id!, CancellationToken.None, completeInventoryData: true)
            .Detach("The player's avatar could not be loaded ahead");
    }

    /// <summary>
    /// Whether the player has an avatar in this game, even if he last played another one. Throws if there is no answer: he may have
    /// an avatar, which a new one would replace.
    /// </summary>
    private static async Task<bool> CheckForAvatar(Profile profile)
    {
        try
        {
            // An empty avatar id and a missing profile for this game both count as no avatar.
            // Other exceptions go up to Proceed, which offers a retry.
            var attributes = await new GetProfileAttributesRequest(profile.Id).Send(CancellationToken.None);
            return !string.IsNullOrEmpty(attributes.AvatarId);
        }
        catch (NoProfileForGameServiceException)
        {
            return false;
        }
    }

    private static void ProceedToAvatarCreator()
    {
        EventBus.Instance.Publish(new SceneEvent(SceneEventType.CHANGE_SCENE, GameConfig.Instance.PreLoginSceneName));
        // A splash screen stays up until OnLoggedInWithNoAvatar hides it.
        Publish(VYX2ScreenEventType.HIDE_FIRST_TIME_LOADING_SCREEN);
        // Removing the handler first keeps it subscribed only once, however often this runs. The
        // direct call at the end covers a controller that is already there.
        CurrentLoginFlowController.OnLoginFlowControllerChanged -= SetupLoginFlowController;
        CurrentLoginFlowController.OnLoginFlowControllerChanged += SetupLoginFlowController;
        SetupLoginFlowController();
    }

    /// <summary>Starts the creation of an avatar when the scene for it has loaded. Gives up if the player is signed out before.</summary>
    private static void SetupLoginFlowController()
    {
        var isSignedIn = Current.IsSignedIn;
        // Stays subscribed and waits for the next change. A player who is signed out does not get
        // this far, so his handler is removed below.
        if (isSignedIn && CurrentLoginFlowController.Value is null)
            return;

        // Removed before the creation starts, so that a later change of the controller does not
        // start it again.
        CurrentLoginFlowController.OnLoginFlowControllerChanged -= SetupLoginFlowController;
        if (isSignedIn)
            CurrentLoginFlowController.Value!.OnLoggedInWithNoAvatar();
    }
}
