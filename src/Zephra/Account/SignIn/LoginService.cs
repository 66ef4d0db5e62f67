using Zephra.Net;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>The client of the identity service.</summary>
public sealed class LoginService : ServiceBase
{
    /// <summary>Without addresses until <see cref="Initialize"/> has been answered.</summary>
    public OpenIDConfig OpenIdConfig { get; set; } = new();

    /// <summary>The last renewal was refused. Without an answer, such as while the line is down, nobody is.</summary>
    public bool HasRefusedPlayer { get; private set; }

    public InitializeLoginServiceRequest Initialize() => new();

    /// <param name="username">With its region.</param>
    /// <param name="password">As the player typed it.</param>
    /// <param name="takesAccountBack">Opens an account again that was deleted.</param>
    public GetTokenRequest Login(string username, string password, bool takesAccountBack = false) => new(username, password, takesAccountBack);

    /// <param name="loginName">Without a region, which the culture's country becomes.</param>
    /// <param name="isGuest">Whether the player may register later.</param>
    /// <param name="newPassword">For the new login.</param>
    /// <param name="culture">Language and country, as in "en-GB".</param>
    /// <param name="captchaToken">Empty where nobody checks for bots.</param>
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

    /// <summary>Whether requests may go out in the player's name.</summary>
    public async Task<bool> RenewAuthenticationIfExpired(CancellationToken ct)
    {
        var session = DataModels.Get<UserSession>();

        // The end of the program signs the player out and then lets the answers run that were on their way; what they ask next has only come too late.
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
