namespace Zephra.Account;

/// <summary>Gets proofs that a person is at the machine. Only a platform with a web view registers one.</summary>
public interface IRecaptchaTokenHandler
{
    /// <summary>Ends when requests can be served.</summary>
    Task Initialize();

    /// <summary>The token comes back over the <see cref="ExternalBridge"/>, as <see cref="RecaptchaJsonData"/>.</summary>
    void RequestTokenForAction(string action);
}
