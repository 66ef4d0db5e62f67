using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Avatars;

/// <summary>Calculates the position from which a camera shows its target to the left or right of the screen's centre.</summary>
public sealed class CameraFocusOffset : ZephraBehaviour
{
    /// <summary>The horizontal position of the target on the screen, from 0 for the left edge to 1 for the right edge.</summary>
    public float KeepTargetAtPos { get; set; }

    public Transform Target { get; set; } = null!;

    public Camera Camera { get; set; } = null!;

    public Vector3 GetDestination(Transform cameraDestination) =>
        cameraDestination.Position with { X = Target.Position.X + GetHalfScreenWidth(cameraDestination) * (1f - 2f * KeepTargetAtPos) };

    /// <summary>Returns half the width of the visible area at the distance of the target, in world units.</summary>
    public float GetHalfScreenWidth(Transform cameraDestination) =>
        ((cameraDestination.Position - Target.Position) with { Y = 0f }).Length() * MathF.Tan(GetHorizontalFieldOfViewInRadians() / 2f);

    public float GetHorizontalFieldOfViewInRadians() => 2f * MathF.Atan(MathF.Tan(Camera.FieldOfView * Maths.DegreesToRadians / 2f) * Camera.Aspect);
}
