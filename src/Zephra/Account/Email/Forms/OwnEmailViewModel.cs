/*
 * Gives the forms for the signed-in player's own address their shared exits. Navigation and
 * failures go out on the event bus; form steps go to the e-mail registration path.
 */
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>A form for the address of the signed-in player.</summary>
public abstract class OwnEmailViewModel(IEventBus eventBus, IAnalyticsPathManager paths) : EmailFormViewModel
{
    public void OpenMyAccount() => eventBus.Publish(new ShowMyAccountEvent());

    protected void SendStateEvent(string location) => paths.TraverseEmailRegistration(location);

    protected override void OnRequestFailed() => eventBus.Publish(new GenericErrorPopupEvent());
}
