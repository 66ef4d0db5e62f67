using System.Numerics;

namespace Engine.UI;

/// <summary>Scrolls its content behind a viewport, by dragging, by the mouse wheel or by code.</summary>
public class ScrollView : Component, IDragHandler, IWheelHandler
{
    private const float SlowestGlide = 1f;
    private const float VelocityFollowing = 10f;
    private const float RubberStiffness = 0.55f;

    /// <summary>Smaller differences than this come from rounding and do not count as movement.</summary>
    private const float Slack = 0.01f;

    private RectTransform? content;
    private RectTransform? viewport;
    private Vector2 dragStart;
    private Vector2 contentStart;
    private Vector2 lastPlace;
    private (Rect View, Rect Content) seen;

    /// <summary>
    /// Raised with the normalised position when content or viewport were moved or resized,
    /// whatever the reason. At most once per frame.
    /// </summary>
    public Listeners<Vector2> Moved { get; set; } = new();

    public RectTransform? Content
    {
        get => content.OrNull();
        set => content = value;
    }

    /// <summary>The rectangle through which the content is seen. The default is the scroll view's own rectangle.</summary>
    public RectTransform Viewport
    {
        get => viewport.OrNull() ?? RectTransform;
        set => viewport = value;
    }

    public bool Horizontal { get; set; } = true;

    public bool Vertical { get; set; } = true;

    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;

    /// <summary>Roughly the seconds in which content returns after it was pulled beyond its end.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Whether the content keeps moving when it is released.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>The fraction of the velocity that remains after a second.</summary>
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>Units that the content moves for each notch of the wheel.</summary>
    public float WheelStep { get; set; } = 60f;

    /// <summary>The velocity of the content, in units per second.</summary>
    [NotAuthored]
    public Vector2 Velocity { get; set; }

    public bool IsDragged { get; private set; }

    /// <summary>The scroll position: (0, 0) shows the lower-left corner of the content, (1, 1) the upper-right one.</summary>
    [NotAuthored]
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set
        {
            HorizontalPosition = value.X;
            VerticalPosition = value.Y;
        }
    }

    /// <summary>The horizontal scroll position: 0 at the left end, 1 at the right end.</summary>
    [NotAuthored]
    public float HorizontalPosition
    {
        get => GetPosition(0);
        set => SetPosition(0, value);
    }

    /// <summary>The vertical scroll position: 0 at the bottom, 1 at the top.</summary>
    [NotAuthored]
    public float VerticalPosition
    {
        get => GetPosition(1);
        set => SetPosition(1, value);
    }

    public void Stop() => Velocity = Vector2.Zero;

    /// <summary>Cancels a drag that turns out to be meant for something else. The content returns to where it was before the drag.</summary>
    public void TakeBackDrag()
    {
        if (!IsDragged || Content is not { } moved)
            return;

        IsDragged = false;
        Stop();
        MoveTo(moved, contentStart);
    }

    public virtual void OnDragPrepared(PointerEvent e)
    {
        if (e.IsPrimary)
            Stop();
    }

    public virtual void OnDragBegan(PointerEvent e)
    {
        // The drag includes the movement that made the press a drag.
        var from = e.Position - e.Delta;
        if (!e.IsPrimary || Content is not { } moved || !ScreenPoint.TryToLocal(Viewport, from, e.PressCamera, out dragStart))
            return;

        IsDragged = true;
        contentStart = moved.AnchoredPosition;
        lastPlace = contentStart;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!e.IsPrimary || !IsDragged || Content is not { } moved || !ScreenPoint.TryToLocal(Viewport, e.Position, e.PressCamera, out var now))
            return;

        MoveTo(moved, contentStart + now - dragStart);
        var beyond = Overshoot(Viewport.Area, ContentArea(moved));
        if (Movement == ScrollMovement.Clamped)
            MoveTo(moved, moved.AnchoredPosition + beyond);
        else if (Movement == ScrollMovement.Elastic)
            MoveTo(moved, moved.AnchoredPosition + beyond - new Vector2(Stretch(beyond.X, Viewport.Width), Stretch(beyond.Y, Viewport.Height)));
    }

    public virtual void OnDragEnded(PointerEvent e)
    {
        if (e.IsPrimary)
            IsDragged = false;
    }

    public virtual void OnWheel(PointerEvent e)
    {
        if (Content is not { } moved)
            return;

        var notches = e.Wheel;
        var way = Vertical ? new Vector2(-notches.X, -notches.Y) : new Vector2(notches.Y - notches.X, 0f);
        Stop();
        MoveTo(moved, moved.AnchoredPosition + way * WheelStep);
        if (Movement != ScrollMovement.Unrestricted)
            MoveTo(moved, moved.AnchoredPosition + Overshoot(Viewport.Area, ContentArea(moved)));
    }

    protected override void OnLateFrame()
    {
        if (Content is not { } moved)
            return;

        var seconds = App.Clock.RealDeltaTime;
        if (seconds > 0f)
        {
            if (IsDragged)
                FollowDrag(moved, seconds);
            else
                Glide(moved, seconds);
        }

        var now = (Viewport.Area, AreaInView(moved));
        if (IsSame(now.Item1, seen.View) && IsSame(now.Item2, seen.Content))
            return;

        seen = now;
        Moved.Invoke(NormalizedPosition);
    }

    protected override void OnDisabled()
    {
        IsDragged = false;
        Stop();
    }

    /// <summary>
    /// How far the content must move to fill the viewport again. Content that is smaller than the
    /// viewport stays at the side of its pivot.
    /// </summary>
    private static Vector2 Overshoot(Rect view, Rect area)
    {
        return new Vector2(Axis(view.XMin, view.XMax, area.XMin, area.XMax), Axis(view.YMin, view.YMax, area.YMin, area.YMax));

        static float Axis(float viewMin, float viewMax, float min, float max) =>
            min > viewMin + Slack ? viewMin - min : max < viewMax - Slack ? viewMax - max : 0f;
    }

    /// <summary>
    /// How far content moves if it is pulled beyond its end: the farther it is pulled, the less
    /// it follows, and never by a whole viewport.
    /// </summary>
    private static float Stretch(float beyond, float viewSize) =>
        viewSize <= 0f ? 0f : MathF.Sign(beyond) * viewSize * (1f - 1f / (MathF.Abs(beyond) * RubberStiffness / viewSize + 1f));

    private void FollowDrag(RectTransform moved, float seconds)
    {
        var place = moved.AnchoredPosition;
        if (HasInertia)
            Velocity = Vector2.Lerp(Velocity, (place - lastPlace) / seconds, Maths.Clamp01(seconds * VelocityFollowing));
        lastPlace = place;
    }

    private void Glide(RectTransform moved, float seconds)
    {
        var beyond = Movement == ScrollMovement.Unrestricted ? Vector2.Zero : Overshoot(Viewport.Area, ContentArea(moved));
        if (Velocity == Vector2.Zero && beyond == Vector2.Zero)
            return;

        var place = moved.AnchoredPosition;
        var velocity = Velocity;
        for (var axis = 0; axis < 2; axis++)
        {
            if (beyond[axis] != 0f && Movement == ScrollMovement.Elastic)
            {
                var step = -beyond[axis];
                (step, velocity[axis]) = SpringBack(step, velocity[axis], seconds);
                place[axis] += beyond[axis] + step;
            }
            else
            {
                velocity[axis] = HasInertia ? velocity[axis] * MathF.Pow(DecelerationRate, seconds) : 0f;
                if (MathF.Abs(velocity[axis]) < SlowestGlide)
                    velocity[axis] = 0f;
                place[axis] += velocity[axis] * seconds;
            }
        }

        MoveTo(moved, place);
        if (Movement == ScrollMovement.Clamped)
        {
            beyond = Overshoot(Viewport.Area, ContentArea(moved));
            MoveTo(moved, moved.AnchoredPosition + beyond);
            velocity = new Vector2(beyond.X == 0f ? velocity.X : 0f, beyond.Y == 0f ? velocity.Y : 0f);
        }

        Velocity = velocity;
    }

    /// <summary>Returns the distance from the end and the velocity of a spring after the given time. The spring does not overshoot.</summary>
    private (float Distance, float Velocity) SpringBack(float distance, float velocity, float seconds)
    {
        var pull = 2f / MathF.Max(0.001f, Elasticity);
        var fading = MathF.Exp(-pull * seconds);
        var drive = velocity + pull * distance;
        var left = (distance + drive * seconds) * fading;
        return MathF.Abs(left) < Slack ? (0f, 0f) : (left, (velocity - pull * drive * seconds) * fading);
    }

    private void MoveTo(RectTransform moved, Vector2 place)
    {
        var present = moved.AnchoredPosition;
        moved.AnchoredPosition = new Vector2(Horizontal ? place.X : present.X, Vertical ? place.Y : present.Y);
    }

    private static bool IsSame(Rect a, Rect b) =>
        MathF.Max(MathF.Abs(a.X - b.X), MathF.Abs(a.Y - b.Y)) < Slack && MathF.Max(MathF.Abs(a.Width - b.Width), MathF.Abs(a.Height - b.Height)) < Slack;

    private Rect AreaInView(RectTransform moved)
    {
        var view = Viewport;
        var area = moved.Area;
        var a = view.WorldToLocalPoint(moved.LocalToWorldPoint(new Vector3(area.Min, 0f)));
        var b = view.WorldToLocalPoint(moved.LocalToWorldPoint(new Vector3(area.Max, 0f)));
        return Rect.FromEdges(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));
    }

    /// <summary>The area of the content in the viewport's space. If the content is smaller than the viewport, this includes the free space.</summary>
    private Rect ContentArea(RectTransform moved)
    {
        var area = AreaInView(moved);
        var free = Vector2.Max(Vector2.Zero, Viewport.Size - area.Size);
        return new Rect(area.Min - free * moved.Pivot, area.Size + free);
    }

    private float GetPosition(int axis)
    {
        if (Content is not { } moved)
            return 0f;

        var view = Viewport.Area;
        var area = ContentArea(moved);
        var hidden = area.Size[axis] - view.Size[axis];
        return hidden <= 0.001f ? (axis == 0 ? 0f : 1f) : (view.Min[axis] - area.Min[axis]) / hidden;
    }

    private void SetPosition(int axis, float value)
    {
        if (Content is not { } moved)
            return;

        if (!App.Layout.IsRebuilding)
            App.Layout.ForceAll();

        var view = Viewport.Area;
        var area = ContentArea(moved);
        var place = moved.AnchoredPosition;
        place[axis] += view.Min[axis] - value * (area.Size[axis] - view.Size[axis]) - area.Min[axis];
        moved.AnchoredPosition = place;

        var velocity = Velocity;
        velocity[axis] = 0f;
        Velocity = velocity;
    }
}
