using Zephra.Account;
using Zephra.Analytics;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Asks a player whether he really wants to log out. A guest is first asked to register, because he could not come back otherwise.</summary>
public sealed class LogoutController : BaseController
{
    public void TryLogout()
    {
        if (Current.Profile?.IsGuest() != true)
        {
            OpenPopup();
            return;
        }

        SubscribeToRegistrationFlow();
        Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_REGISTRATION, "try_logout", QuillfenPathConstants.CLIENT_SOURCE_GAME);
        EventBus.Instance.Publish(new RegistrationEvent(
            RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload { Type = "VYX2_PREREGISTRATION_LOGOUT" }));
        EventBus.Instance.BindToEvent<RegistrationEvent>(ForgetWish);
    }

    /// <summary>
    /// Leads to the list of players. Unsaved work waits for its maker, so nothing is asked about it. A guest stays in the list, because his
    /// password exists only there.
    /// </summary>
    public void LetSomebodyElsePlay()
    {
        if (Current.Profile?.IsGuest() != true)
        {
            OpenPopup();
            return;
        }

        MakeWay();
    }

    /// <summary>Signs the player out so that somebody else can play. He stays in the list, with his password.</summary>
    public static void MakeWay()
    {
        EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));

        // Otherwise the next start would be his again, if the game is closed at the list.
        DataModels.Get<UserSession>().Reset();
    }

    private void OpenPopup()
    {
        UnsubscribeFromRegistrationFlow();
        if (!Current.IsSignedIn)
            return;

        // A guest would lose his avatar, so the button that catches the eye lets him stay, and the link lets somebody else play without that.
        var question = GenericPopupBuilder.Create().WithHeader("VYX2_LOGOUT_HEADER");
        question = Current.Profile?.IsGuest() == true
            ? question.WithBody("VYX2_LOGOUT_GUEST_TEXT").WithAcceptButton("NO").WithDeclineButton("YES", _ => Leave()).WithLink("VYX2_LOGOUT_GUEST_OTHER", static _ => MakeWay())
            : question.WithBody("VYX2_LOGOUT_TEXT").WithAcceptButton("YES", _ => Leave()).WithDeclineButton("NO").WithLink("ZEP_FORGOT_PASSWORD", static _ => AskForNewPassword());
        question
            .WithCloseOnOverlayClick()
            .Build()
            .Open("Front", PersistentState.NOT_PERSISTANT, CancellationToken.None)
            .Detach("The player was not asked whether he wants to log out");
    }

    private static void AskForNewPassword() => EventBus.Instance.Publish(new ShowResetPasswordEvent(LoginBase.GetPrettyName(Current.Login?.LoginName)));

    private static void Leave()
    {
        if (Current.Profile is not { Id: { } profileId } profile || !profile.IsGuest() || Current.Login?.Id is not { } loginId)
        {
            EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT));
            return;
        }

        var request = new DeleteLoginProfileRequest(loginId, profileId, DataModels.Get<UserSession>().AccessToken);
        EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT));
        var farewell = GiveUp(request, profileId);
        App.Lifecycle.FinishBeforeQuit(farewell);
        TryAgain(farewell, request).Detach("An avatar that was given up stays in the town");
    }

    /// <summary>
    /// Deletes a guest's account after his logout, and his unfinished work. Nobody knows the account's password, so it could never be used again and would
    /// only block its name.
    /// </summary>
    private static async Task<bool> GiveUp(DeleteLoginProfileRequest request, string profileId)
    {
        // Requests that the logout itself has sent still need the account.
        await App.Loop.Until(() => !HttpRequest.IsAnyUnderWay);
        Managers.LocalStorageManager.ForgetProfile(profileId);
        return await request.TrySend(CancellationToken.None);
    }

    /// <summary>Repeats the deletion if the connection was broken. The end of the program does not wait for these further attempts.</summary>
    private static async Task TryAgain(Task<bool> farewell, DeleteLoginProfileRequest request)
    {
        if (!await farewell && (request.IsAnswered || !await Retry.UntilAnswered(request, CancellationToken.None)))
            Report.Error("An avatar that was given up stays in the town");
    }

    /// <summary>Asks about the logout when the guest has registered or declined. Handlers of earlier attempts are removed first.</summary>
    private void SubscribeToRegistrationFlow()
    {
        UnsubscribeFromRegistrationFlow();
        var registration = Controllers.Get<RegistrationFlowController>();
        registration.RegistrationCompleted += OpenPopup;
        registration.RegistrationCancelled += OpenPopup;
    }

    /// <summary>
    /// Forgets the logout when the guest goes on playing: he is asked to register for another reason, or has to wait for his parents' answer.
    /// </summary>
    private void ForgetWish(RegistrationEvent e)
    {
        if (e.Type is RegistrationEventType.OPEN_PRE_REGISTRATION or RegistrationEventType.SET_PARENT_EMAIL)
            UnsubscribeFromRegistrationFlow();
    }

    private void UnsubscribeFromRegistrationFlow()
    {
        EventBus.Instance.UnbindFromEvent<RegistrationEvent>(ForgetWish);
        var registration = Controllers.Get<RegistrationFlowController>();
        registration.RegistrationCompleted -= OpenPopup;
        registration.RegistrationCancelled -= OpenPopup;
    }
}
