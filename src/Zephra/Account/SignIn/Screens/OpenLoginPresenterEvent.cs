namespace Zephra.Account;

public enum OpenLoginPresenterType
{
    Password = 0,
    Username = 1,
    Login = 2,

    /// <summary>The logins that this machine remembers.</summary>
    History = 3,
}

/// <summary>Asks for one of the screens on which players sign in.</summary>
public sealed class OpenLoginPresenterEvent(OpenLoginPresenterType type, string? username = null) : EventBase
{
    public OpenLoginPresenterType Type { get; } = type;

    public string? Username { get; } = username;
}
