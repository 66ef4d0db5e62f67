/*
 * Fills the popup with translated texts and, when the player accepts, publishes the logout and
 * closes the popup.
 */
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Account;

public sealed class LogOutUserWhenSomethingGoesWrongViewModel : GenericPopupViewModel
{
    private readonly IEventBus eventBus;

    public LogOutUserWhenSomethingGoesWrongViewModel(ILocalizationManager localizationManager, IEventBus eventBus)
    {
        this.eventBus = eventBus;
        Body1 = localizationManager.Translate("VYX2_SOMETHINGWENTWRONG");
        Accept = localizationManager.Translate("OK");
    }

    public override void AcceptAction()
    {
        eventBus.Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
        // If the session broke during a sign-in, the splash screen may still be up.
        eventBus.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
        Close();
    }
}
