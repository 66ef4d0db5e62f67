using Zephra.UI;

namespace Zephra.Social;

public enum RelationshipEventType
{
    REJECT_FRIEND_REQUEST = 0,
    ACCEPT_FRIEND_REQUEST = 1,
    DELETE_OUTBOUND_FRIEND_REQUEST = 2,
    DELETE_INBOUND_FRIEND_REQUEST = 3,
    SEND_FRIEND_REQUEST = 4,
    FRIEND_REQUEST_SENT = 5,
    FRIEND_REQUEST_SEND_FAILURE = 6,
    FRIEND_REQUEST_RECEIVED = 7,
    REMOVE_FRIEND = 8,
    FRIEND_REQUEST_ACCEPTED = 9,
    FRIEND_REQUEST_REJECTED = 10,
    FRIEND_REQUEST_DELETED = 11,
    FRIEND_REMOVED = 12,
    REFRESH_ALL_RELATIONSHIPS = 13,
    CLEAR_ALL_RELATIONSHIPS = 14,
}

/// <summary>Asks to change what the player and another are to each other, or tells that it has changed.</summary>
public sealed class RelationshipEvent : EventBase
{
    public RelationshipEvent(RelationshipEventType type) => Type = type;

    public RelationshipEvent(RelationshipEventType type, string? friendProfileId)
        : this(type) => FriendProfileId = friendProfileId;

    public RelationshipEvent(RelationshipEventType type, ErrorMessage errorMessage)
        : this(type) => ErrorMessage = errorMessage;

    public RelationshipEventType Type { get; }

    public string? FriendProfileId { get; }

    public ErrorMessage? ErrorMessage { get; }
}
