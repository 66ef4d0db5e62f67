namespace Zephra.Rooms;

/// <summary>Brings players into rooms that somebody else has chosen.</summary>
public sealed class RoomEvent(RoomEventType type, IRoomPayload? payload) : EventBase
{
    public RoomEventType Type { get; } = type;

    public IRoomPayload? Payload { get; } = payload;
}
