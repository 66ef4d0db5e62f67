using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.UI;

namespace Zephra.UI;

/// <summary>A finger from its coming to its going, or the mouse while its left button is held.</summary>
public sealed class TouchData(Vector2 downPos, int fingerId, Camera? camera = null)
{
    private Touchable? myTouchable;

    /// <summary>What the touch began on.</summary>
    public Touchable? MyTouchable
    {
        get => myTouchable.OrNull();
        set => myTouchable = value;
    }

    public bool HasFiredSwipe { get; set; }

    /// <summary>Whether the finger is still on the screen.</summary>
    public bool Active { get; set; } = true;

    /// <summary>The finger moves on this plane while the touch lasts.</summary>
    public Plane TouchPlane { get; set; }

    /// <summary>Where in the world the touch began.</summary>
    public Vector3 DownPlanePos { get; set; }

    /// <summary>Seconds since the touch began.</summary>
    public float ActiveTime { get; set; }

    /// <summary>In pixels, as all places on the screen.</summary>
    public Vector2 DownPos => downPos;

    /// <summary>0 for the mouse.</summary>
    public int FingerId => fingerId;

    /// <summary>The finger as it is now; nothing for the mouse.</summary>
    public Engine.Input.Touch MyTouch { get; set; }

    /// <summary>The camera through which the touch met something.</summary>
    public Camera? TouchCam { get; set; } = camera;

    public TouchPhase TPhase { get; set; } = TouchPhase.Began;

    /// <summary>Where the finger is now in the world.</summary>
    public Vector3 CurPlanePos => ScreenPoint.ToRay(GetPoint(), TouchCam).Meet(TouchPlane);

    public Vector2 GetPoint() => App.Input.UsesMouse ? App.Input.MousePosition : MyTouch.Position;

    public bool GetUp() => !App.Input.UsesMouse || App.Input.WasButtonReleased(0);
}
