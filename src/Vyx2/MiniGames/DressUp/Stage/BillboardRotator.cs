using System.Numerics;

namespace Vyx2.MiniGames;

/// <summary>Keeps an object turned towards another one, for example a text towards the camera.</summary>
public sealed class BillboardRotator : Component
{
    [Authored]
    private Transform LookTransform { get; set; } = null!;

    /// <summary>Whether the object turns its back to the other one. Canvases need this, because their front faces backwards.</summary>
    [Authored]
    private bool LookAway { get; set; }

    /// <summary>Whether the object stays upright and only turns around the vertical axis.</summary>
    [Authored]
    private bool YOnly { get; set; }

    protected override void OnLateFrame()
    {
        var direction = LookTransform.Position - Transform.Position;
        if (YOnly)
            direction.Y = 0f;
        if (direction == Vector3.Zero)
            return;

        var rotation = Towards(Maths.Normalise(LookAway ? -direction : direction));
        if (Transform.Rotation != rotation)
            Transform.Rotation = rotation;
    }

    private static Quaternion Towards(Vector3 forward)
    {
        var right = Maths.Normalise(Vector3.Cross(Vector3.UnitY, forward));
        var up = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(
            new Matrix4x4(right.X, right.Y, right.Z, 0f, up.X, up.Y, up.Z, 0f, forward.X, forward.Y, forward.Z, 0f, 0f, 0f, 0f, 1f));
    }
}
