namespace Vyx2.Account;

/// <summary>The player's own attributes have come and count from now on.</summary>
public sealed class ProfileAttributesEvent(ProfileAttributesEventType type) : EventBase
{
    public ProfileAttributesEventType Type { get; } = type;
}
