namespace Zephra.Account;

/// <summary>The name and password that a player registers with. Keep this a class: a record's text form would print the password in logs.</summary>
public sealed class RegistrationData
{
    public string? Username { get; init; }

    public string? Password { get; init; }
}
