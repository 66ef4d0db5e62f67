/*
 * Shows the birthday popup on a ComingOfAgeEvent and, on a click, accepts the terms through
 * RegistrationController. Both the popup and the acceptance are reported to analytics.
 */
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks a player who is no longer underage to accept the terms himself.</summary>
public sealed class ComingOfAgeEventHandler(IEventBus eventBus) : IEventHandler<ComingOfAgeEvent>
{
    /// <summary>
    /// The token is taken once, so a later click on accept still belongs to the session in which
    /// the question was asked.
    /// </summary>
    public void Execute(ComingOfAgeEvent e) => Ask(DataModels.Get<UserSession>().CancellationToken).Detach("The player was not asked to accept the terms");

    private async Task Ask(CancellationToken sessionEnd)
    {
        await GenericPopupBuilder.Create()
            .WithHeader("ZEP_HAPPY_BIRTHDAY")
            .WithBody("ZEP_YOU_DONT_NEED_PERMISSION")
            .WithCustomCornerDecoStyle("celebration_corner_deco")
            .WithLink("ZEP_TERMS_CONDITIONS_LINK", static _ => TermsAndConditionsPresenter.OpenTerms(), closeOnClick: false)
            .WithAcceptButton("ZEP_ACCEPT", _ => Accept(sessionEnd).Detach("The terms could not be accepted"))
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Critical), PersistentState.PERSISTANT_BUT_CLOSE_ON_LOGOUT, sessionEnd);
        // Reached only if opening the popup threw nothing.
        Report("terms_shown");
    }

    private async Task Accept(CancellationToken sessionEnd)
    {
        try
        {
            // The acceptance is reported only after this call succeeds; a ServiceException leads
            // to the general error popup instead.
            await Controllers.Get<RegistrationController>().AcceptTerms(sessionEnd);
            Report("accepted_terms");
        }
        catch (ServiceException)
        {
            eventBus.Publish(new GenericErrorPopupEvent());
        }
    }

    private void Report(string action) => eventBus.Publish(
        new AnalyticsEvent(AnalyticsEventType.SEND, AnalyticsPayload.ConfigureEntityActionEvent("terms_and_conditions", action, "become_overage")));
}
