namespace Zephra.Account;

/// <summary>Leads a player who has asked for a new password back to the screen that takes it.</summary>
public sealed class OpenLoginPresenterFromResetPasswordEvent(string loginName) : EventBase
{
    /// <summary>With its region.</summary>
    public string LoginName { get; } = loginName;
}
