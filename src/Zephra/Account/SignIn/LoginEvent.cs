namespace Zephra.Account;

/// <summary>A step of the sign-in.</summary>
public sealed class LoginEvent : EventBase
{
    public LoginEvent(LoginEventType type, LoginPayload? payload = null) => (Type, Payload) = (type, payload);

    public LoginEvent(LoginEventType type, string? data, LoginPayload? payload = null)
    {
        Type = type;
        Data = data;
        Payload = payload;
    }

    public LoginEventType Type { get; }

    public LoginPayload? Payload { get; }

    /// <summary>The identity service's reason why the player cannot sign in.</summary>
    public string? Data { get; }
}
