namespace Zephra.Social;

public enum MessengerEventType
{
    OPEN_MESSENGER_WITH_PROFILE = 0,
    OPEN_MESSENGER = 1,
    CLOSE_MESSENGER = 2,
    OPEN_MESSENGER_WITH_PROFILE_ID = 3,
    MESSAGE_RECEIVED = 4,
    MESSAGE_SEND_ATTEMPT = 5,
    MESSAGE_SENT = 6,
    CONVERSATION_STATUS_UPDATED = 7,
}

/// <summary>Opens or closes the messenger, or tells of a message.</summary>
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
