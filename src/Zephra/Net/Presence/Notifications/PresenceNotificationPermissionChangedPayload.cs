namespace Zephra.Net;

public sealed class PresenceNotificationPermissionChangedPayload
{
    public string? LoginId { get; set; }

    public string? Name { get; set; }

    public string? Value { get; set; }
}
