using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Avatars;

/// <summary>Says where a camera has to stand to see its target left or right of the middle.</summary>
public sealed class CameraFocusOffset : ZephraBehaviour
{
    /// <summary>0 is the left edge of the screen, 1 the right.</summary>
    public float KeepTargetAtPos { get; set; }

    public Transform Target { get; set; } = null!;

    public Camera Camera { get; set; } = null!;

    public Vector3 GetDestination(Transform cameraDestination) =>
        cameraDestination.Position with { X = Target.Position.X + GetHalfScreenWidth(cameraDestination) * (1f - 2f * KeepTargetAtPos) };

    /// <summary>In the world, as far away as the target.</summary>
    public float GetHalfScreenWidth(Transform cameraDestination) =>
        ((cameraDestination.Position - Target.Position) with { Y = 0f }).Length() * MathF.Tan(GetHorizontalFieldOfViewInRadians() / 2f);

    public float GetHorizontalFieldOfViewInRadians() => 2f * MathF.Atan(MathF.Tan(Camera.FieldOfView * Maths.DegreesToRadians / 2f) * Camera.Aspect);
}
