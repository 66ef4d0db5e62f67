using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Where a thing is by day and by night, within its parent.</summary>
[Authored]
public sealed class ObjectPosition
{
    public SceneObject SceneObject { get; set; } = null!;

    public Vector3 DayPosition { get; set; }

    public Vector3 NightPosition { get; set; }
}
