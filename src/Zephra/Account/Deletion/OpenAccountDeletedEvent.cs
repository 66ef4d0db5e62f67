namespace Zephra.Account;

/// <summary>Somebody has tried to sign in with an account that was deleted.</summary>
public sealed class OpenAccountDeletedEvent(LoginData? typed = null) : EventBase
{
    /// <summary>What takes the account back.</summary>
    public LoginData? Typed { get; } = typed;
}
