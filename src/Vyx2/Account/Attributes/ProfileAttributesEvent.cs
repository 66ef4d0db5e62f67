namespace Vyx2.Account;

public enum ProfileAttributesEventType
{
    LOADED = 0,
}

/// <summary>The player's own attributes have come and count from now on.</summary>
public sealed class ProfileAttributesEvent(ProfileAttributesEventType type) : EventBase
{
    public ProfileAttributesEventType Type { get; } = type;
}
