using System.Numerics;
using Engine;

namespace ContentPacker.Rooms;

/// <summary>How the camera of a room sees the world.</summary>
internal static class Isometry
{
    /// <summary>The length of a unit in what is drawn as the camera sees it: props and backdrops.</summary>
    public const float FacingUnit = 90.51f;

    /// <summary>The same in what is drawn from above or from the front: floors, rugs and walls.</summary>
    public const float PlainUnit = 100f;

    public static readonly Vector3 FacingCamera = new(30f, -45f, 0f);
    public static readonly Vector3 Lying = new(90f, 0f, 0f);

    /// <summary>Together they swap x and z, which on the screen is a mirror.</summary>
    public static readonly Vector3 FlipTurn = new(0f, -90f, 0f);
    public static readonly Vector3 FlipScale = new(-1f, 1f, 1f);

    /// <summary>A point of the world along the camera's axes: right, up and away.</summary>
    public static Vector3 Seen(Vector3 point) => Vector3.Transform(point, Quaternion.Inverse(Maths.FromEuler(FacingCamera)));

    public static Vector3 OnFloor(Vector2 point) => new(point.X, 0f, point.Y);
}
