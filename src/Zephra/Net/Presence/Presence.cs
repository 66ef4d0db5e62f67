namespace Zephra.Net;

/// <summary>Registers listeners for notifications whose payload classes name their own message type and event.</summary>
public static class Presence
{
    /// <returns>The handler to pass to <see cref="Unregister"/>.</returns>
    public static SocketMessageHandler Register<T>(Action<T> action)
        where T : PresencePayloadOptimizer, new()
    {
        var kind = new T();
        return PresenceConnection.Instance.RegisterToNotification(kind.PresenceEvent, kind.LocalEvent, action);
    }

    public static void Unregister(SocketMessageHandler handler) => PresenceConnection.Instance.UnregisterHandler(handler);
}
