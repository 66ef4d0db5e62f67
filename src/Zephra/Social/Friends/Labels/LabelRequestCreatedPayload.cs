using Zephra.Net;

namespace Zephra.Social;

/// <summary>Sent when a friend requests a label, such as "best friend".</summary>
public sealed class LabelRequestCreatedPayload() : PresencePayloadOptimizer(PresenceMessageType.NotificationFromFriend, "relationshipLabelRequestCreatedEvent")
{
    public string? ProfileId { get; set; }

    public string? RequestId { get; set; }

    /// <summary>The requested label, for example "bestFriends".</summary>
    public string? LabelResourceIdentifier { get; set; }

    /// <summary>True if the player was already notified of the same request today; the client then plays no sound.</summary>
    public bool IsRepeated { get; set; }
}
