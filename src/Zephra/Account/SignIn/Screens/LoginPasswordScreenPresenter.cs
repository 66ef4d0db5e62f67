/*
 * Asks for the password of a login name that is fixed when the screen is opened, and publishes
 * both as a login event. The constructor stores the name and opens the screen; OnLoaded then fills
 * in the texts and connects the field, the toggle and the buttons. The continue button and
 * submitting the field both end in Continue. The player sees the pretty name, while the sign-in
 * gets the full name with its region.
 */
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks a returning player for his password.</summary>
public sealed class LoginPasswordScreenPresenter : ScreenPresenter
{
    public const string VIEW_ID = "cad0b32d-cb2b-418d-9fb5-58760c4cffae";
    private const string PASSWORD_INPUT_ID = "2e92f671-9bbd-473e-8ad6-b3f26ff21b5d";
    private const string PASSWORD_TOGGLE_ID = "aaf38cca-d90d-437a-af35-6846fcbbecf4";
    private const string CONTINUE_PASSWORD_BUTTON_ID = "bd3aaf57-8b57-48bb-96e7-06750488670e";
    private const string FORGOT_PASSWORD_BUTTON_ID = "6bd7ef67-6521-44d4-95fa-ba2d39ba7d0c";
    private const string BACK_BUTTON_ID = "b4507a0e-7783-4fdb-b4d7-be9b1a4cf5b1";
    private const string PasswordReader = "password-reader";
    private const string USERNAME_ID = "0e0aca94-c833-404f-a1cb-23c96eee4807";

    private readonly string? selectedLoginName;
    private readonly bool isNameTyped;
    private InputFieldUI passwordInput = null!;

    private LoginPasswordScreenPresenter(string? loginName, bool isNameTyped)
    {
        (selectedLoginName, this.isNameTyped) = (loginName, isNameTyped);
        // Comes after the assignment of the fields because OnLoaded reads the name from them.
        OpenScreen(VIEW_ID);
    }

    /// <param name="loginName">The name with its region, as in "GB|Name".</param>
    /// <param name="isNameTyped">Whether the player has just typed it, so that "Back" leads to it again.</param>
    public static LoginPasswordScreenPresenter Open(string? loginName, bool isNameTyped = false) => new(loginName, isNameTyped);

    protected override void OnLoaded(UILoadable screen)
    {
        var prettyName = LoginBase.GetPrettyName(selectedLoginName);
        screen.GetComponentById<TextUI>(USERNAME_ID)?.SetText(prettyName);

        // Without a host the reader's part is left untouched, so it keeps the visibility that the
        // screen's layout gives it.
        if (PlayPlace.Current.Host is { } host)
        {
            screen.Part(PasswordReader).Visible = true;
            screen.Part<TextUI>(PasswordReader).SetLocalizeKey("ZEP_PASSWORD_READER{0}", [host]);
        }

        passwordInput = screen.Part<InputFieldUI>(PASSWORD_INPUT_ID);
        passwordInput.OnSubmit += Continue;
        var toggle = screen.Part<ToggleUI>(PASSWORD_TOGGLE_ID).Toggle;
        toggle.Changed.Add(passwordInput.InputField.SetPasswordContentType);
        // The handler added above runs only when the toggle changes, so the field has to be given
        // the toggle's present state once here.
        passwordInput.InputField.SetPasswordContentType(toggle.IsOn);

        screen.OnClick(CONTINUE_PASSWORD_BUTTON_ID, Continue);
        // Passes on the pretty name, not the full login name that Continue and GoBack use.
        screen.OnClick(FORGOT_PASSWORD_BUTTON_ID, () => CloseAndPublish(new ShowResetPasswordEvent(prettyName)));
        screen.OnClick(BACK_BUTTON_ID, GoBack);

        // When the sign-in of the start was refused, nothing comes before this screen.
        App.Lifecycle.MarkReady();
    }

    /// <summary>Leads to the list if the player was chosen there, otherwise to the field for the name.</summary>
    private void GoBack()
    {
        // The comparison is exact, including case and region. If "GB|Ann" is remembered and was
        // picked from the list, "Back" shows the list; if the player typed it, isNameTyped wins
        // and the name field opens with "GB|Ann" filled in.
        var isListed = DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Exists(known => known.LoginName == selectedLoginName);
        CloseAndPublish(isListed && !isNameTyped
            ? new ScreenEvent(ScreenEventType.SHOW_LOGIN_HISTORY)
            : new ScreenEvent(ScreenEventType.SHOW_LOGIN_USERNAME, new LoginScreenPayload(selectedLoginName)));
    }

    private void Continue()
    {
        // Null or empty text sends nothing: the screen stays open and the field gets the focus
        // again.
        if (passwordInput.GetEnteredText() is not { Length: > 0 } password)
        {
            passwordInput.SetFocus();
            return;
        }

        var typed = new LoginData { LoginName = selectedLoginName, LoginPassword = password };
        CloseAndPublish(new LoginEvent(LoginEventType.LOGIN, new LoginPayload { LoginData = typed }));
    }
}
