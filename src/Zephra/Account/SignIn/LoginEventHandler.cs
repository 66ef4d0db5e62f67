using Newtonsoft.Json;
using Zephra.Analytics;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Guides the player through the sign-in. The game implements what happens after the last step.</summary>
public abstract class LoginEventHandler : IEventHandler<LoginEvent>
{
    private const string LockedProfile = "login_locked";
    private const string WrongCredentials = "invalid_username_or_password";
    private const string UnknownGuestText = "ZEP_LOGIN_FAILED_UNKNOWN_GUEST";
    private const string TooManyAccounts = "tooManyAccounts";

    /// <summary>Somebody else has taken the name after it was checked.</summary>
    private const string NameTaken = "nameTaken";

    private const string GenericText = "ZEP_GENERIC_LOGIN_ERROR";

    /// <summary>With a backend of this computer, the avatars of others are unknown too, though their names and passwords are right.</summary>
    private static string WrongCredentialsText => LocalMail.IsOffered ? "ZEP_LOGIN_FAILED_HERE" : "ZEP_LOGIN_FAILED_WRONG_CREDENTIALS";

    protected static LoginController LoginController => Controllers.Get<LoginController>();

    public void Execute(LoginEvent e)
    {
        switch (e.Type)
        {
            case LoginEventType.CREATE_LOGIN:
                HandleCreateLogin(e);
                break;
            case LoginEventType.AUTO_LOGIN:
                HandleAutoLogin(e);
                break;
            case LoginEventType.CREATE_LOGIN_FAILED:
                HandleCreateLoginFailed(e);
                break;
            case LoginEventType.LOGIN_WITH_HISTORY_DATA:
                HandleLoginWithHistoryData(e);
                break;
            case LoginEventType.LOGIN_SUCCESSFUL:
                HandleLoginSuccessful(e);
                break;
            case LoginEventType.LOGIN:
                HandleLogin(e);
                break;
            case LoginEventType.LOGIN_FAILED:
                HandleLoginFailed(e);
                break;
            case LoginEventType.LOGIN_TOKEN_RECEIVED:
                HandleTokenReceived(e);
                break;
            case LoginEventType.GUEST_LOGIN_CREATED:
                HandleGuestLoginCreated(e);
                break;
            case LoginEventType.LOGIN_DEACTIVATED:
                HandleLoginDeactivated(e);
                break;
        }
    }

    protected abstract void HandleLoginSuccessful(LoginEvent e);

    protected virtual void HandleCreateLogin(LoginEvent e) => LoginController.CreateLogin(e.Payload!.CreateLoginPayload!);

    protected virtual void HandleAutoLogin(LoginEvent e) => LoginController.AttemptAutoLogin(e.Payload!.SessionData!);

    protected virtual void HandleLogin(LoginEvent e)
    {
        var typed = e.Payload!.LoginData!;
        LoginController.LoginWithUsernameAndPassword(typed.LoginName ?? "", typed.LoginPassword ?? "", typed.TakesAccountBack).Detach("The player could not be signed in");
    }

    protected virtual void HandleGuestLoginCreated(LoginEvent e) =>
        Traverse(QuillfenPathConstants.PATH_AVATAR_CREATION, QuillfenPathConstants.STEP_AVATAR_CREATION_DONE);

    /// <summary>
    /// Forgets the stored login only if the service refused it. Even then a guest stays in the login history, because his password is stored
    /// nowhere else and the backend may only have been started with other data.
    /// </summary>
    protected virtual void HandleLoginFailed(LoginEvent e)
    {
        var result = e.Payload?.LoginResult;
        if (result?.Error == LockedProfile && ReadSanction(result) is { } sanction)
        {
            EventBus.Instance.Publish(new ShowSanctionPopupEvent(sanction));
            return;
        }

        var session = DataModels.Get<UserSession>();
        var isRefused = !string.IsNullOrEmpty(result?.Error);
        var hasLogin = session.Login is not null;
        var isPasswordWrong = IsPasswordWrong(e.Payload, session.Login);
        var keptGuest = isRefused ? FindGuestToKeep(e.Payload?.LoginData, session.Login) : null;
        keptGuest?.WasRefused = true;
        if (isRefused && session.Login is { } refused && IsLastLogin(e.Payload?.LoginData, refused))
        {
            if (refused.IsGuest && GuestKeys.Replace is not null)
                DataModels.Get<LoginHistoryDataModel>().RemoveLogin(refused);
            session.Reset();
        }
        else
        {
            session.ClearIsLoggedIn();
        }

        // If the service did not answer, show the remembered logins: a click tries again. A guest could not type his password.
        var isRemembered = (!isRefused || keptGuest is not null) && DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Count > 0;
        var isTyped = e.Payload?.LoginData is { IsRemembered: false };
        var screen = hasLogin && !isTyped ? ScreenEventType.SHOW_LOGIN_SCREEN : ScreenEventType.SHOW_LOGIN_USERNAME;
        if (isRemembered)
            screen = ScreenEventType.SHOW_LOGIN_HISTORY;
        else if (isPasswordWrong)
            screen = ScreenEventType.SHOW_LOGIN_PASSWORD;
        EventBus.Instance.Publish(new ScreenEvent(screen, new LoginScreenPayload(e.Payload?.LoginData?.LoginName)));

        // He has made no mistake: since this machine has remembered his password, he has chosen another one.
        if (isPasswordWrong && !isTyped)
            return;

        if (result?.MinutesToWait > 0)
            TooManyTriesPopup.Open(result.MinutesToWait);
        else if (isPasswordWrong)
            ShowErrorPopup("ZEP_LOGIN_FAILED_PASSWORD");
        else if (WrongCredentials.Equals(result?.Error, StringComparison.OrdinalIgnoreCase))
            ShowErrorPopup(keptGuest is null ? WrongCredentialsText : UnknownGuestText);
        else
            ShowErrorPopup(GenericText);
    }

    protected virtual void HandleLoginDeactivated(LoginEvent e)
    {
        EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_SCREEN));
        switch (e.Data)
        {
            case "MarkedForPermanentDeletion" or "Deactivated":
                ShowErrorPopup(WrongCredentialsText);
                break;
            case "PermanentlyBanned":
                EventBus.Instance.Publish(new ShowDefaultLockedPopupEvent());
                break;
            case "DeactivatedWithGracePeriod":
                EventBus.Instance.Publish(new OpenAccountDeletedEvent(e.Payload?.LoginData));
                break;
        }
    }

    /// <summary>Keeps the login: the new guest may exist already, and his password is stored nowhere else.</summary>
    protected virtual void HandleCreateLoginFailed(LoginEvent e)
    {
        Report.Error("[HandleCreateLoginFailed] Error Message: " + e.Data);
        Traverse(QuillfenPathConstants.PATH_AVATAR_CREATION, QuillfenPathConstants.STEP_GUEST_NAME_FAILED);
        DataModels.Get<UserSession>().ClearIsLoggedIn();
        EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.SHOW_CREATE_USERNAME));
        ShowErrorPopup(e.Data switch
        {
            TooManyAccounts => "ZEP_TOO_MANY_NEW_AVATARS",
            NameTaken => "ZEP_REGISTRATION_USERNAME_IN_USE",
            _ => GenericText,
        });
    }

    protected virtual void HandleLoginWithHistoryData(LoginEvent e) =>
        LoginFromHistory(e.Payload!.HistoryData!).Detach("The player could not be signed in as before");

    /// <summary>Chooses one of the login's profiles.</summary>
    protected virtual void HandleTokenReceived(LoginEvent e) => ChooseProfile(e.Payload!).Detach("The player's profile could not be chosen");

    /// <summary>
    /// Whether the refused login is the stored one; only then is it forgotten, not after a typing error. Without typed data the stored
    /// login was used.
    /// </summary>
    private static bool IsLastLogin(LoginData? typed, Login last) =>
        typed is null || (typed.LoginName == last.LoginName && typed.LoginPassword == last.Password);

    /// <summary>Whether this machine knows the player as a registered one, so that his name and flag are right.</summary>
    private static bool IsPasswordWrong(LoginPayload? payload, Login? last)
    {
        if (payload is not { LoginData.LoginName: { } name, LoginResult.Error: var error } || !WrongCredentials.Equals(error, StringComparison.OrdinalIgnoreCase))
            return false;

        return last is not null && last.LoginName == name
            ? !last.IsGuest
            : DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Exists(entry => entry.LoginName == name && !entry.IsGuest);
    }

    /// <summary>Finds the guest whose remembered password was refused. The backend inside the program would have given him a new one.</summary>
    private static LoginHistoryData? FindGuestToKeep(LoginData? typed, Login? last)
    {
        var (name, password) = typed is null ? (last?.LoginName, last?.Password) : (typed.LoginName, typed.LoginPassword);
        return GuestKeys.Replace is null
            ? DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Find(entry => entry.IsGuest && entry.LoginName == name && entry.Password == password)
            : null;
    }

    private static async Task ChooseProfile(LoginPayload payload)
    {
        var session = payload.SessionData!;
        RefreshTokenResponse? response;
        try
        {
            if (await LoginController.SetLoginProfile(session) is not { } profile)
            {
                EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN_FAILED, payload));
                return;
            }

            response = await LoginController.RefreshToken(session.Token?.RefreshToken, profile.Id);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN_FAILED, payload));
            throw;
        }

        if (response is { Success: true })
        {
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN_SUCCESSFUL, payload));
            return;
        }

        var result = new LoginResult { Error = response?.TokenError?.Error ?? "", TokenResponse = response };
        EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN_FAILED, new LoginPayload { SessionData = session, LoginResult = result }));
    }

    private static async Task LoginFromHistory(LoginHistoryData entry)
    {
        Managers.AnalyticsPathManager.StartPath(
            QuillfenPathConstants.PATH_LOGIN, QuillfenPathConstants.STEP_LOGIN_HISTORY, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);
        EventBus.Instance.Publish(new UIEvent(UIEventType.CLOSE, LoginHistoryScreenPresenter.VIEW_ID));

        var template = TheProfileTemplate.ProfileTemplate;
        (template.Password, template.LoginName) = (entry.Password, entry.LoginName);
        template.CountryModel = CountryModel.GetCountryModelFromCultureOrRegion(LoginBase.GetRegion(entry.LoginName));
        try
        {
            await CurrentCountryModel.Enter(template.CountryModel);
        }
        catch (Exception)
        {
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN_FAILED));
            throw;
        }

        LoginController.AttemptToLoginFromHistory(entry);
    }

    private static SanctionPopupData? ReadSanction(LoginResult result)
    {
        try
        {
            return JsonConvert.DeserializeObject<SanctionPopupData>(result.TokenResponse?.RawHttpResponse?.ErrorMessage ?? "");
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static void Traverse(string path, string step) =>
        Managers.AnalyticsPathManager.TraversePath(path, step, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);

    /// <summary>Shows an error that stays above the next screen, even if that screen opens later.</summary>
    private static void ShowErrorPopup(string bodyKey) => GenericPopupHelper.ShowPopup(
        "ZEP_ERROR_TITLE", bodyKey, "OK", closeClickOutside: false, PersistentState.PERSISTANT, nameof(UIConfig.FixedLayers.Critical));
}
