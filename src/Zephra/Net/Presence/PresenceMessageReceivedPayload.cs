namespace Zephra.Net;

/// <summary>Carries a notification from the presence service.</summary>
public sealed record PresenceMessageReceivedPayload(PresenceNotificationFromServerPayload Notification) : IPresenceEventPayload;
