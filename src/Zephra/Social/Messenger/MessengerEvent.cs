/*
 * Carries one messenger action over the event bus. The type says what is meant, and a constructor
 * fills at most one of the three payloads, so the others stay null and a handler must check the
 * one it needs.
 */
namespace Zephra.Social;

/// <summary>Opens or closes the messenger, or reports a message.</summary>
public sealed class MessengerEvent : EventBase
{
    public MessengerEvent(MessengerEventType type) => Type = type;

    public MessengerEvent(MessengerEventType type, Profile? targetProfile)
        : this(type) => TargetProfile = targetProfile;

    public MessengerEvent(MessengerEventType type, string? targetProfileId)
        : this(type) => TargetProfileId = targetProfileId;

    public MessengerEvent(MessengerEventType type, MessengerMessage? message)
        : this(type) => Message = message;

    public MessengerEventType Type { get; }

    public Profile? TargetProfile { get; }

    public string? TargetProfileId { get; }

    public MessengerMessage? Message { get; }
}
