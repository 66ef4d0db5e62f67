namespace Zephra.Rooms;

/// <summary>An invitation to a room, or a request to join one.</summary>
public sealed class RoomEvent(RoomEventType type, IRoomPayload? payload) : EventBase
{
    public RoomEventType Type { get; } = type;

    public IRoomPayload? Payload { get; } = payload;
}
