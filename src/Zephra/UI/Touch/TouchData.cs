using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.UI;

namespace Zephra.UI;

/// <summary>A touch from the moment a finger lands until it is lifted, or the mouse while its left button is held.</summary>
public sealed class TouchData(Vector2 downPos, int fingerId, Camera? camera = null)
{
    private Touchable? myTouchable;

    /// <summary>The object that receives the touch; normally the one it began on.</summary>
    public Touchable? MyTouchable
    {
        get => myTouchable.OrNull();
        set => myTouchable = value;
    }

    public bool HasFiredSwipe { get; set; }

    /// <summary>Whether the finger is still on the screen.</summary>
    public bool Active { get; set; } = true;

    /// <summary>The plane in the world on which the finger's position is measured.</summary>
    public Plane TouchPlane { get; set; }

    /// <summary>The position in the world where the touch began.</summary>
    public Vector3 DownPlanePos { get; set; }

    /// <summary>Seconds since the touch began.</summary>
    public float ActiveTime { get; set; }

    /// <summary>The screen position where the touch began, in pixels.</summary>
    public Vector2 DownPos => downPos;

    /// <summary>The id of the finger; 0 for the mouse.</summary>
    public int FingerId => fingerId;

    /// <summary>The present state of the finger; not set for the mouse.</summary>
    public Engine.Input.Touch MyTouch { get; set; }

    /// <summary>The camera through which the touch hit its object.</summary>
    public Camera? TouchCam { get; set; } = camera;

    public TouchPhase TPhase { get; set; } = TouchPhase.Began;

    /// <summary>The finger's present position in the world.</summary>
    public Vector3 CurPlanePos => ScreenPoint.ToRay(GetPoint(), TouchCam).Meet(TouchPlane);

    public Vector2 GetPoint() => App.Input.UsesMouse ? App.Input.MousePosition : MyTouch.Position;

    public bool GetUp() => !App.Input.UsesMouse || App.Input.WasButtonReleased(0);
}
