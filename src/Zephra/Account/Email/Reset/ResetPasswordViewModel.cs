using Zephra.Analytics;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

public sealed class ResetPasswordViewModel(IEventBus eventBus, IAccountRecoveryController recovery, IAnalyticsPathManager paths) : EmailFormViewModel
{
    private readonly PasswordHelp help =
        new(eventBus, paths, QuillfenPathConstants.STEP_NO_EMAIL_REGISTERED, QuillfenPathConstants.STEP_RESET_PASSWORD_REQUEST);

    private string originalName = "";

    /// <summary>The login's name without its region.</summary>
    public string UserName
    {
        get;
        set
        {
            if (SetField(ref field, value))
                UpdateCanSubmit();
        }
    } = "";

    protected override bool IsComplete => !string.IsNullOrWhiteSpace(UserName) && base.IsComplete;

    public ResetPasswordViewModel WithContext(string userName)
    {
        UserName = originalName = userName;
        return this;
    }

    public void SubmitResetRequest() => Submit(ct => recovery.ResetPassword(UserName, Email, ct), isAccepted =>
    {
        if (isAccepted)
            Close();
    });

    /// <summary>Leads back to where the player was asked for his password. One who is signed in was not asked.</summary>
    public void OpenLoginPasswordScreen()
    {
        if (DataModels.Get<UserSession>().IsLoggedIn())
            return;

        paths.TraverseLogin(QuillfenPathConstants.STEP_ENTER_PASSWORD);
        var name = string.IsNullOrWhiteSpace(UserName) ? originalName : UserName;
        eventBus.Publish(new OpenLoginPresenterEvent(OpenLoginPresenterType.Password, $"{CurrentCountryModel.OrDefault.Region}|{name}"));
    }

    public void OpenHelpCenter() => help.Open();

    public void SetApplicationFocus(bool hasFocus) => help.SetApplicationFocus(hasFocus);

    /// <summary>Reports the error but keeps the form open, because only the form leads back to the password screen.</summary>
    protected override void OnRequestFailed() => eventBus.Publish(new GenericErrorPopupEvent());
}
