using Zephra.Assets;
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>Signs players in: with a password, a remembered token or as new guests. Publishes the outcome as a <see cref="LoginEvent"/>.</summary>
public sealed class LoginController : BaseController
{
    private const int MostProfilesOfLogin = 100;
    private const string LoginDenied = "login_denied";

    /// <summary>
    /// The last request to create a player, if nobody has signed in since. He exists, or may exist if there was no answer, so a new
    /// attempt with the same name goes on with this request.
    /// </summary>
    private CreateLoginAndProfileRequestWithRecaptcha? begun;

    private static UserSession Session => DataModels.Get<UserSession>();

    private static LoginHistoryDataModel History => DataModels.Get<LoginHistoryDataModel>();

    public async Task<Profile[]?> GetProfilesForLogin(Login login, CancellationToken ct = default)
    {
        var listing = await Services.LoginService.GetProfilesForLogin(login, MostProfilesOfLogin, page: 1).TrySend(ct);
        if (listing?.Value is null)
            Report.Error("No profiles found for login.");
        return listing?.Value;
    }

    /// <summary>Puts the login's first profile into the session; gives null if the login has none.</summary>
    public async Task<Profile?> SetLoginProfile(UserSession session, CancellationToken ct = default)
    {
        if (session.Login is not { } login || await GetProfilesForLogin(login, ct) is not [var profile, ..])
            return null;

        session.SetProfile(profile);
        session.Save();
        return profile;
    }

    public async Task<bool> LoginWithUsernameAndPassword(string loginName, string password, bool takesAccountBack = false, CancellationToken ct = default)
    {
        GetTokenResponse? response = null;
        await Attempt(async () => response = await TryPassword(loginName, password, isTyped: true, takesAccountBack, ct));
        return response is { TokenInfo: not null };
    }

    /// <summary>Signs in the last player of this machine, with his tokens or, if they are not accepted, with his password.</summary>
    public void AttemptAutoLogin(UserSession session) => Attempt(async () =>
    {
        if (await LoginWithTokenAsync(session))
        {
            Publish(LoginEventType.LOGIN_TOKEN_RECEIVED, session);
        }
        else if (session.HasValidLogin())
        {
            await UpdateCountryModel(session.Login!.LoginName);
            await TryPassword(session.Login.LoginName!, session.Login.Password!);
        }
        else
        {
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN_FAILED));
        }
    }).Detach("The player could not be signed in by himself");

    /// <summary>
    /// Signs in with a remembered login. Only a password or token that the service refuses is forgotten. A guest keeps his password while he is
    /// locked out, and after any other refusal unless <see cref="GuestKeys"/> can replace it, because it is stored nowhere else.
    /// </summary>
    public void AttemptToLoginFromHistory(LoginHistoryData entry) => Attempt(async () =>
    {
        if (!string.IsNullOrEmpty(entry.RefreshToken) && await LoginWithRememberedToken(entry))
            return;

        if (string.IsNullOrEmpty(entry.Password) && !string.IsNullOrEmpty(entry.LoginName))
            entry.Password = await GuestKeys.TryReplace(entry.LoginName);
        if (string.IsNullOrEmpty(entry.Password) && entry.IsGuest)
            EventBus.Instance.Publish(new GuestLockedOutEvent(LoginBase.GetPrettyName(entry.LoginName) ?? ""));
        else if (string.IsNullOrEmpty(entry.LoginName) || string.IsNullOrEmpty(entry.Password))
            AskForPassword(entry.LoginName);
        else if (await TryPassword(entry.LoginName, entry.Password) is { ErrorMessage: { } refusal }
            && !(entry.IsGuest && (refusal.Error == LoginDenied || GuestKeys.Replace is null)))
            entry.Password = "";
    }).Detach("The player could not be signed in as before");

    public async Task<RefreshTokenResponse?> RefreshToken(string? token, string? profileId, CancellationToken ct = default)
    {
        var response = await Services.LoginService.RefreshToken(token, profileId).TrySend(ct);
        if (response is not { Success: true })
            Log.Info("Failed to refresh token");
        return response;
    }

    /// <summary>Creates a new guest and signs him in.</summary>
    public void CreateLogin(CreateLoginPayload payload)
    {
        PublishProgress(1);
        Managers.RecaptchaManager.GetTokenForAction("account_create", token =>
        {
            var creation = CreateGuest(payload, token);
            App.Lifecycle.FinishBeforeQuit(creation);
            creation.Detach("The new guest could not be signed in");
        });
    }

    /// <summary>Whether the player's own request has created a player with this name, or may have. The name is then not taken by others.</summary>
    public bool MayHaveMade(string name, string culture) => begun?.Login.LoginName == LoginBase.JoinRegionAndName(culture, name);

    /// <summary>Creates a login with its profile and signs in. Gives null after a success, otherwise the reason for the failure.</summary>
    public async Task<string?> TryCreateLogin(string name, bool isGuest, string password, string culture, string recaptchaToken)
    {
        var creation = MayHaveMade(name, culture) ? begun! : Services.LoginService.CreateLoginAndProfileWithRecaptcha(name, isGuest, password, culture, recaptchaToken);
        var wanted = creation.Login;
        var (loginName, chosenPassword) = (LoginBase.JoinRegionAndName(culture, name), wanted.Password!);
        var session = Session;
        var earlier = session.Login;

        // Only this machine knows a guest's password, so it is saved before the request: if the program ends now, the next start can sign in.
        session.Login = wanted;
        session.Save();
        var entry = creation.HasToBeLookedFor ? await SignIn() : null;
        if (entry?.TokenInfo is null && creation is not { Completed: true, Failed: false })
        {
            await creation.TrySend(CancellationToken.None);
            entry = creation.HasToBeLookedFor ? await SignIn() : null;
        }

        begun = creation.MayHaveArrived || !creation.Failed ? creation : null;
        if (entry?.TokenInfo is not null)
        {
            await SetLoginProfile(session);
        }
        else if (creation.Failed)
        {
            session.Login = earlier ?? begun?.Login;
            session.Save();
            return creation.GetResponseErrorMessage();
        }

        entry ??= await SignIn();
        if (entry?.TokenInfo is null)
        {
            var reason = entry?.ErrorMessage?.ErrorDescription ?? "";
            Report.Error("A new guest could not sign in: " + reason);
            return reason;
        }

        PublishProgress(5);
        var renewal = await RefreshToken(session.Token!.RefreshToken, session.Profile?.Id);
        if (renewal is not { Success: true })
            return renewal?.TokenError?.Error ?? "";

        Remember(session);
        Managers.ExternalAdsManager.AnalyticsGuestUserRegistration();
        return null;

        Task<GetTokenResponse?> SignIn() => Services.LoginService.Login(loginName, chosenPassword).TrySend(CancellationToken.None);
    }

    /// <summary>Asks for the password, or first for the name if that is unknown.</summary>
    private static void AskForPassword(string? loginName) => EventBus.Instance.Publish(new ScreenEvent(
        string.IsNullOrEmpty(loginName) ? ScreenEventType.SHOW_LOGIN_USERNAME : ScreenEventType.SHOW_LOGIN_PASSWORD, new LoginScreenPayload(loginName)));

    private static void Publish(LoginEventType type, UserSession session) =>
        EventBus.Instance.Publish(new LoginEvent(type, new LoginPayload { SessionData = session }));

    private static void PublishProgress(int percent) => EventBus.Instance.Publish(new UI.GameProgressEvent(percent));

    /// <summary>Runs a sign-in and reports an exception as a failure; otherwise the player would wait behind the loading screen forever.</summary>
    private static async Task Attempt(Func<Task> signIn)
    {
        await LoadingScreen();
        try
        {
            await signIn();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN_FAILED));
            throw;
        }
    }

    /// <summary>Waits until the loading screen has opened. If the sign-in failed before that, the loading screen would never close.</summary>
    private static Task LoadingScreen() => App.Loop.NextFrame();

    /// <summary>
    /// Remembers the player who has signed in. A creation that has begun is given up, because the session may have written his name and password into
    /// its login. The name that was chosen for it is forgotten too; otherwise he would later be registered under it.
    /// </summary>
    private void Remember(UserSession session)
    {
        begun = null;
        RegistrationState.Instance.ProfileName = null;
        History.AddOrUpdateLogin(session.Login!, session.Token?.RefreshToken);
    }

    /// <summary>Signs in with a password. If the player has typed it himself, he can take back an account that was deleted.</summary>
    private async Task<GetTokenResponse?> TryPassword(
        string loginName, string password, bool isTyped = false, bool takesAccountBack = false, CancellationToken ct = default)
    {
        var response = await Services.LoginService.Login(loginName, password, takesAccountBack).TrySend(ct);
        var login = new LoginData { LoginName = loginName, LoginPassword = password, IsRemembered = !isTyped };
        if (response?.TokenInfo is not null)
        {
            Remember(Session);
            Session.HasTypedPassword = isTyped;
            Publish(LoginEventType.LOGIN_TOKEN_RECEIVED, Session);
        }
        else if (response?.ErrorMessage?.Error == LoginDenied)
        {
            var owner = new LoginPayload { LoginData = isTyped ? login : null };
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN_DEACTIVATED, response.ErrorMessage.ErrorDescription, owner));
        }
        else
        {
            var result = new LoginResult { Error = response?.ErrorMessage?.ErrorDescription ?? "", MinutesToWait = response?.MinutesToWait ?? 0 };
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN_FAILED, new LoginPayload { LoginData = login, LoginResult = result }));
        }

        return response;
    }

    private async Task<bool> LoginWithTokenAsync(UserSession session)
    {
        if (!session.HasValidTokens())
            return false;

        var signedOut = session.CancellationToken;
        var claims = session.Token!.ReadClaims();
        await UpdateCountryModel(claims.GetString("name"));
        signedOut.ThrowIfCancellationRequested(); // As when the player closes the game while it begins.
        if (await RefreshToken(session.Token.RefreshToken, claims.GetString("profileId")) is not { Success: true })
        {
            session.Token = null;
            return false;
        }

        await SetLoginProfile(session);
        Remember(session);
        return true;
    }

    /// <summary>Sets the country that the player's login name begins with.</summary>
    private static Task UpdateCountryModel(string? loginName) =>
        CurrentCountryModel.Enter(CountryModel.GetCountryModelFromCultureOrRegion(LoginBase.GetRegion(loginName)));

    private async Task<bool> LoginWithRememberedToken(LoginHistoryData entry)
    {
        // The remembered token already belongs to a profile, so none is named.
        var response = await RefreshToken(entry.RefreshToken, profileId: "");
        if (response is not { Success: true })
        {
            Report.Error("The remembered sign-in is no longer valid");
            if (response?.TokenError is not null)
                entry.RefreshToken = null;
            return false;
        }

        var session = Session;
        session.Login!.Password = entry.Password;
        Remember(session);
        Publish(LoginEventType.LOGIN_TOKEN_RECEIVED, session);
        return true;
    }

    private async Task CreateGuest(CreateLoginPayload payload, string recaptchaToken)
    {
        await LoadingScreen();
        PublishProgress(3);
        string? failure;
        try
        {
            var culture = string.IsNullOrEmpty(payload.Culture) ? GameConfig.Instance.DefaultCulture : payload.Culture;
            failure = await TryCreateLogin(payload.Username ?? "", isGuest: true, GuestPassword.Create(), culture, recaptchaToken);
            if (failure is null)
                Publish(Session.Profile?.IsGuest() == true ? LoginEventType.GUEST_LOGIN_CREATED : LoginEventType.LOGIN_SUCCESSFUL, Session);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.CREATE_LOGIN_FAILED, e.Message));
            throw;
        }

        if (failure is not null)
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.CREATE_LOGIN_FAILED, failure));
    }
}
