using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks the player for an address.</summary>
public sealed class RegisterEmailPopup : UILoadable
{
    /// <summary>Where it is kept when the player has seen the popup last.</summary>
    public static string LastSeenKey => "LastDateTheUserSawEmailRegistration_" + DataModels.Get<UserSession>().Profile?.Id;

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "register_w_email_popup";
    }
}
