using Zephra.Account;

namespace Vyx2.Account;

public sealed class RegisterEmailEventHandlerOverride : RegisterEmailEventHandler
{
    protected override void HandleCanRegisterEmail() => RegisterEmailHelper.OpenRegisterEmailPopup();

    protected override void HandleOpenEmailRegistration() => OpenWherePossible().Detach("The player was not asked for an address");

    private async Task OpenWherePossible()
    {
        if (await RegisterEmailHelper.CanRegisterEmail())
            HandleCanRegisterEmail();
    }
}
