/*
 * Extends a button with four listener lists, each invoked after the base class has handled the
 * same pointer event. Press and release reach the listeners only if the event is primary; enter
 * and leave have no such condition.
 */
using Engine.UI;

namespace Zephra.UI;

/// <summary>A button that also reports when the pointer is pressed, released, enters or leaves.</summary>
public sealed class StatesButton : Button
{
    /// <summary>
    /// Assigning a new list drops the listeners added to the old one.
    /// </summary>
    public Listeners OnMouseDown { get; set; } = new();

    public Listeners OnMouseUp { get; set; } = new();

    public Listeners OnMouseEnter { get; set; } = new();

    public Listeners OnMouseExit { get; set; } = new();

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.IsPrimary)
            OnMouseDown.Invoke();
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (e.IsPrimary)
            OnMouseUp.Invoke();
    }

    public override void OnPointerEnter(PointerEvent e)
    {
        base.OnPointerEnter(e);
        OnMouseEnter.Invoke();
    }

    public override void OnPointerExit(PointerEvent e)
    {
        base.OnPointerExit(e);
        OnMouseExit.Invoke();
    }
}
