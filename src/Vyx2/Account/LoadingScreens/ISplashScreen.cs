namespace Vyx2.Account;

/// <summary>A screen that covers the game while it loads. Texts can be text keys or plain messages.</summary>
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
