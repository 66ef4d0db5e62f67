namespace Zephra.Account;

/// <summary>How the player will sign in. It has no text form, so that it ends up in no log.</summary>
public sealed class RegistrationData
{
    public string? Username { get; init; }

    public string? Password { get; init; }
}
