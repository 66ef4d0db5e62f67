using Zephra.Net;

namespace Vyx2.Social;

/// <summary>Someone has said yes to the player.</summary>
public sealed class WishGrantedPayload() : PresencePayloadOptimizer(PresenceMessageType.NotificationFromFriend, "wishGrantedEvent")
{
    public string? FriendId { get; set; }

    /// <summary>What they are now, such as "bestFriends"; empty for friends.</summary>
    public string? LabelResourceIdentifier { get; set; }
}
