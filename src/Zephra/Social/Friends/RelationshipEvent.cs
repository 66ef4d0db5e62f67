using Zephra.UI;

namespace Zephra.Social;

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
