namespace Vyx2.Rooms;

/// <summary>Lets a screen that covers a part of the room keep the player's avatar in sight.</summary>
public sealed class CameraBehaviourEvent(CameraBehaviourEvent.EventType type) : EventBase
{
    public enum EventType
    {
        ChangeTargetPositionOnScreen = 0,
        SwitchToFollowAvatarCamera = 1,
    }

    public EventType Type { get; } = type;

    /// <summary>A share of the screen's width, from the left.</summary>
    public float TargetPositionOnScreenX { get; init; } = 0.5f;

    /// <summary>A share of the screen's height, from the bottom.</summary>
    public float TargetPositionOnScreenY { get; init; } = 0.5f;
}
