using System.Numerics;
using Engine.Input;

namespace Vyx2.Rooms;

/// <summary>Reports what the player does with a room's camera, or switches its controls on and off.</summary>
public sealed class CameraControllerEvent(CameraControllerEventType type, Gesture? gesture = null) : EventBase
{
    public CameraControllerEventType Type { get; } = type;

    public Gesture? Gesture { get; } = gesture;

    public Vector2 GetScreenPosition() => Gesture?.Focus ?? Vector2.Zero;
}
