using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Someone is no more than a friend again.</summary>
public sealed class LabelDeletedPayload() : PresencePayloadOptimizer(PresenceMessageType.NotificationFromFriend, "labelDeletedEvent")
{
    public string? ProfileId { get; set; }

    public string? ProfileIdOfRelation { get; set; }

    [JsonProperty("labelResourceId")]
    public string? LabelResourceIdentifier { get; set; }
}
