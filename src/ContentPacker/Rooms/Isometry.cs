using System.Numerics;
using Engine;

namespace ContentPacker.Rooms;

/// <summary>The angles and scales at which a room's camera sees the world.</summary>
internal static class Isometry
{
    /// <summary>Length of a world unit in drawings that face the camera, such as props and backdrops.</summary>
    public const float FacingUnit = 90.51f;

    /// <summary>Length of a world unit in drawings made straight from above or from the front, such as floors, rugs and walls.</summary>
    public const float PlainUnit = 100f;

    public static readonly Vector3 FacingCamera = new(30f, -45f, 0f);
    public static readonly Vector3 Lying = new(90f, 0f, 0f);

    /// <summary>Rotation which, together with <see cref="FlipScale"/>, swaps x and z. On the screen this looks like a mirror image.</summary>
    public static readonly Vector3 FlipTurn = new(0f, -90f, 0f);
    public static readonly Vector3 FlipScale = new(-1f, 1f, 1f);

    /// <summary>Converts a point of the world into the camera's axes: right, up and away from the camera.</summary>
    public static Vector3 Seen(Vector3 point) => Vector3.Transform(point, Quaternion.Inverse(Maths.FromEuler(FacingCamera)));

    public static Vector3 OnFloor(Vector2 point) => new(point.X, 0f, point.Y);
}
