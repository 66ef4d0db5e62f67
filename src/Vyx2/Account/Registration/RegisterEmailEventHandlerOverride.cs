using Vyx2.Rooms;
using Zephra.Account;

namespace Vyx2.Account;

public sealed class RegisterEmailEventHandlerOverride : RegisterEmailEventHandler
{
    /// <summary>Asks for the address in the next calm moment. A player who leaves the game before is asked in a later session.</summary>
    protected override void HandleCanRegisterEmail() =>
        new InitialRegisterEmailHandler(isFirstTimeLogin: false).Greet(DataModels.Get<UserSession>().CancellationToken).Detach("The player was not asked for an address");

    protected override void HandleOpenEmailRegistration() => AskWherePossible().Detach("The player was not asked for an address");

    private async Task AskWherePossible()
    {
        if (await RegisterEmailHelper.CanRegisterEmail())
            HandleCanRegisterEmail();
    }
}
