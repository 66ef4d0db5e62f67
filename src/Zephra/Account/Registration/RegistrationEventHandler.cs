using Zephra.Analytics;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Leads a guest from one step of his registration to the next. The steps in between belong to the panels that ask him.</summary>
public class RegistrationEventHandler : IEventHandler<RegistrationEvent>
{
    private const string Failure = "A registration did not go on";

    protected static CancellationToken SessionEnd => DataModels.Get<UserSession>().CancellationToken;

    public void Execute(RegistrationEvent e)
    {
        switch (e.Type)
        {
            case RegistrationEventType.RESUME_REGISTRATION_STATUS:
                HandleResumeRegistration(e);
                break;
            case RegistrationEventType.VALIDATE_USER_AGE:
                HandleValidateUserAge(e);
                break;
            case RegistrationEventType.USER_AGE_VALIDATED:
                HandleUserAgeValidated(e);
                break;
            case RegistrationEventType.REGISTRATION_DATA_VERIFIED:
                HandleRegistrationDataVerified(e);
                break;
            case RegistrationEventType.REGISTER_USER:
                HandleRegisterUser(e);
                break;
            case RegistrationEventType.REGISTRATION_SUCCESSFUL:
                HandleRegistrationSuccessful(e);
                break;
            case RegistrationEventType.REGISTRATION_FAILED:
                HandleRegistrationFailed(e);
                break;
            case RegistrationEventType.MONTH_SELECTED:
                HandleMonthSelected(e);
                break;
            case RegistrationEventType.YEAR_SELECTED:
                HandleYearSelected(e);
                break;
            case RegistrationEventType.SET_PARENT_EMAIL:
                HandleSetParentEmail(e);
                break;
            case RegistrationEventType.SHOW_TERMS_AND_CONDITIONS:
                HandleShowTermsAndConditions(e);
                break;
            case RegistrationEventType.REGISTRATION_FLOW_DONE:
                HandleRegistrationFlowDone(e);
                break;
            case RegistrationEventType.REGISTRATION_SUCCESS_POPUP_CLOSED:
                HandleRegistrationSuccessPopupClosed(e);
                break;
            case RegistrationEventType.OPEN_CHANGE_USERNAME:
                HandleOpeningChangeUserNamePanel();
                break;
            case RegistrationEventType.CHANGED_USERNAME:
                HandleUsernameValidated(e);
                break;
            case RegistrationEventType.REGISTRATION_CANCELLED:
                HandleRegistrationCancelled();
                break;
            case RegistrationEventType.OPEN_PRE_REGISTRATION:
                HandlePreRegistration(e);
                break;
        }
    }

    protected virtual void HandlePreRegistration(RegistrationEvent e)
    {
    }

    protected virtual void HandleRegistrationCancelled()
    {
    }

    protected virtual void HandleOpeningChangeUserNamePanel()
    {
    }

    protected virtual void HandleRegistrationFlowDone(RegistrationEvent e)
    {
        GenericPopupBuilder.Create()
            .WithHeader("ZEP_REGISTER_SUCCESS_TITLE")
            .WithBody("ZEP_REGISTER_SUCCESS")
            .WithAcceptButton(
                "OK", static _ => EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.REGISTRATION_SUCCESS_POPUP_CLOSED)))
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, SessionEnd)
            .Detach("The player was not told that he is registered");
        Managers.AnalyticsPathManager.TraversePath(
            QuillfenPathConstants.PATH_REGISTRATION, QuillfenPathConstants.STEP_REGISTRATION_DONE, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);
        Managers.AnalyticsPathManager.EndPath(QuillfenPathConstants.PATH_REGISTRATION);
        Managers.ExternalAdsManager.AnalyticsSignup();
        EventBus.Instance.Publish(new PushNotificationEvent(PushNotificationEventType.INITIALIZE));
    }

    protected virtual void HandleRegistrationSuccessPopupClosed(RegistrationEvent e)
    {
    }

    protected virtual void HandleShowTermsAndConditions(RegistrationEvent e)
    {
    }

    protected virtual void HandleSetParentEmail(RegistrationEvent e)
    {
    }

    protected virtual void HandleMonthSelected(RegistrationEvent e)
    {
    }

    protected virtual void HandleRegistrationSuccessful(RegistrationEvent e) => FinishWhenComplete().Detach(Failure);

    protected virtual void HandleRegistrationFailed(RegistrationEvent e)
    {
    }

    protected virtual void HandleRegisterUser(RegistrationEvent e)
    {
    }

    protected virtual void HandleRegistrationDataVerified(RegistrationEvent e)
    {
    }

    protected virtual void HandleValidateUserAge(RegistrationEvent e)
    {
    }

    protected virtual void HandleUserAgeValidated(RegistrationEvent e)
    {
    }

    protected virtual void HandleYearSelected(RegistrationEvent e)
    {
    }

    protected virtual void HandleUsernameValidated(RegistrationEvent e)
    {
    }

    protected virtual void HandleResumeRegistration(RegistrationEvent e)
    {
    }

    private static async Task FinishWhenComplete()
    {
        if (await ServiceLocator.GetInstance<IPrivacyController>().UserCompletedRegistration(SessionEnd))
            EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.REGISTRATION_FLOW_DONE));
    }
}
