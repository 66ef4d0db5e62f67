using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>An object of the world that follows the finger, held at the point where it was touched.</summary>
public class TouchableDraggable : Touchable
{
    private Vector3 beforeDragOrigPos;
    private Vector2 lastDragScreenPos;

    public delegate void DragEventHandler(TouchableDraggable touchable);

    /// <summary>Raised in each frame while the object is dragged.</summary>
    public event DragEventHandler? OnDraggingItem;

    /// <summary>Raised when the finger has let go of the object.</summary>
    public event DragEventHandler? OnDragRelease;

    /// <summary>Whether a touch starts to drag the object at once.</summary>
    public bool DragEnabled { get; set; }

    [NotAuthored]
    public bool IsDragging { get; set; }

    /// <summary>The offset from the object's position to the point where it was touched.</summary>
    [NotAuthored]
    public Vector3 DragOffsetPos { get; set; }

    /// <summary>How far the object has moved since it was touched.</summary>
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

        // A receiver may have set the touch again, although it is over.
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

    /// <summary>Leaves the object where it is, without raising <see cref="OnDragRelease"/>.</summary>
    public void StopDragging() => IsDragging = false;

    public void ReturnToPreDragPosition() => Transform.Position = beforeDragOrigPos;

    public Vector3 GetPreDragOrigin() => beforeDragOrigPos;

    public Vector2 GetLastDragScreenPos() => lastDragScreenPos;

    /// <summary>Projects the last screen position of the drag onto the plane that has the z of a given point.</summary>
    public Vector3 GetPositionOnTargetPlane(Vector3 targetPlanePosition) => OnPlaneOf(lastDragScreenPos, targetPlanePosition);

    public Vector3 GetTouchPositionOnTargetPlane(Vector3 targetPlanePosition) => OnPlaneOf(CurTouch!.GetPoint(), targetPlanePosition);

    /// <summary>Projects the finger onto the plane that has the object's z; zero if nothing touches the object.</summary>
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
