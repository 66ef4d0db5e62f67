using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Sent when a friend has removed a label that the two had agreed on.</summary>
public sealed class LabelDeletedPayload() : PresencePayloadOptimizer(PresenceMessageType.NotificationFromFriend, "labelDeletedEvent")
{
    public string? ProfileId { get; set; }

    public string? ProfileIdOfRelation { get; set; }

    [JsonProperty("labelResourceId")]
    public string? LabelResourceIdentifier { get; set; }
}
