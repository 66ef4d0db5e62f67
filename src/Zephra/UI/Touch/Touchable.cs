using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Makes a thing of the world touchable. It follows one finger at a time.</summary>
public class Touchable : Component
{
    public delegate void TouchableEventHandler(Touchable touchable);

    public delegate void TouchableEventHandlerDrg(Touchable touchable, bool hasBeenDragging);

    public event TouchableEventHandler? OnTouchDown;

    /// <summary>Raised for every finger that came down here and moves, also for one that is not followed.</summary>
    public event TouchableEventHandler? OnTouchUpdate;

    public event TouchableEventHandlerDrg? OnTouchUp;

    public event TouchableEventHandlerDrg? OnTouchCancelled;

    public bool IsTouchable { get; set; } = true;

    /// <summary>The camera through which the thing is touched; the main one unless set.</summary>
    public Camera? CameraSpace { get; set; }

    /// <summary>The higher one gets the touch, however near the others are.</summary>
    public int Priority { get; set; }

    [NotAuthored]
    public TouchData? CurTouch { get; protected set; }

    internal Camera? View => CameraSpace.OrNull() ?? App.Stage.MainCamera;

    public virtual void TouchDown(TouchData touch)
    {
        if (CurTouch is not null)
            return;

        CurTouch = touch;
        Receivers.Tell(OnTouchDown, receiver => receiver(this));
    }

    public virtual void TouchMove(TouchData touch) => Receivers.Tell(OnTouchUpdate, receiver => receiver(this));

    public virtual void TouchUp(TouchData touch)
    {
        if (touch != CurTouch)
            return;

        CurTouch = null;
        Receivers.Tell(OnTouchUp, receiver => receiver(this, false));
    }

    public void CancelTouch()
    {
        if (CurTouch is null)
            return;

        Receivers.Tell(OnTouchCancelled, receiver => receiver(this, false));
        CurTouch = null;
    }

    /// <summary>Where the finger is on the plane of the touch; the thing's own place while nothing touches it.</summary>
    public Vector3 GetPlanePos() => CurTouch is { } touch ? GetPlanePos(touch.GetPoint()) : Transform.Position;

    public Vector3 GetPlanePos(Vector2 point) =>
        CurTouch is { } touch ? ScreenPoint.ToRay(point, View).Meet(touch.TouchPlane) : Transform.Position;

    protected override void OnEnabled() => TouchManager.Instance?.AddTouchable(this);

    protected override void OnRemoved() => TouchManager.Instance?.RemoveTouchable(this);
}
