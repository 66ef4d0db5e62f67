/*
 * Moves, turns and scales one target from mouse or touch input, measured against anchors.
 * Calibrate takes the anchors when a target is set, the component is enabled or the number of
 * touches changes. OnUpdate first moves the target by the centroid's shift, corrected by Guide,
 * and then, with two or more touches, turns and scales it around the centroid. The move anchor
 * advances with every such update, while the pinch and turn anchors stay until the next Calibrate.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;

namespace Vyx2.Creations;

/// <summary>Lets the selected element follow the pointer. Two or more fingers also scale and turn it.</summary>
public sealed class EditorElementTouchInteraction : ZephraBehaviour
{
    /// <summary>Smallest distance between fingers, in pixels; it avoids a division by zero.</summary>
    private const float SmallestPinch = 0.01f;

    private readonly List<Vector2> anchorTouchDirections = [];
    private Transform? target;
    private bool hasTarget;
    private int touchCount;
    private Vector2 screenCentroid;
    private Vector3 centroid;
    private Vector3 anchorPosition;
    private Vector3 withheld;
    private float anchorPinchDistance;
    private float anchorScale;
    private float anchorRotation;

    public Camera Camera { get; set; } = null!;

    /// <summary>Receives the position to which the pointer has dragged the element, and returns a corrected one.</summary>
    [NotAuthored]
    public Func<Vector3, Vector3>? Guide { get; set; }

    private static IReadOnlyList<Touch> Touches => App.Input.Touches;

    private Vector3 PlaneNormal => Maths.Normalise(Camera.Transform.Forward);

    public void SetTarget(Transform? target)
    {
        (this.target, hasTarget) = (target, target.IsAlive());
        Calibrate();
    }

    /// <summary>Lets the element follow as if the drag had begun at a point where the pointer was a moment ago.</summary>
    public void FollowFrom(Vector2 screenPosition) => anchorPosition = OnPlane(screenPosition);

    protected override void OnStart() => Enabled = false;

    /// <summary>
    /// Fresh anchors keep pointer travel from before the enabling out of the first move.
    /// </summary>
    protected override void OnEnabled() => Calibrate();

    protected override void OnUpdate()
    {
        if (!hasTarget)
            return;

        if (!target.IsAlive())
        {
            // Clearing the flag keeps the error from being reported again in every frame.
            hasTarget = false;
            Report.Error("Tried to update position. See context", $"Target was null: {hasTarget}");
            return;
        }

        // A second finger landing at 100 shifts the centroid from 0 to 50 at once; new anchors
        // keep the element from jumping, and keep one stored direction per touch for
        // UpdateRotation.
        if (touchCount != Touches.Count)
            Calibrate();
        UpdateCentroids();

        // Adding back what Guide withheld lets small steps add up: if a drag of 3 is snapped back
        // to 0, a further 6 asks for 9, not 6, and can leave the snap.
        var wanted = target.Position + withheld + centroid - anchorPosition;
        var position = Guide?.Invoke(wanted) ?? wanted;
        target.Position = position;
        withheld = wanted - position;
        anchorPosition = centroid;
        if (touchCount <= 1)
            return;

        UpdateRotation(target);
        UpdateScale(target);
    }

    private void Calibrate()
    {
        if (!hasTarget || !target.IsAlive())
            return;

        touchCount = Touches.Count;
        UpdateCentroids();
        (anchorPosition, withheld) = (centroid, Vector3.Zero);
        if (touchCount <= 1)
            return;

        anchorPinchDistance = MathF.Max(PinchDistance(), SmallestPinch);
        anchorScale = target.LocalScale.X;
        anchorRotation = target.LocalEuler.Z;
        anchorTouchDirections.Clear();
        foreach (var touch in Touches)
            anchorTouchDirections.Add(screenCentroid - touch.Position);
    }

    private void UpdateCentroids()
    {
        screenCentroid = App.Input.MousePosition;
        if (Touches.Count > 0)
            screenCentroid = Touches.Aggregate(Vector2.Zero, static (sum, touch) => sum + touch.Position) / Touches.Count;
        centroid = OnPlane(screenCentroid);
    }

    private Vector3 OnPlane(Vector2 screenPosition)
    {
        var ray = Camera.ScreenRay(screenPosition);
        return ray.At(ray.DistanceToPlane(Vector3.Zero, PlaneNormal));
    }

    private float PinchDistance() => Touches.Count == 0 ? 0f : Vector2.Distance(Touches[0].Position, screenCentroid);

    private void UpdateRotation(Transform target)
    {
        var swept = 0f;
        for (var i = 0; i < anchorTouchDirections.Count; i++)
            swept += SignedAngle(anchorTouchDirections[i], screenCentroid - Touches[i].Position);

        // The mean sweep counts from the anchors, so the turn already made is subtracted: a sweep
        // of 30 degrees after a turn of 20 leaves 10.
        var angle = swept / Touches.Count - (target.LocalEuler.Z - anchorRotation);
        var turn = Quaternion.CreateFromAxisAngle(PlaneNormal, angle * Maths.DegreesToRadians);
        target.Position = centroid + Vector3.Transform(target.Position - centroid, turn);
        target.Rotation = Quaternion.Normalize(turn * target.Rotation);
    }

    private void UpdateScale(Transform target)
    {
        var before = target.LocalScale.X;
        var scale = anchorScale * PinchDistance() / anchorPinchDistance;
        // X alone keeps the sign, so a mirrored element stays mirrored: an anchor scale of -2 and
        // a doubled pinch give -4 and 4.
        target.LocalScale = new Vector3(scale, MathF.Abs(scale), 1f);
        if (before == 0f)
            return;

        var forward = target.Forward;
        // The pivot is the centroid shifted along forward into the target's own plane, so scaling
        // does not change the depth.
        var pivot = centroid - forward * Vector3.Dot(forward, centroid - target.Position);
        target.Position = pivot + (target.Position - pivot) * (scale / before);
    }

    private static float SignedAngle(Vector2 from, Vector2 to)
    {
        var lengths = from.Length() * to.Length();
        if (lengths == 0f)
            return 0f;

        // Rounding can push the quotient just past 1, where Acos gives NaN.
        var angle = MathF.Acos(Math.Clamp(Vector2.Dot(from, to) / lengths, -1f, 1f)) * Maths.RadiansToDegrees;
        return from.X * to.Y - from.Y * to.X >= 0f ? angle : -angle;
    }
}
