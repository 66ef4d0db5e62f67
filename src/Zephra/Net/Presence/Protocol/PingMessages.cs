namespace Zephra.Net;

public sealed class PresencePingMessage(int id, int lastDelay)
    : PresenceSocketMessageTyped<PresencePingPayload>(PresenceMessageType.Ping, new(id, lastDelay)), ISocketPingMessage
{
    public void SetId(int id) => Data = Data with { PingId = id };

    public void SetTime(int time) => Data = Data with { LastPingDelay = time };

    public int GetId() => Data.PingId;

    public int GetTime() => Data.LastPingDelay;
}

/// <param name="PingId">The ping's number; the first one after each connect is 1.</param>
/// <param name="LastPingDelay">Despite its name, the time at which the ping was sent.</param>
public sealed record PresencePingPayload(int PingId, int LastPingDelay) : SocketPayload;

public sealed record PresencePongPayload : SocketPayload;

public sealed class PresencePongHandler(Action<PresencePongPayload> callback)
    : SocketMessageHandlerFromJsonString<PresencePongPayload>(PresenceMessageType.Pong, callback);
