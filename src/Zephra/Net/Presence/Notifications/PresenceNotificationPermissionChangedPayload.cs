/*
 * Carries one permission of a login, as a name and a text value.
 */
namespace Zephra.Net;

public sealed class PresenceNotificationPermissionChangedPayload : PresenceNotificationBasePayload
{
    public string? LoginId { get; set; }

    public string? Name { get; set; }

    public string? Value { get; set; }
}
