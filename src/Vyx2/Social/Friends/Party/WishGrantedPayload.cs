using Zephra.Net;

namespace Vyx2.Social;

/// <summary>Sent when another player has accepted the user's request to be friends, best friends or sweethearts.</summary>
public sealed class WishGrantedPayload() : PresencePayloadOptimizer(PresenceMessageType.NotificationFromFriend, "wishGrantedEvent")
{
    public string? FriendId { get; set; }

    /// <summary>The new relationship, such as "bestFriends"; empty if the two are simply friends.</summary>
    public string? LabelResourceIdentifier { get; set; }
}
