using Zephra.Assets;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Switches the program to the backend that serves a country.</summary>
public static class SwitchDiscoveryService
{
    /// <summary>If the backend cannot be reached, shows an error but does not throw: the sign-in that follows then fails by itself.</summary>
    public static async Task SwitchToCorrectDisco(CountryModel countryModel, CancellationToken token)
    {
        try
        {
            await DataModels.Get<DiscoveryDataModel>().LoadRegion(countryModel.DiscoveryRegion, token);
            await Services.LoginService.Initialize().TrySend(token);
        }
        catch (OperationCanceledException) when (!token.CanBeCanceled)
        {
            // The caller cannot cancel, so the program is quitting.
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "The backend of the player's country is out of reach");
            await GenericPopupBuilder.Create()
                .WithHeader("ZEP_ERROR_TITLE")
                .WithBody("ZEP_GENERIC_LOGIN_ERROR")
                .Build()
                .Open("Front", PersistentState.NOT_PERSISTANT, token);
        }
    }
}
