namespace Zephra.Account;

/// <summary>Asks for one of the screens on which players sign in.</summary>
public sealed class OpenLoginPresenterEvent(OpenLoginPresenterType type, string? username = null) : EventBase
{
    public OpenLoginPresenterType Type { get; } = type;

    public string? Username { get; } = username;
}
