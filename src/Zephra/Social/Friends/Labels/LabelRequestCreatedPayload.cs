using Zephra.Net;

namespace Zephra.Social;

/// <summary>Someone wants to be more to the player than a friend.</summary>
public sealed class LabelRequestCreatedPayload() : PresencePayloadOptimizer(PresenceMessageType.NotificationFromFriend, "relationshipLabelRequestCreatedEvent")
{
    public string? ProfileId { get; set; }

    public string? RequestId { get; set; }

    /// <summary>What he wants to be, such as "bestFriends".</summary>
    public string? LabelResourceIdentifier { get; set; }

    /// <summary>The player has heard of the same request today, so it comes without a sound.</summary>
    public bool IsRepeated { get; set; }
}
