namespace Vyx2.Rooms;

/// <summary>A room is ready to be looked at, or the player's avatar in it.</summary>
public sealed class RoomEvent(RoomEvent.EventType type) : EventBase
{
    public enum EventType
    {
        AllElementsLoaded = 0,
        ControlledAvatarLoaded = 1,
    }

    public EventType Type { get; } = type;

    /// <summary>What the camera may show, along its own axes.</summary>
    public Rect RoomBounds { get; init; }

    public Transform? ControlledAvatar { get; init; }
}
