using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Makes an object of the world touchable. It follows one finger at a time.</summary>
public class Touchable : Component
{
    public delegate void TouchableEventHandler(Touchable touchable);

    public delegate void TouchableEventHandlerDrg(Touchable touchable, bool hasBeenDragging);

    public event TouchableEventHandler? OnTouchDown;

    /// <summary>Raised when any finger that landed on the object moves, even if the object follows another one.</summary>
    public event TouchableEventHandler? OnTouchUpdate;

    public event TouchableEventHandlerDrg? OnTouchUp;

    public event TouchableEventHandlerDrg? OnTouchCancelled;

    public bool IsTouchable { get; set; } = true;

    /// <summary>The camera through which the object is touched; by default the main camera.</summary>
    public Camera? CameraSpace { get; set; }

    /// <summary>If several objects lie under the finger, the one with the highest priority gets the touch, even if others are nearer.</summary>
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

    /// <summary>The finger's position on the plane of the touch; the object's own position if nothing touches it.</summary>
    public Vector3 GetPlanePos() => CurTouch is { } touch ? GetPlanePos(touch.GetPoint()) : Transform.Position;

    public Vector3 GetPlanePos(Vector2 point) =>
        CurTouch is { } touch ? ScreenPoint.ToRay(point, View).Meet(touch.TouchPlane) : Transform.Position;

    protected override void OnEnabled() => TouchManager.Instance?.AddTouchable(this);

    protected override void OnRemoved() => TouchManager.Instance?.RemoveTouchable(this);
}
