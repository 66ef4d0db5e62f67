using Zephra.Account;
using Zephra.Analytics;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Asks a player whether he really wants to go, and a guest first whether he wants to be able to come back.</summary>
public sealed class LogoutController : BaseController
{
    private const double SecondsBetweenAttempts = 10;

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

    private void OpenPopup()
    {
        UnsubscribeFromRegistrationFlow();
        if (!Current.IsSignedIn)
            return;

        GenericPopupBuilder.Create()
            .WithHeader("VYX2_LOGOUT_HEADER")
            .WithBody(Current.Profile?.IsGuest() == true ? "VYX2_LOGOUT_GUEST_TEXT" : "VYX2_LOGOUT_TEXT")
            .WithAcceptButton("YES", _ => Leave())
            .WithDeclineButton("NO")
            .WithCloseOnOverlayClick()
            .Build()
            .Open("Front", PersistentState.NOT_PERSISTANT, CancellationToken.None)
            .Detach("The player was not asked whether he wants to log out");
    }

    private static void Leave()
    {
        var request = Current.Profile is { Id: { } profileId } profile && profile.IsGuest() && Current.Login?.Id is { } loginId
            ? new DeleteLoginProfileRequest(loginId, profileId, DataModels.Get<UserSession>().AccessToken)
            : null;
        EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT));
        if (request is null)
            return;

        var farewell = GiveUp(request);
        App.Lifecycle.FinishBeforeQuit(farewell);
        TryAgain(farewell, request).Detach("An avatar that was given up stays in the town");
    }

    /// <summary>Without the guest's password nobody can come back to his avatar, and others may want its name.</summary>
    private static async Task<bool> GiveUp(DeleteLoginProfileRequest request)
    {
        // What the logout itself still sends needs the account.
        await App.Loop.Until(() => !HttpRequest.IsAnyUnderWay);
        return await request.TrySend(CancellationToken.None);
    }

    /// <summary>The line may be broken when he leaves. The end of the program does not wait for it.</summary>
    private static async Task TryAgain(Task<bool> farewell, DeleteLoginProfileRequest request)
    {
        var isGone = await farewell;
        while (!isGone && request.GetResponseCode() is (<= 0 or >= 500))
        {
            await App.Loop.RealSeconds(SecondsBetweenAttempts);
            isGone = await request.TrySend(CancellationToken.None);
        }

        if (!isGone)
            Report.Error("An avatar that was given up stays in the town");
    }

    /// <summary>The answer comes when the guest has registered, or does not want to. Earlier questions may still be open.</summary>
    private void SubscribeToRegistrationFlow()
    {
        UnsubscribeFromRegistrationFlow();
        var registration = Controllers.Get<RegistrationFlowController>();
        registration.RegistrationCompleted += OpenPopup;
        registration.RegistrationCancelled += OpenPopup;
    }

    /// <summary>Whoever is invited for another reason has not left after all.</summary>
    private void ForgetWish(RegistrationEvent e)
    {
        if (e.Type == RegistrationEventType.OPEN_PRE_REGISTRATION)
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
