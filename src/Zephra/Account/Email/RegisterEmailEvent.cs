namespace Zephra.Account;

/// <summary>Asks the player for an e-mail address, which he needs if he forgets his password.</summary>
public sealed class RegisterEmailEvent(RegisterEmailEvent.EventType type) : EventBase
{
    public enum EventType
    {
        OPEN_EMAIL_REGISTRATION = 0,
    }

    public EventType Type { get; set; } = type;
}
