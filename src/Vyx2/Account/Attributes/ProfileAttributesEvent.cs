namespace Vyx2.Account;

/// <summary>The player's own attributes have been loaded.</summary>
public sealed class ProfileAttributesEvent(ProfileAttributesEventType type) : EventBase
{
    public ProfileAttributesEventType Type { get; } = type;
}
