using Zephra.UI;

namespace Zephra.Account;

/// <summary>Suggests that the player registers an e-mail address.</summary>
public sealed class RegisterEmailPopup : UILoadable
{
    public const int DaysBetweenShowingPopup = 30;

    /// <summary>The key of the setting that stores the date on which the player last saw this popup.</summary>
    public static string PlayerPrefsKey_LastDateTheUserSawPopup => "LastDateTheUserSawEmailRegistration_" + DataModels.Get<UserSession>().Profile?.Id;

    protected override void OnAwake()
    {
        base.OnAwake();
        Id = ResourceId = "register_w_email_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        this.OnClick("register-email-later", Close);
        this.OnClick("register-email-ok", () =>
        {
            EventBus.Instance.Publish(new ShowRegisterEmailEvent());
            Close();
        });
    }
}
