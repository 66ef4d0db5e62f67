namespace Vyx2.Account;

/// <summary>The loading screen of a player whose account is being made.</summary>
public sealed class FirstTimeSplashScreenController() : LoadingScreenController<FirstTimeLoadingScreenView>("FirstTimeLoadingScreenTemplate")
{
    private static readonly StaticState<FirstTimeSplashScreenController> Current = new(() => new FirstTimeSplashScreenController());

    public static FirstTimeSplashScreenController Instance => Current.Value;
}
