namespace Vyx2.Rooms;

/// <summary>Asks the camera to keep the player's avatar visible beside a screen that covers a part of the room.</summary>
public sealed class CameraBehaviourEvent(CameraBehaviourEvent.EventType type) : EventBase
{
    public enum EventType
    {
        ChangeTargetPositionOnScreen = 0,
        SwitchToFollowAvatarCamera = 1,
    }

    public EventType Type { get; } = type;

    /// <summary>Target position as a fraction of the screen's width, from the left.</summary>
    public float TargetPositionOnScreenX { get; init; } = 0.5f;

    /// <summary>Target position as a fraction of the screen's height, from the bottom.</summary>
    public float TargetPositionOnScreenY { get; init; } = 0.5f;
}
