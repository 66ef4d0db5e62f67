namespace Vyx2.Account;

/// <summary>Controls the three loading screens: the plain one, the one with news, and the one that welcomes new players.</summary>
public interface ISplashScreenController
{
    Task Show(CancellationToken token);

    void Hide();

    /// <summary>Hides the plain loading screen and also destroys it, since it may not be needed again.</summary>
    void Close();

    void ShowWithNews();

    void HideWithNews();

    void ClearNewsData();

    void ShowFirstTime();

    void HideFirstTime();
}
