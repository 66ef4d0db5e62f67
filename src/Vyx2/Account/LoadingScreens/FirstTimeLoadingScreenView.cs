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

        // If nobody is signed in, the session may still contain the profile of the last player.
        var name = Current.IsSignedIn ? Current.Profile?.Name : null;
        UserNameText.FormatArgs = [string.IsNullOrEmpty(name) ? RegistrationState.Instance.ProfileName ?? "" : name];
    }
}
