using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks the player for an address.</summary>
public sealed class RegisterEmailPopup : UILoadable
{
    public const int DaysBetweenShowingPopup = 30;

    /// <summary>Where it is kept when the player has seen the popup last.</summary>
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
