using Zephra.Net;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>The client of the identity service.</summary>
public sealed class LoginService : ServiceBase
{
    /// <summary>The identity service's addresses; empty until the request from <see cref="Initialize"/> has been answered.</summary>
    public OpenIDConfig OpenIdConfig { get; set; } = new();

    /// <summary>True if the service refused the last token renewal; false if it did not answer, for example without a network connection.</summary>
    public bool HasRefusedPlayer { get; private set; }

    public InitializeLoginServiceRequest Initialize() => new();

    /// <param name="username">The name with its region, as in "GB|Name".</param>
    /// <param name="password">The password as the player typed it.</param>
    /// <param name="takesAccountBack">Restores the account if it was deleted.</param>
    public GetTokenRequest Login(string username, string password, bool takesAccountBack = false) => new(username, password, takesAccountBack);

    /// <param name="loginName">The name without its region; the region is the country in <paramref name="culture"/>.</param>
    /// <param name="isGuest">True for a player without a password of his own, who can register later.</param>
    /// <param name="newPassword">The password for the new login.</param>
    /// <param name="culture">Language and country, as in "en-GB".</param>
    /// <param name="captchaToken">Proves that the player is not a bot; empty if this is not checked.</param>
    public CreateLoginAndProfileRequestWithRecaptcha CreateLoginAndProfileWithRecaptcha(
        string loginName, bool isGuest, string newPassword, string culture, string captchaToken) =>
        new(loginName, isGuest, newPassword, culture, captchaToken);

    /// <inheritdoc cref="CreateLoginAndProfileWithRecaptcha"/>
    public CreateLoginAndProfileRequest CreateLoginAndProfile(string loginName, bool isGuest, string newPassword, string culture, string captchaAnswer = "") =>
        new(loginName, isGuest, newPassword, culture, captchaAnswer);

    public UpdateLoginRequest UpdateLogin(string? loginId, string? profileId, string? loginName, bool isGuest, string? currentPassword, string? newPassword) =>
        new(loginId, profileId, loginName, isGuest, currentPassword, newPassword);

    public GetProfilesForLoginRequest GetProfilesForLogin(Login login, int pageSize, int page) =>
        new(login.Id, pageSize, page, LoginBase.GetRegion(login.LoginName));

    public RefreshTokenRequest RefreshToken(string? refreshToken, string? profileId) => new(refreshToken, profileId);

    /// <summary>Renews the player's access token if necessary. Gives false if no request can be sent in his name.</summary>
    public async Task<bool> RenewAuthenticationIfExpired(CancellationToken ct)
    {
        var session = DataModels.Get<UserSession>();

        // When the program quits, the player is signed out while some requests still run. What they send next is cancelled, not reported as an error.
        if (session.Token is null && App.Current is { Lifecycle.IsQuitting: true })
            throw new OperationCanceledException();
        if (session.Token is not { } token)
            return Refuse("Authentication Token was null. No refresh token to use");
        if (!token.IsExpired())
            return true;
        if (session.Profile is not { } profile)
            return Refuse("Cannot find any profileId to refresh the authentication token with");

        var response = await RefreshToken(token.RefreshToken, profile.Id).TrySend(ct);
        HasRefusedPlayer = response?.TokenError is not null;
        return response is { Success: true } || Refuse("Failed to refresh token");
    }

    private static bool Refuse(string reason)
    {
        Report.Error("LoginService.RenewAuthenticationIfExpired - " + reason);
        return false;
    }
}
