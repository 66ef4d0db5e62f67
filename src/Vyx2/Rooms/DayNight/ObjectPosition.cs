using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>The local positions of an object by day and by night.</summary>
[Authored]
public sealed class ObjectPosition
{
    public SceneObject SceneObject { get; set; } = null!;

    public Vector3 DayPosition { get; set; }

    public Vector3 NightPosition { get; set; }
}
