/*
 * Decides between the account screen and the registration. Guests are recognised from the session
 * alone; for others the privacy state is requested and Route maps its legal state to one of two
 * events. The screens themselves are opened by the handlers of those events.
 */
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Opens the account screen. Players without a password or with terms left to accept continue their registration instead.</summary>
public sealed class ShowMyAccountEventHandler(IEventBus eventBus) : IEventHandler<ShowMyAccountEvent>
{
    public void Execute(ShowMyAccountEvent e)
    {
        var session = DataModels.Get<UserSession>();
        // Guests are sent on without asking the backend. A session without a login does not match
        // this pattern and takes the other branch.
        if (session.Login is { IsGuest: true })
            ResumeRegistration();
        else
            ExecuteWithPrivacyService(session.CancellationToken).Detach("The account was not shown");
    }

    private async Task ExecuteWithPrivacyService(CancellationToken ct)
    {
        try
        {
            Route((await ServiceLocator.GetInstance<IPrivacyController>().GetPrivacyState(ct)).LegalState.State);
        }
        catch (ServiceException)
        {
            eventBus.Publish(new GenericErrorPopupEvent());
        }
    }

    private void Route(LegalProcessState state)
    {
        switch (state)
        {
            // An open question about birth or parents does not block the account screen, which has
            // its own button for the parents' e-mail; only terms that the player must accept
            // himself lead back to the registration.
            case LegalProcessState.RequiresYearOfBirth:
            case LegalProcessState.RequiresMonthOfBirth:
            case LegalProcessState.RequiresParentalEmail:
            case LegalProcessState.RequiresTermsAndConditionsAcceptedByParent:
            case LegalProcessState.Completed:
                eventBus.Publish(new OpenMyAccountViewEvent());
                break;
            case LegalProcessState.RequiresTermsAndConditionsAccepted:
            case LegalProcessState.RequiresTermsAndConditionsAcceptedNowOfAge:
                ResumeRegistration();
                break;
            // A state added to the enum without a case here is only reported: no event is
            // published and the click has no visible effect.
            default:
                Report.Error($"{nameof(ShowMyAccountEventHandler)}::{nameof(Execute)} - Failed to handle [{nameof(LegalProcessState)}.{state}]");
                break;
        }
    }

    private void ResumeRegistration() => eventBus.Publish(new RegistrationEvent(RegistrationEventType.RESUME_REGISTRATION_STATUS));
}
