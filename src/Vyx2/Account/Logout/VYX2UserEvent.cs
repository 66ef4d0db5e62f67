namespace Vyx2.Account;

/// <summary>The player wants something that concerns his session.</summary>
public sealed class VYX2UserEvent(VYX2UserEventType type) : EventBase
{
    public VYX2UserEventType Type { get; } = type;
}
