using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>A thing of the world that follows the finger, held where it was touched.</summary>
public class TouchableDraggable : Touchable
{
    private Vector3 beforeDragOrigPos;
    private Vector2 lastDragScreenPos;

    public delegate void DragEventHandler(TouchableDraggable touchable);

    /// <summary>Raised each frame while the thing is dragged.</summary>
    public event DragEventHandler? OnDraggingItem;

    /// <summary>Raised when the finger has let go.</summary>
    public event DragEventHandler? OnDragRelease;

    /// <summary>Whether a touch begins to drag at once.</summary>
    public bool DragEnabled { get; set; }

    [NotAuthored]
    public bool IsDragging { get; set; }

    /// <summary>From the thing's own place to where it was touched.</summary>
    [NotAuthored]
    public Vector3 DragOffsetPos { get; set; }

    /// <summary>How far the thing has come since it was touched.</summary>
    public Vector3 DragDelta => Transform.Position - beforeDragOrigPos;

    public override void TouchDown(TouchData touch)
    {
        base.TouchDown(touch);
        if (!IsDragging)
            beforeDragOrigPos = Transform.Position;
        if (DragEnabled)
            StartDragging();
    }

    public override void TouchUp(TouchData touch)
    {
        base.TouchUp(touch);

        // A receiver may have taken the touch up again, which is over.
        if (CurTouch == touch)
            CurTouch = null;
    }

    public void StartDragging()
    {
        if (IsDragging)
        {
            Log.Warning($"Already dragging {Name}");
        }
        else if (CurTouch is null)
        {
            Log.Warning($"Touchable can't be dragging when not touched by any {Name}");
        }
        else
        {
            DragOffsetPos = GetPlanePos() - Transform.Position;
            IsDragging = true;
        }
    }

    /// <summary>Leaves the thing where it is, without telling that it was released.</summary>
    public void StopDragging() => IsDragging = false;

    public void ReturnToPreDragPosition() => Transform.Position = beforeDragOrigPos;

    public Vector3 GetPreDragOrigin() => beforeDragOrigPos;

    public Vector2 GetLastDragScreenPos() => lastDragScreenPos;

    /// <summary>Where the finger was last, seen on the plane of equal z through a point.</summary>
    public Vector3 GetPositionOnTargetPlane(Vector3 targetPlanePosition) => OnPlaneOf(lastDragScreenPos, targetPlanePosition);

    public Vector3 GetTouchPositionOnTargetPlane(Vector3 targetPlanePosition) => OnPlaneOf(CurTouch!.GetPoint(), targetPlanePosition);

    /// <summary>Where the finger is on the thing's own plane of equal z; zero while nothing touches it.</summary>
    public Vector3 GetTouchPositionOnTargetPlane() =>
        CurTouch is null ? Vector3.Zero : GetTouchPositionOnTargetPlane(Transform.Position);

    protected override void OnLateFrame()
    {
        if (!IsDragging)
            return;

        if (CurTouch is not { } touch)
        {
            Receivers.Tell(OnDragRelease, receiver => receiver(this));
            IsDragging = false;
            return;
        }

        Transform.Position = GetPlanePos() - DragOffsetPos;
        lastDragScreenPos = touch.GetPoint();
        Receivers.Tell(OnDraggingItem, receiver => receiver(this));
    }

    private Vector3 OnPlaneOf(Vector2 screenPoint, Vector3 target) =>
        ScreenPoint.ToRay(screenPoint, View).Meet(new Plane(Vector3.UnitZ, -target.Z));
}
