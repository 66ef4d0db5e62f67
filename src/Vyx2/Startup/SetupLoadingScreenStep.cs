using Vyx2.Account;
using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>Shows the loading screen, which stays until the player's first scene is ready.</summary>
public sealed class SetupLoadingScreenStep() : BootstrapStepBase(nameof(SetupLoadingScreenStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        SplashScreenController.Instance.LoadAhead();
        SplashScreenWithNewsController.Instance.LoadAhead();
        FirstTimeSplashScreenController.Instance.LoadAhead();
        return SplashScreenController.Instance.Show(token);
    }
}
