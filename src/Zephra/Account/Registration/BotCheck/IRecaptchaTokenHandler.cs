namespace Zephra.Account;

/// <summary>Fetches tokens that prove that the player is not a bot. Registered only on platforms with a web view.</summary>
public interface IRecaptchaTokenHandler
{
    /// <summary>The task ends when tokens can be requested.</summary>
    Task Initialize();

    /// <summary>Requests a token. It arrives through the <see cref="ExternalBridge"/> as <see cref="RecaptchaJsonData"/>.</summary>
    void RequestTokenForAction(string action);
}
