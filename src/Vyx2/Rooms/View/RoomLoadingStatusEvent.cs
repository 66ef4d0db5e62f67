namespace Vyx2.Rooms;

public enum RoomLoadingStatusEventType
{
    PropLoaded = 0,
    LoadingDone = 1,
}

public sealed record RoomLoadingStatusPayload(string? AssetName, int RemainingProps, int TotalProps);

/// <summary>How far the props of a room have loaded.</summary>
public sealed class RoomLoadingStatusEvent(RoomLoadingStatusEventType type, RoomLoadingStatusPayload? payload = null) : EventBase
{
    public RoomLoadingStatusEventType Type { get; } = type;

    public RoomLoadingStatusPayload? Payload { get; } = payload;
}
