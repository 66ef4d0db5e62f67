/*
 * Runs a sign-up without the forms, from name suggestion to finished player. GenerateUser first
 * has TryCreateLogin pick a name, dress the avatar, pass the bot check and create the login; a
 * registered player then goes through TryRegister. Without a login the loading screen is hidden
 * and CreationFailed is raised, which lets the caller bring its buttons back. The steps share
 * RegistrationState, which is filled as they run.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Creates a test player with the requests of a real sign-up, and shows each step on the loading screen.</summary>
public sealed class TestUserCreation(string gender, bool withRegistration)
{
    /// <summary>
    /// The year and month also decide the underage check below.
    /// </summary>
    private static readonly DateTime Birthday = new(2000, 12, 31);

    /// <summary>Raised if no login could be created.</summary>
    public event Action? CreationFailed;

    public async Task GenerateUser()
    {
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.SHOW_FIRST_TIME_LOADING_SCREEN));
        Say("Initialize...");
        // The password is chosen once, because a registered player needs the same one for the
        // login and the registration.
        var password = withRegistration ? DeveloperConfig.Instance.TestPassword : GuestPassword.Create();
        string? name = null;
        try
        {
            name = await TryCreateLogin(password);
        }
        finally
        {
            // Stands in a finally block so that the loading screen is also hidden when an
            // exception leaves TryCreateLogin. The exception still reaches the caller; a plain
            // null ends at the check below.
            if (name is null)
                GiveUp();
        }

        if (name is null)
            return;

        // Registers first, because saving the avatar lets the player into the game, which at once asks what he may do.
        var failure = withRegistration ? await TryRegister(name, password) : null;
        EventBus.Instance.Publish(new AvatarCreatorEvent(AvatarCreatorEventType.CREATE_USER_AVATAR));
        LoginScreenPresenter.Close();
        // A failed registration does not undo the login. The avatar is still created, the login
        // screen closes, and only this text gives the reason.
        Say(failure is null ? "User Creation Done..." : $"Failed to register user: '{failure}'");
    }

    private static void Say(string status) => SplashScreenController.Instance.SetStatusText(status);

    /// <summary>
    /// Checks that the suggested name may be used, and shows a popup if not. A missing or failed
    /// answer gets the registration popup, while a name that is forbidden or taken gets the generic
    /// one.
    /// </summary>
    private static async Task<bool> ValidateServerSide(string name, string culture)
    {
        // A player who is already signed in under this name, in upper or lower case, needs no
        // request.
        if (Current.IsSignedIn && name.Equals(Current.Profile?.Name, StringComparison.OrdinalIgnoreCase))
            return true;

        Say("Generate New User Name...");
        var answer = await Services.ProfileService.GetProfileNameAvailability(name, culture).TrySend(CancellationToken.None);
        Say("New User Name Generated...");
        if (answer is not { Success: true })
            RegistrationEventHandler.ShowFailurePopup();
        else if (!answer.IsAllowed || !answer.IsAvailable)
            EventBus.Instance.Publish(new GenericErrorPopupEvent());
        return answer is { Success: true, IsAllowed: true, IsAvailable: true };
    }

    /// <summary>Registers the player. Gives the reason if that fails, otherwise null.</summary>
    private static async Task<string?> TryRegister(string name, string password)
    {
        Say("Register User...");
        var (registration, privacy) = (Controllers.Get<RegistrationController>(), ServiceLocator.GetInstance<IPrivacyController>());
        try
        {
            registration.UpdateUserAge(new AgeModel { Value = "ZEP_YOB_EARLIER", IsLocalizationKey = true });
            RegistrationState.Instance.CurrentYearOfBirth = Birthday;
            // The month is asked only if the year alone says underage, and both must say so for
            // the result to be true.
            RegistrationState.Instance.IsUnderage = await privacy.GetUnderageForYearOfBirth(Birthday.Year, CancellationToken.None)
                && await privacy.GetUnderageForMonthOfBirth(Birthday.Month, CancellationToken.None);
            // The terms are accepted before the registration is sent, and an exception here skips
            // the registration.
            await registration.AcceptTerms(CancellationToken.None);
            await registration.RegisterUser(new RegistrationData { Username = name, Password = password }, CancellationToken.None);
        }
        catch (ServiceException e)
        {
            // Only service errors become a reason for the caller to show; other exceptions pass
            // through.
            return e.Message;
        }

        Say("User Registered...");
        return null;
    }

    /// <summary>Creates a player, signs him in and gives his name. Gives null if that fails.</summary>
    private async Task<string?> TryCreateLogin(string password)
    {
        var culture = CurrentCountryModel.GetOrChooseDefault().Culture;
        // The same culture is used for the suggestion, the check and the login.
        var name = (await Services.ProfileService.GetNameSuggestionRequest(culture).TrySend(CancellationToken.None))?.GetUserNameSuggestion() ?? "";
        if (!await ValidateServerSide(name, culture))
            return null;

        // Set only after the name has passed the check.
        RegistrationState.Instance.ProfileName = name;
        await UpdateAvatarPreview();
        // Turns the callback of the bot check into a task that can be awaited. SetResult throws if
        // it is called a second time, so the callback must come once.
        var botCheck = new TaskCompletionSource<string>();
        Managers.RecaptchaManager.GetTokenForAction("account_create", botCheck.SetResult);
        var token = await botCheck.Task;

        Say("Create Login and Avatar...");
        // A result that is not null is the failure. It is published for the login code, and null
        // tells GenerateUser to give up.
        if (await Controllers.Get<LoginController>().TryCreateLogin(name, isGuest: !withRegistration, password, culture, token) is { } failure)
        {
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.CREATE_LOGIN_FAILED, failure));
            return null;
        }

        Say("Login Created...");
        return name;
    }

    private async Task UpdateAvatarPreview()
    {
        Say("Update Avatar Preview...");
        var stage = CurrentLoginFlowController.Value ?? throw new InvalidOperationException("AvatarCreatorController not found");
        // The stage has to be ready before it is dressed. Both waits are tied to its lifetime, so
        // they are given up when it goes away.
        await App.Loop.Until(() => stage.IsReady, stage.Lifetime);
        await stage.Dress(gender, stage.Lifetime);
    }

    private void GiveUp()
    {
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_FIRST_TIME_LOADING_SCREEN));
        CreationFailed?.Invoke();
    }
}
