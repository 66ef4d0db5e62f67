namespace Vyx2.Rooms;

/// <summary>Reports the progress of loading a room's props.</summary>
public sealed class RoomLoadingStatusEvent(RoomLoadingStatusEventType type, RoomLoadingStatusPayload? payload = null) : EventBase
{
    public RoomLoadingStatusEventType Type { get; } = type;

    public RoomLoadingStatusPayload? Payload { get; } = payload;
}
