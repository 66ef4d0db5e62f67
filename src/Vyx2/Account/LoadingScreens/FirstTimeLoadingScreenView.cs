using Zephra.Account;
using Zephra.Assets;

namespace Vyx2.Account;

/// <summary>Greets a new player by his name.</summary>
public sealed class FirstTimeLoadingScreenView : SplashScreenTemplateView
{
    [Authored]
    private TemplateLocalize UserNameText { get; set; } = null!;

    protected override void OnStarted()
    {
        base.OnStarted();

        // Without a sign-in the session may still hold the profile of the player before.
        var name = Current.IsSignedIn ? Current.Profile?.Name : null;
        UserNameText.FormatArgs = [string.IsNullOrEmpty(name) ? RegistrationState.Instance.ProfileName ?? "" : name];
    }
}
