/*
 * Reads a message first as the base payload to compare its event name, and only on a match again
 * as T for the listener.
 */
using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>Handles the notifications with one name. If a listener throws, the others still get the notification.</summary>
public sealed class PresenceNotificationReceivedHandler<T>(string type, string eventName, Action<T>? action) : SocketMessageHandlerFromJsonString<T>(type, action)
    where T : PresenceNotificationBasePayload
{
    public string EventName { get; } = eventName;

    public override string GetEventType() => EventName;

    public override void Process(string? rawData)
    {
        // Handlers for other events can share the message type, so a different name is normal.
        // Null input becomes "", which deserializes to null and ends here too.
        if (JsonConvert.DeserializeObject<PresenceNotificationBasePayload>(rawData ?? "")?.EventName != EventName)
            return;

        try
        {
            var payload = Read(rawData);
            // Set before the callback, because PresenceConnection.ConfirmRead sends this text back
            // and does nothing while it is null.
            payload.RawMessage = rawData;
            OnSuccess?.Invoke(payload);
        }
        catch (Exception e)
        {
            Report.Exception(e, EventName);
        }
    }
}
