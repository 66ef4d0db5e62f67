namespace Zephra.Net;

/// <summary>Lets a feature listen to notifications whose payloads say themselves how they travel.</summary>
public static class Presence
{
    /// <returns>What <see cref="Unregister"/> takes.</returns>
    public static SocketMessageHandler Register<T>(Action<T> action)
        where T : PresencePayloadOptimizer, new()
    {
        var kind = new T();
        return PresenceConnection.Instance.RegisterToNotification(kind.PresenceEvent, kind.LocalEvent, action);
    }

    public static void Unregister(SocketMessageHandler handler) => PresenceConnection.Instance.UnregisterHandler(handler);
}
