using Zephra.Net;
using Zephra.Session;

namespace Zephra.SignIn;

/// <summary>The client of the identity service.</summary>
public sealed class LoginService : ServiceBase
{
    /// <summary>Whether requests may go out in the player's name.</summary>
    public Task<bool> RenewAuthenticationIfExpired(CancellationToken ct)
    {
        if (DataModels.Get<UserSession>().Token is { } token)
            return Task.FromResult(!token.IsExpired());

        ServiceLocator.GetInstance<ILogIt>().LogError(
            "LoginService.RenewAuthenticationIfExpired - Authentication Token was null. No refresh token to use");
        return Task.FromResult(false);
    }
}
