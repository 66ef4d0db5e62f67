using Zephra.Net;

namespace Zephra.Social;

/// <summary>Sent when a label request was accepted, rejected or withdrawn.</summary>
public abstract class LabelRequestEndedPayload(string eventName) : PresencePayloadOptimizer(PresenceMessageType.NotificationFromFriend, eventName)
{
    public string? FromProfile { get; set; }

    public string? ToProfile { get; set; }

    public string? RequestId { get; set; }

    public string? LabelResourceIdentifier { get; set; }
}
