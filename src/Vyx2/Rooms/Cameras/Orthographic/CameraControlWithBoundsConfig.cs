using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Settings for an orthographic camera whose bounds never change.</summary>
public sealed class CameraControlWithBoundsConfig : ChatroomCameraControlConfig
{
    public Rect Bounds { get; init; } = new(0f, 0f, 10f, -10f);

    public Vector2 InitialCameraOffset { get; init; }

    public float OthographicSize { get; init; } = 6.8f;
}
