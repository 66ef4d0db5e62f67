using Zephra.Account;
using Zephra.Analytics;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Asks a player whether he really wants to go, and a guest first whether he wants to be able to come back.</summary>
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
    }

    private void OpenPopup()
    {
        UnsubscribeFromRegistrationFlow();
        if (!Current.IsSignedIn)
            return;

        GenericPopupBuilder.Create()
            .WithHeader("VYX2_LOGOUT_HEADER")
            .WithBody(Current.Profile?.IsGuest() == true ? "VYX2_LOGOUT_GUEST_TEXT" : "VYX2_LOGOUT_TEXT")
            .WithAcceptButton("YES", _ => EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT)))
            .WithDeclineButton("NO")
            .WithCloseOnOverlayClick()
            .Build()
            .Open("Front", PersistentState.NOT_PERSISTANT, CancellationToken.None)
            .Detach("The player was not asked whether he wants to log out");
    }

    /// <summary>The answer comes when the guest has registered, or does not want to. Earlier questions may still be open.</summary>
    private void SubscribeToRegistrationFlow()
    {
        UnsubscribeFromRegistrationFlow();
        var registration = Controllers.Get<RegistrationFlowController>();
        registration.RegistrationCompleted += OpenPopup;
        registration.RegistrationCancelled += OpenPopup;
    }

    private void UnsubscribeFromRegistrationFlow()
    {
        var registration = Controllers.Get<RegistrationFlowController>();
        registration.RegistrationCompleted -= OpenPopup;
        registration.RegistrationCancelled -= OpenPopup;
    }
}
