using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>
/// Turns drags, the mouse wheel and the glide after a drag into a scroll position between a start and an end. It does not move
/// the content itself. The position grows when the content moves up, or to the left.
/// </summary>
public sealed class ScrollRectZephra : Component, IDragHandler, IWheelHandler
{
    private const float MouseScrollVelocity = 60f;
    private const float LeastGlide = 0.01f;

    /// <summary>If the pointer has been still for longer than this many seconds when it lets go, the content does not glide on.</summary>
    private const double LongestPauseBeforeGlide = 0.1;

    private Canvas? rootCanvas;
    private Vector2 lastPoint;
    private double lastDragTime;
    private bool decelerateScrollRect;
    private float currentScrollingSpeed;
    private float acceleration;

    /// <summary>How far the wheel has turned the content beyond what the top speed has let pass.</summary>
    private float restOfTurn;

    public event ScrollRectScrollEvent? OnScrolled;

    public event ScrollRectDragEvent? OnDragStart;

    public event ScrollRectDragEvent? OnDragStop;

    public bool ScrollVertical { get; set; }

    public float GlobalScrollPosition { get; private set; }

    public float EndScrollPosition { get; set; }

    public float StartScrollPosition { get; set; }

    /// <summary>In screen lengths per second.</summary>
    public float TopSpeed { get; set; }

    /// <summary>In screen lengths per second, per second.</summary>
    public float Deceleration { get; set; }

    public bool LockScroll { get; set; }

    private float ScreenLength => ScrollVertical ? App.Screen.Height : App.Screen.Width;

    /// <summary>Changes the position without raising an event. The caller has to move the content.</summary>
    /// <returns>The distance moved.</returns>
    public float ScrollTo(float position)
    {
        var before = GlobalScrollPosition;
        GlobalScrollPosition = position > EndScrollPosition ? EndScrollPosition : MathF.Max(position, StartScrollPosition);
        return GlobalScrollPosition - before;
    }

    public void Reset()
    {
        GlobalScrollPosition = restOfTurn = 0f;
        decelerateScrollRect = false;
    }

    public void OnDragBegan(PointerEvent e)
    {
        if (!e.IsPrimary)
            return;

        decelerateScrollRect = false;
        currentScrollingSpeed = restOfTurn = 0f;

        // The movement by which the drag was recognised is part of the drag.
        lastPoint = PointOnCanvas(e.Position - e.Delta);
        if (!LockScroll)
            Receivers.Tell(OnDragStart, static receiver => receiver());
    }

    public void OnDrag(PointerEvent e)
    {
        if (LockScroll || !e.IsPrimary)
            return;

        var point = PointOnCanvas(e.Position);
        var delta = point - lastPoint;
        lastPoint = point;
        lastDragTime = App.Clock.Time;
        UpdateScroll(delta);
    }

    public void OnDragEnded(PointerEvent e)
    {
        if (!e.IsPrimary)
            return;

        if (App.Clock.Time - lastDragTime > LongestPauseBeforeGlide)
            currentScrollingSpeed = 0f;
        acceleration = MathF.Abs(Deceleration * ScreenLength) * (currentScrollingSpeed > 0f ? -1f : 1f);
        decelerateScrollRect = !LockScroll;
        Receivers.Tell(OnDragStop, static receiver => receiver());
    }

    public void OnWheel(PointerEvent e)
    {
        if (LockScroll)
            return;

        decelerateScrollRect = false;
        restOfTurn += (ScrollVertical ? -e.Wheel.Y : e.Wheel.X) * MouseScrollVelocity;
    }

    protected override void OnFrame()
    {
        if (LockScroll)
            (decelerateScrollRect, restOfTurn) = (false, 0f);
        if (restOfTurn != 0f)
            FollowWheel();
        if (!decelerateScrollRect)
            return;

        var seconds = App.Clock.DeltaTime;
        var asked = seconds * currentScrollingSpeed;
        currentScrollingSpeed += seconds * acceleration;
        var moved = RestrictDeltaMovement(asked);
        if (MathF.Abs(moved) < LeastGlide || (moved < 0f && currentScrollingSpeed > 0f) || (moved > 0f && currentScrollingSpeed < 0f))
            decelerateScrollRect = false;
        Move(moved, asked);
    }

    protected override void OnRemoved()
    {
        OnScrolled = null;
        OnDragStart = null;
        OnDragStop = null;
    }

    private Vector2 PointOnCanvas(Vector2 screenPoint)
    {
        rootCanvas = rootCanvas.OrNull() ?? Managers.UIManager.RootCanvas ?? this.GetRootCanvas();
        if (rootCanvas is null)
            return screenPoint;

        ScreenPoint.TryToLocal(rootCanvas.RectTransform, screenPoint, rootCanvas.Camera, out var point);
        return point;
    }

    private void FollowWheel()
    {
        var asked = restOfTurn;
        var moved = RestrictDeltaMovement(asked);
        restOfTurn = moved == 0f ? 0f : asked - moved;
        Move(moved, asked);
    }

    private void UpdateScroll(Vector2 delta)
    {
        var asked = ScrollVertical ? delta.Y : -delta.X;
        var moved = RestrictDeltaMovement(asked);
        var seconds = App.Clock.DeltaTime;
        currentScrollingSpeed = seconds > 0f ? moved / seconds : 0f;
        Move(moved, asked);
    }

    private float RestrictDeltaMovement(float movement)
    {
        movement = MathF.Max(movement, StartScrollPosition - GlobalScrollPosition);
        movement = MathF.Min(movement, EndScrollPosition - GlobalScrollPosition);
        var most = App.Clock.DeltaTime * MathF.Abs(TopSpeed * ScreenLength);
        return Math.Clamp(movement, -most, most);
    }

    private void Move(float moved, float asked)
    {
        GlobalScrollPosition += moved;
        Receivers.Tell(OnScrolled, (moved, asked), static (receiver, way) => receiver(way.moved, way.asked));
    }
}
