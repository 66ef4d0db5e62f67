using System.Numerics;
using Engine.Input;

namespace Vyx2.Rooms;

public enum CameraControllerEventType
{
    Tapped = 0,
    BeganPanning = 1,
    BeganZooming = 2,
    IsPanning = 3,
    IsZooming = 4,
    MouseDown = 5,
    EnableControlsRequested = 6,
    DisableControlsRequested = 7,
}

/// <summary>What the player does with the camera of a room.</summary>
public sealed class CameraControllerEvent(CameraControllerEventType type, Gesture? gesture = null) : EventBase
{
    public CameraControllerEventType Type { get; } = type;

    public Gesture? Gesture { get; } = gesture;

    public Vector2 GetScreenPosition() => Gesture?.Focus ?? Vector2.Zero;
}
