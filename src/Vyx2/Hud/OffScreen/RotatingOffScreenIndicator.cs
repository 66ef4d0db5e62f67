/*
 * Lets the base class place the mark, then turns RotatingTransform to match.
 */
using System.Numerics;

namespace Vyx2.Hud;

/// <summary>A mark with a part that turns towards the object.</summary>
public class RotatingOffScreenIndicator : OffScreenIndicator
{
    [NotAuthored]
    public Transform? RotatingTransform { get; set; }

    protected override void PlaceIndicatorWithinBounds(Vector2 destination)
    {
        base.PlaceIndicatorWithinBounds(destination);
        var direction = RectTransform.AnchoredPosition;
        // The angle counts from straight up: a mark at the right (x > 0, y = 0) gives -90 degrees.
        if (RotatingTransform.IsAlive())
            RotatingTransform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-direction.X, direction.Y));
    }
}
