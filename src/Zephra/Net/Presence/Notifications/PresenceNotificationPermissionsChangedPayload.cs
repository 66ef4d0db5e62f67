/*
 * Carries a feature's consent flag, which is false when the JSON omits it.
 */
namespace Zephra.Net;

public sealed class PresenceNotificationPermissionsChangedPayload : PresenceNotificationBasePayload
{
    public string? Feature { get; set; }

    public bool HasConsent { get; set; }
}
