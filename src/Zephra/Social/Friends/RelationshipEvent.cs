using Zephra.UI;

namespace Zephra.Social;

/// <summary>Requests or reports a change in the relationship between the player and another one.</summary>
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
