using System.Numerics;

namespace Vyx2.Hud;

/// <summary>Has a part that points to where the thing is.</summary>
public class RotatingOffScreenIndicator : OffScreenIndicator
{
    [NotAuthored]
    public Transform? RotatingTransform { get; set; }

    protected override void PlaceIndicatorWithinBounds(Vector2 destination)
    {
        base.PlaceIndicatorWithinBounds(destination);
        var direction = RectTransform.AnchoredPosition;
        if (RotatingTransform.IsAlive())
            RotatingTransform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-direction.X, direction.Y));
    }
}
