namespace Vyx2.Account;

/// <summary>Covers the screen while the player has to wait: plainly, with news, or with a welcome for a new player.</summary>
public interface ISplashScreenController
{
    Task Show(CancellationToken token);

    void Hide();

    /// <summary>Also lets go of the plain screen, which the game may not need again.</summary>
    void Close();

    void ShowWithNews();

    void HideWithNews();

    void ClearNewsData();

    void ShowFirstTime();

    void HideFirstTime();
}
