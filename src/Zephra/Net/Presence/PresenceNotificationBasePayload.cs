using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>The properties that all notifications share. JSON keys match in any letter case.</summary>
public class PresenceNotificationBasePayload
{
    public string? GameId { get; set; }

    public string[]? TargetProfileIds { get; set; }

    /// <summary>One of <see cref="NotificationName"/>.</summary>
    public string? EventName { get; set; }

    public string? EventVersion { get; set; }

    /// <summary>The notification's JSON text as it arrived.</summary>
    [JsonIgnore]
    public string? RawMessage { get; set; }
}
