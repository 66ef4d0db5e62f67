namespace Zephra.Account;

/// <summary>Published when somebody tries to sign in to a deleted account that can still be restored.</summary>
public sealed class OpenAccountDeletedEvent(LoginData? typed = null) : EventBase
{
    /// <summary>The name and password that were typed; they are needed to restore the account. Null if the program used a password that it remembers.</summary>
    public LoginData? Typed { get; } = typed;
}
