namespace Vyx2.Rooms;

/// <summary>Reports that a room has loaded, or that the player's avatar in it has.</summary>
public sealed class RoomEvent(RoomEvent.EventType type) : EventBase
{
    public enum EventType
    {
        AllElementsLoaded = 0,
        ControlledAvatarLoaded = 1,
    }

    public EventType Type { get; } = type;

    /// <summary>The area that the camera may show, measured along the camera's own axes.</summary>
    public Rect RoomBounds { get; init; }

    public Transform? ControlledAvatar { get; init; }
}
