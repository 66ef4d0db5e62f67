namespace Zephra.Account;

/// <summary>Opens the form for players who have forgotten their password.</summary>
public sealed class ShowResetPasswordEvent(string? userName) : EventBase
{
    /// <summary>The login's name without its region.</summary>
    public string? UserName { get; } = userName;
}
