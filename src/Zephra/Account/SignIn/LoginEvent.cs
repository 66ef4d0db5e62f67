namespace Zephra.Account;

/// <summary>A step on the player's way in.</summary>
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

    /// <summary>Why the player cannot come in, in the words of the identity service.</summary>
    public string? Data { get; }
}
