using System.Numerics;

namespace Zephra.UI;

/// <summary>Turns its target with the pointer around the target's middle.</summary>
public sealed class RotateHandler : UIBaseHandler
{
    private Vector3 imageCenterPosition;
    private float startingHandlerAngle;
    private float startingImageAngle;

    public Transform? RotatableTransform { get; set; }

    /// <summary>The rotation of the target for the pointer's present position.</summary>
    public Quaternion CalculateNewRotation() =>
        Maths.FromEuler(new Vector3(0f, 0f, PointerAngle() - startingHandlerAngle + startingImageAngle));

    protected override void OnBeginDrag()
    {
        imageCenterPosition = RotatableTransform!.Position;
        startingImageAngle = RotatableTransform.Euler.Z;
        startingHandlerAngle = PointerAngle();
    }

    protected override void OnDrag() => RotatableTransform!.Rotation = CalculateNewRotation();

    private float PointerAngle()
    {
        var way = imageCenterPosition - GetMousePosition();
        return MathF.Atan2(way.Y, way.X) * Maths.RadiansToDegrees;
    }
}
