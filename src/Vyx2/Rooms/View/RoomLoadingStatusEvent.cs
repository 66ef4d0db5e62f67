namespace Vyx2.Rooms;

/// <summary>How far the props of a room have loaded.</summary>
public sealed class RoomLoadingStatusEvent(RoomLoadingStatusEventType type, RoomLoadingStatusPayload? payload = null) : EventBase
{
    public RoomLoadingStatusEventType Type { get; } = type;

    public RoomLoadingStatusPayload? Payload { get; } = payload;
}
