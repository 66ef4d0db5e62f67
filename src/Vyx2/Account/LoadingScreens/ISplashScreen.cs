namespace Vyx2.Account;

/// <summary>A screen that covers the game while the player waits. Its texts are keys, or plain messages.</summary>
public interface ISplashScreen
{
    void SetStatusText(string text);

    void SetErrorText(string text);

    void SetPercentages(int percent);

    void ClearPercentage();

    void Show();

    void Hide();

    void Close();
}
