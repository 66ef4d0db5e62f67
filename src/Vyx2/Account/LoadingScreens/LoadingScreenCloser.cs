namespace Vyx2.Account;

/// <summary>Uncovers a scene at which all loading ends, as that of an error.</summary>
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
