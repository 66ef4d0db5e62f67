namespace Vyx2.Account;

/// <summary>The loading screen for a new player while his account is created.</summary>
public sealed class FirstTimeSplashScreenController() : LoadingScreenController<FirstTimeLoadingScreenView>("FirstTimeLoadingScreenTemplate")
{
    private static readonly StaticState<FirstTimeSplashScreenController> Current = new(() => new FirstTimeSplashScreenController());

    public static FirstTimeSplashScreenController Instance => Current.Value;
}
