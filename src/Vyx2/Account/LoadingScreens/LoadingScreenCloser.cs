namespace Vyx2.Account;

/// <summary>Closes all loading screens. It is part of scenes after which nothing more is loaded, such as the error scene.</summary>
public sealed class LoadingScreenCloser : Component
{
    protected override void OnStarted()
    {
        var splash = SplashScreenController.Instance;
        splash.Close();
        splash.HideWithNews();
        splash.HideFirstTime();
    }
}
