namespace Zephra.Account;

/// <summary>Opens one of the sign-in screens.</summary>
public sealed class OpenLoginPresenterEvent(OpenLoginPresenterType type, string? username = null) : EventBase
{
    public OpenLoginPresenterType Type { get; } = type;

    public string? Username { get; } = username;

    /// <inheritdoc cref="LoginScreenPayload.IsTyped"/>
    public bool IsNameTyped { get; init; }
}
