namespace Zephra.Account;

/// <summary>The player has forgotten his password.</summary>
public sealed class ShowResetPasswordEvent(string? userName) : EventBase
{
    /// <summary>Without its region.</summary>
    public string? UserName { get; } = userName;
}
