/*
 * Turns registration events into panels, controller calls and analytics steps. Execute picks a
 * virtual method by event type; those that need the backend start a task through Run or
 * TellOfFailure, which hand a ServiceException to RegistrationController.PublishFailure. Steps
 * follow each other through further events or direct calls: a validated age leads to the month or
 * password panel, verified data is published again as REGISTER_USER, and a successful registration
 * leads to REGISTRATION_FLOW_DONE once the privacy controller confirms it. The handler keeps no
 * fields; what the guest has chosen is read from RegistrationState and UserSession.
 */
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Guides a guest through the steps of his registration.</summary>
public class RegistrationEventHandler : IEventHandler<RegistrationEvent>
{
    /// <summary>
    /// Looked up at each use, so a step gets the token of the session that is current when it asks.
    /// </summary>
    protected static CancellationToken SessionEnd => DataModels.Get<UserSession>().CancellationToken;

    private static RegistrationController Controller => Controllers.Get<RegistrationController>();

    public void Execute(RegistrationEvent e)
    {
        // There is no default case: an event type without a case here is ignored.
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

    public static void ShowFailurePopup(string body = "ZEP_FAILED_REGISTRATION_EXPLAINED") => GenericPopupHelper.ShowPopup(
        "ZEP_ERROR_TITLE", body, "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);

    /// <summary>
    /// Does nothing in this class, like the methods for a cancelled registration and for the closed
    /// success popup; a derived class can override them.
    /// </summary>
    protected virtual void HandlePreRegistration(RegistrationEvent e)
    {
    }

    protected virtual void HandleRegistrationCancelled()
    {
    }

    protected virtual void HandleOpeningChangeUserNamePanel()
    {
        ProfileNamePanelController.Open();
        Traverse(QuillfenPathConstants.STEP_CHANGE_USERNAME);
    }

    protected virtual void HandleRegistrationFlowDone(RegistrationEvent e)
    {
        // The popup is detached and not awaited, so the analytics and the push notification event
        // below don't wait for the player to confirm it.
        GenericPopupBuilder.Create()
            .WithHeader("ZEP_REGISTER_SUCCESS_TITLE")
            .WithBody("ZEP_REGISTER_SUCCESS")
            .WithAcceptButton(
                "OK", static _ => EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.REGISTRATION_SUCCESS_POPUP_CLOSED)))
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, SessionEnd)
            .Detach("The player was not told that he is registered");
        // The last step has to be recorded before EndPath closes the registration path.
        Traverse(QuillfenPathConstants.STEP_REGISTRATION_DONE);
        Managers.AnalyticsPathManager.EndPath(QuillfenPathConstants.PATH_REGISTRATION);
        Managers.ExternalAdsManager.AnalyticsSignup();
        EventBus.Instance.Publish(new PushNotificationEvent(PushNotificationEventType.INITIALIZE));
    }

    protected virtual void HandleRegistrationSuccessPopupClosed(RegistrationEvent e)
    {
    }

    protected virtual void HandleShowTermsAndConditions(RegistrationEvent e)
    {
        TermsAndConditionsPresenter.Open();
        Traverse(QuillfenPathConstants.STEP_TERMS_CONDITIONS);
    }

    /// <summary>
    /// A missing payload or address becomes an empty string, which still goes to the controller.
    /// This step calls TellOfFailure itself instead of Run because it has its own explanation for a
    /// failure.
    /// </summary>
    protected virtual void HandleSetParentEmail(RegistrationEvent e) =>
        TellOfFailure(SendParentEmail(e.Payload?.ParentEmail ?? ""), "ZEP_PARENT_EMAIL_FAILED").Detach("A child's parents were not asked");

    protected virtual void HandleMonthSelected(RegistrationEvent e) => Run(SendMonth());

    protected virtual void HandleRegistrationSuccessful(RegistrationEvent e) => Run(FinishWhenComplete());

    protected virtual void HandleRegistrationFailed(RegistrationEvent e)
    {
        Report.Error("[HandleCreateLoginFailed] Error Message: " + e.Payload?.RegistrationError);
        Traverse(QuillfenPathConstants.STEP_REGISTRATION_FAILED);
        // Without a key the argument has to be left out: an explicit null would take the place of
        // the default text in ShowFailurePopup.
        if (e.Payload?.FailureKey is { } explanation)
            ShowFailurePopup(explanation);
        else
            ShowFailurePopup();
    }

    /// <summary>
    /// The event must carry a payload with registration data. The exclamation marks only silence
    /// the compiler; a missing payload throws here.
    /// </summary>
    protected virtual void HandleRegisterUser(RegistrationEvent e) => Run(Controller.RegisterUser(e.Payload!.RegistrationData!, SessionEnd));

    /// <summary>
    /// Sends nothing itself: it passes the verified data on in a REGISTER_USER event, whose handler
    /// calls the controller.
    /// </summary>
    protected virtual void HandleRegistrationDataVerified(RegistrationEvent e) =>
        EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.REGISTER_USER, e.Payload!.RegistrationData!));

    protected virtual void HandleValidateUserAge(RegistrationEvent e) => Run(Controller.SetUserAge(SessionEnd));

    protected virtual void HandleUserAgeValidated(RegistrationEvent e)
    {
        // Only an underage guest whose month is not known yet has to choose one. For example,
        // IsUnderage true with KnowsMonth true goes straight to the password, as does IsUnderage
        // false with KnowsMonth false.
        if (RegistrationState.Instance is { IsUnderage: false } or { KnowsMonth: true })
        {
            AskForPassword();
            return;
        }

        MonthSelectionPanelController.Open();
        Traverse(QuillfenPathConstants.STEP_SELECT_BORN_MONTH);
    }

    /// <summary>
    /// Hands the chosen year to the controller at once, without a task; the asynchronous SetUserAge
    /// runs only on VALIDATE_USER_AGE.
    /// </summary>
    protected virtual void HandleYearSelected(RegistrationEvent e) => Controller.UpdateUserAge(e.Payload!.AgeModel!);

    protected virtual void HandleUsernameValidated(RegistrationEvent e) => AskForPassword();

    protected virtual void HandleResumeRegistration(RegistrationEvent e) => Run(Controller.HandleRegistration(SessionEnd, e.Payload?.ParentsReason));

    /// <summary>
    /// Starts a step without waiting for it, since Execute is synchronous. A ServiceException is
    /// handled in TellOfFailure; any other exception stays in the task that is detached.
    /// </summary>
    private static void Run(Task step) => TellOfFailure(step).Detach("A registration did not go on");

    /// <summary>Reports a failed step. The step's panel is already closed, so without a message the step would seem to have succeeded.</summary>
    private static async Task TellOfFailure(Task step, string? explanation = null)
    {
        try
        {
            await step;
        }
        catch (ServiceException e)
        {
            // A null explanation leaves only the service's message to describe the failure.
            RegistrationController.PublishFailure(e.Message, explanation);
        }
    }

    /// <summary>
    /// Sends the chosen month, then continues by the kind of login. A false result from the
    /// controller ends the step here.
    /// </summary>
    private static async Task SendMonth()
    {
        if (!await Controller.SetUserMonth(SessionEnd))
            return;

        // A guest still needs a password. A login that is no guest, or no login at all, goes to
        // HandleRegistration instead.
        if (DataModels.Get<UserSession>().Login is { IsGuest: true })
            AskForPassword();
        else
            await Controller.HandleRegistration(SessionEnd);
    }

    private static async Task SendParentEmail(string parentEmail)
    {
        var isSent = await Controller.SetParentEmail(parentEmail, SessionEnd);
        // Both results end the analytics path; only an exception from SetParentEmail skips these
        // two lines. The confirmation screen below opens only if the address was saved.
        Traverse(QuillfenPathConstants.STEP_REGISTRATION_DONE, QuillfenPathConstants.CLIENT_SOURCE_GAME);
        Managers.AnalyticsPathManager.EndPath(QuillfenPathConstants.PATH_REGISTRATION);
        if (!isSent)
        {
            Report.Error("The e-mail address of a parent was not saved");
            return;
        }

        UnderageEmailSubmittedPresenter.Open();
        Managers.ExternalAdsManager.AnalyticsParentEmailSubmission();
    }

    /// <summary>
    /// Asks the privacy controller whether anything is still missing after the login was
    /// registered. If so, the flow goes back to HandleRegistration, which
    /// RESUME_REGISTRATION_STATUS runs too.
    /// </summary>
    private static async Task FinishWhenComplete()
    {
        if (await ServiceLocator.GetInstance<IPrivacyController>().UserCompletedRegistration(SessionEnd))
            EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.REGISTRATION_FLOW_DONE));
        else
            await Controller.HandleRegistration(SessionEnd);
    }

    /// <summary>
    /// Shared by the three routes to the password: a validated age, a month sent by a guest and a
    /// changed username.
    /// </summary>
    private static void AskForPassword()
    {
        RegisterLoginController.Open();
        Traverse(QuillfenPathConstants.STEP_CREATE_PASSWORD);
    }

    /// <summary>
    /// Records a step on the registration path. The source is CLIENT_SOURCE_ZEPHRA unless the
    /// caller names another, as SendParentEmail does.
    /// </summary>
    private static void Traverse(string step, string source = QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA) =>
        Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_REGISTRATION, step, source);
}
