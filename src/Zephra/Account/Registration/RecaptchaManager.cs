namespace Zephra.Account;

/// <summary>Proves to the backend that a person signs up.</summary>
public sealed class RecaptchaManager
{
    /// <summary>Gives an empty token: no service checks for bots on this machine.</summary>
    public void GetTokenForAction(string action, Action<string> onTokenReceived) => onTokenReceived("");
}
