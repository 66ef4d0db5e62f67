namespace Vyx2.Account;

/// <summary>The player asks for something that concerns his session, such as a logout.</summary>
public sealed class VYX2UserEvent(VYX2UserEventType type) : EventBase
{
    public VYX2UserEventType Type { get; } = type;
}
