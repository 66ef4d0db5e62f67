using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Turns the backend's notice of a new creation into an event.</summary>
public static class UGCPresenceSetup
{
    public static void Initialize() => PresenceConnection.Instance.RegisterToNotification<PresenceNotificationPgcCreatedPayload>(
        NotificationName.PgcCreatedEvent,
        payload => EventBus.Instance.Publish(new UgcCreatedEvent(payload.ContentId, payload.Type)));
}
