using System.Numerics;

namespace Engine.UI;

/// <summary>A control with a handle on a track, which stands for a number. The lowest value is at the left.</summary>
public class Slider : Control, IDragHandler
{
    private RectTransform? handle;
    private RectTransform? fill;
    private float min;
    private float max = 1f;
    private float value;
    private bool isHeld;
    private float grip;

    /// <summary>Raised with the new value, only if it has changed.</summary>
    public Listeners<float> Changed { get; set; } = new();

    /// <summary>The handle. It moves along its parent, which is the track.</summary>
    public RectTransform? Handle
    {
        get => handle.OrNull();
        set
        {
            handle = value;
            Place();
        }
    }

    /// <summary>A rectangle that covers its parent from the left up to the value.</summary>
    public RectTransform? Fill
    {
        get => fill.OrNull();
        set
        {
            fill = value;
            Place();
        }
    }

    public float Min
    {
        get => min;
        set
        {
            min = value;
            Set(this.value, notify: true);
            Place();
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Set(this.value, notify: true);
            Place();
        }
    }

    public float Value
    {
        get => value;
        set => Set(value, notify: true);
    }

    /// <summary>The position of the value between minimum and maximum, from 0 to 1.</summary>
    public float Fraction => Maths.InverseLerp(min, max, value);

    private RectTransform Track => Handle?.Parent as RectTransform ?? RectTransform;

    public void SetSilently(float newValue) => Set(newValue, notify: false);

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        isHeld = e.IsPrimary && IsInteractable;
        if (!isHeld || !TryFindPlace(e, out var place))
            return;

        // If the player takes the handle itself, the value stays the same until the pointer moves.
        if (Handle is { } taken && ScreenPoint.IsInside(taken, e.Position, e.PressCamera))
        {
            grip = place - Fraction;
            return;
        }

        grip = 0f;
        Value = Maths.Lerp(min, max, place);
    }

    public virtual void OnDragPrepared(PointerEvent e) => e.UsesDragThreshold = false;

    public virtual void OnDragBegan(PointerEvent e)
    {
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (isHeld && e.IsPrimary && IsInteractable && TryFindPlace(e, out var place))
            Value = Maths.Lerp(min, max, place - grip);
    }

    public virtual void OnDragEnded(PointerEvent e) => isHeld = false;

    private bool TryFindPlace(PointerEvent e, out float place)
    {
        place = 0f;
        var track = Track;
        if (track.Width <= 0f || !ScreenPoint.TryToLocal(track, e.Position, e.PressCamera, out var local))
            return false;

        place = (local.X - track.Area.XMin) / track.Width;
        return true;
    }

    private void Set(float wanted, bool notify)
    {
        wanted = MathF.Max(min, MathF.Min(max, wanted));
        if (wanted == value || float.IsNaN(wanted))
            return;

        value = wanted;
        Place();
        if (notify)
            Changed.Invoke(value);
    }

    private void Place()
    {
        if (Handle is { } moved)
        {
            moved.AnchorMin = new Vector2(Fraction, moved.AnchorMin.Y);
            moved.AnchorMax = new Vector2(Fraction, moved.AnchorMax.Y);
        }

        if (Fill is { } covering)
        {
            covering.AnchorMin = new Vector2(0f, covering.AnchorMin.Y);
            covering.AnchorMax = new Vector2(Fraction, covering.AnchorMax.Y);
        }
    }
}
