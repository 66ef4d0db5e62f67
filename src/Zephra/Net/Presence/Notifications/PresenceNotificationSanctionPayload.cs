/*
 * Classifies a notification by the text in SanctionType, which both methods compare with fixed
 * lists.
 */
namespace Zephra.Net;

public sealed class PresenceNotificationSanctionPayload : PresenceNotificationBasePayload
{
    private static readonly string[] OneTimeEvents = ["firstwarning", "helpline"];
    /// <summary>
    /// Must stay below OneTimeEvents, because static fields are initialized in textual order. As it
    /// includes that list, "helpline" makes both methods return true.
    /// </summary>
    private static readonly string[] Sanctions = [.. OneTimeEvents, "muteforminutes", "lockforminutes", "lockpermanent"];

    public string? SanctionType { get; set; }

    public int SanctionDurationMinutes { get; set; }

    public string? IsLocked { get; set; }

    public string? IsPermanent { get; set; }

    /// <summary>
    /// Ignores letter case; null or an unlisted type gives false.
    /// </summary>
    public bool HasBeenSanctioned() => Sanctions.Contains(SanctionType, StringComparer.OrdinalIgnoreCase);

    /// <summary>Whether the player is only told something once, with no lasting sanction.</summary>
    public bool IsOneTimeEvent() => OneTimeEvents.Contains(SanctionType, StringComparer.OrdinalIgnoreCase);
}
