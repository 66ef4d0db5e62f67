using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>What every notification has. The keys are found in any letter case.</summary>
public class PresenceNotificationBasePayload
{
    public string? GameId { get; set; }

    public string[]? TargetProfileIds { get; set; }

    /// <summary>One of <see cref="NotificationName"/>.</summary>
    public string? EventName { get; set; }

    public string? EventVersion { get; set; }

    /// <summary>The whole content as it came.</summary>
    [JsonIgnore]
    public string? RawMessage { get; set; }
}
