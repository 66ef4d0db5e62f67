using System.Numerics;
using Engine.Drawing;
using Engine.Input;

namespace Zephra.UI;

/// <summary>Follows fingers or the mouse, and notifies the touchable objects of the world on which they landed.</summary>
public sealed partial class TouchManager : SceneSingleton<TouchManager>
{
    private static readonly Vector2[] SwipeDirections = [-Vector2.UnitX, Vector2.UnitY, Vector2.UnitX, -Vector2.UnitY];

    private readonly TouchableSearch search = new();
    private readonly List<TouchData> touches = [];

    public delegate void TouchWrapEvent(TouchData touch);

    public delegate void TouchWrapSwipeEvent(TouchData touch, Vector2 direction);

    /// <summary>Raised for every touch, whatever it hits; the same holds for the other events.</summary>
    public event TouchWrapEvent? OnDown;

    public event TouchWrapEvent? OnMove;

    public event TouchWrapEvent? OnUp;

    /// <summary>Raised once for a touch that moves far in a short time; the direction is left, up, right or down.</summary>
    public event TouchWrapSwipeEvent? OnSwipe;

    public bool IsEnabled { get; set; } = true;

    /// <summary>The shortest way that counts as a swipe, as a share of the view's width.</summary>
    public float SwipeMinDist { get; set; } = 0.05f;

    /// <summary>The longest time that a swipe may take, in seconds.</summary>
    public float SwipeMaxTime { get; set; } = 0.2f;

    public void AddTouchable(Touchable touchable) => search.Add(touchable);

    public void RemoveTouchable(Touchable touchable) => search.Touchables.Remove(touchable);

    public int GetNumTouchables() => search.Touchables.Count;

    /// <summary>Sets whether objects can be touched through a camera.</summary>
    public void SetCameraSpaceEnabled(Camera cam, bool ena)
    {
        if (ena)
            search.DisabledSpaces.Remove(cam);
        else
            search.DisabledSpaces.Add(cam);
    }

    /// <summary>Cancels the touches of all objects; the objects do not hear of them again.</summary>
    public void CancelAllTouchables()
    {
        foreach (var touch in touches.FindAll(static touch => touch.Active))
        {
            touch.MyTouchable?.CancelTouch();
            touch.MyTouchable = null;
        }
    }

    /// <summary>Hands a touch over to an object on which it did not begin.</summary>
    public void TriggerTouchOnTouchable(TouchData td, Touchable touchable)
    {
        var position = touchable.Transform.Position;
        td.MyTouchable = touchable;
        td.TouchPlane = App.Stage.MainCamera is { } camera ? TouchPlanes.Facing(camera, position) : default;
        td.DownPlanePos = position;
        touchable.TouchDown(td);
    }

    protected override void OnFrame()
    {
        if (!IsEnabled)
            return;

        if (App.Input.UsesMouse)
            FollowMouse();
        else
            FollowFingers();

        foreach (var touch in touches.ToArray())
        {
            if (touch.Active)
                Tell(touch);
        }

        foreach (var gone in touches.FindAll(static touch => !touch.Active))
        {
            touches.Remove(gone);

            // A finger can disappear without having been lifted.
            if (gone.MyTouchable is { } touchable && touchable.CurTouch == gone)
                touchable.CancelTouch();
        }
    }

    private void FollowMouse()
    {
        var input = App.Input;
        if (input.WasButtonPressed(0) && touches.Count == 0)
        {
            touches.Add(new TouchData(input.MousePosition, 0));
        }
        else if (input.WasButtonReleased(0) && touches.Count > 0)
        {
            touches[0].TPhase = TouchPhase.Ended;
        }
        else
        {
            foreach (var touch in touches)
            {
                // The button can have been released while the manager was disabled.
                touch.Active = input.IsButtonDown(0);
                touch.TPhase = TouchPhase.Moved;

                // Tell adds the time again, so a swipe with the mouse has to be twice as quick as one with a finger.
                touch.ActiveTime += App.Clock.DeltaTime;
            }
        }
    }

    private void FollowFingers()
    {
        foreach (var touch in touches)
            touch.Active = false;

        foreach (var finger in App.Input.Touches)
        {
            var touch = touches.Find(touch => touch.FingerId == finger.Finger);
            if (touch is null)
                touches.Add(touch = new TouchData(finger.Position, finger.Finger));
            else
                (touch.Active, touch.TPhase) = (true, finger.Phase);
            touch.MyTouch = finger;
        }
    }

    private void Tell(TouchData touch)
    {
        switch (touch.TPhase)
        {
            case TouchPhase.Began:
                search.GiveToTouchable(touch);
                Receivers.Tell(OnDown, receiver => receiver(touch));
                break;
            case TouchPhase.Moved:
                touch.MyTouchable?.TouchMove(touch);
                Receivers.Tell(OnMove, receiver => receiver(touch));
                TellSwipe(touch);
                break;
            case TouchPhase.Ended or TouchPhase.Cancelled:
                touch.MyTouchable?.TouchUp(touch);
                Receivers.Tell(OnUp, receiver => receiver(touch));
                touch.Active = false;
                break;
        }

        touch.ActiveTime += App.Clock.DeltaTime;
    }

    private void TellSwipe(TouchData touch)
    {
        var view = App.Stage.MainCamera ?? App.Stage.Cameras.FirstOrDefault();
        if (OnSwipe is null || touch.HasFiredSwipe || touch.ActiveTime >= SwipeMaxTime || view is null)
            return;

        var way = touch.GetPoint() - touch.DownPos;
        if (way.Length() / view.PixelArea.Width <= SwipeMinDist)
            return;

        touch.HasFiredSwipe = true;
        var direction = SwipeDirections.MaxBy(direction => Vector2.Dot(direction, way));
        Receivers.Tell(OnSwipe, receiver => receiver(touch, direction));
    }
}
