namespace Zephra.Net;

/// <summary>The presence service has reported something.</summary>
public sealed record PresenceMessageReceivedPayload(PresenceNotificationFromServerPayload Notification) : IPresenceEventPayload;
