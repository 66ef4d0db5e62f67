using Zephra.Net;

namespace Zephra.Social;

/// <summary>What has become of a wish to be more than a friend.</summary>
public abstract class LabelRequestEndedPayload(string eventName) : PresencePayloadOptimizer(PresenceMessageType.NotificationFromFriend, eventName)
{
    public string? FromProfile { get; set; }

    public string? ToProfile { get; set; }

    public string? RequestId { get; set; }

    public string? LabelResourceIdentifier { get; set; }
}
