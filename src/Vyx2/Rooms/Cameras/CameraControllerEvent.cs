using System.Numerics;
using Engine.Input;

namespace Vyx2.Rooms;

/// <summary>What the player does with the camera of a room.</summary>
public sealed class CameraControllerEvent(CameraControllerEventType type, Gesture? gesture = null) : EventBase
{
    public CameraControllerEventType Type { get; } = type;

    public Gesture? Gesture { get; } = gesture;

    public Vector2 GetScreenPosition() => Gesture?.Focus ?? Vector2.Zero;
}
