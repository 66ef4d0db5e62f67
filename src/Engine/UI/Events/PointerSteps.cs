/*
 * Turns the position, hit and time that UIEvents writes into a PointerEvent into hover, press,
 * drag, click and wheel events. UIEvents calls Hover first, then Press or Move, then Release.
 * Press settles which objects take part and stores them in the PointerEvent; Move and Release read
 * them from there, so a handler that changes Pressed or Dragged redirects the later steps. What
 * outlasts a call here is the click history, which all pointers share.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>Follows a press from beginning to end: decides which object gets it, when it becomes a drag, and whether it was a click.</summary>
internal sealed class PointerSteps(UIEvents events)
{
    private readonly DoubleClicks clicks = new();
    private readonly List<SceneObject> left = [];
    private readonly List<SceneObject> entered = [];

    /// <summary>The distance in pixels within which a pointer counts as not moved.</summary>
    private float Reach => events.DragThreshold * App.Screen.Density;

    /// <summary>
    /// Compares the old and new chains from the hit object up to the root, so that shared parents
    /// hear nothing. Going from one child of a panel to its sibling sends Exit to the first and
    /// Enter to the second, but neither to the panel.
    /// </summary>
    public void Hover(PointerEvent e)
    {
        var target = e.Hit?.Object.OrNull();
        var hovered = e.Hovered;
        if (target == (hovered.Count > 0 ? hovered[0] : null))
            return;

        left.Clear();
        left.AddRange(hovered);
        hovered.Clear();
        for (var at = target?.Transform; at is not null; at = at.Parent)
            hovered.Add(at.SceneObject);
        entered.Clear();
        entered.AddRange(hovered);

        foreach (var sceneObject in left)
        {
            if (!entered.Contains(sceneObject))
                Dispatch.Send(sceneObject, PointerEventKind.Exit, e);
        }

        foreach (var sceneObject in entered)
        {
            if (!left.Contains(sceneObject))
                Dispatch.Send(sceneObject, PointerEventKind.Enter, e);
        }
    }

    public void Leave(PointerEvent e)
    {
        left.Clear();
        left.AddRange(e.Hovered);
        e.Hovered.Clear();
        foreach (var sceneObject in left)
            Dispatch.Send(sceneObject, PointerEventKind.Exit, e);
    }

    public void Wheel(PointerEvent e) =>
        Dispatch.Send(Dispatch.FindHandler(e.Hit?.Object, PointerEventKind.Wheel), PointerEventKind.Wheel, e);

    public bool IsStray(Hit? hit, Vector2 place, double time) => clicks.IsStray(hit, place, time, Reach);

    public void Renew(SceneObject changed) => clicks.Renew(changed);

    public void Press(PointerEvent e)
    {
        var target = e.Hit?.Object;
        var click = Dispatch.FindHandler(target, PointerEventKind.Click);
        // This must be worked out before the fields below are overwritten, as it compares with the
        // previous press. PressTime starts at negative infinity, so a pointer's first press always
        // counts as 1.
        var repeats = target == e.PressHit?.Object && e.Time - e.PressTime < DoubleClicks.Longest &&
            IsNearPress(e);

        e.Clicks = repeats ? e.Clicks + 1 : 1;
        e.IsDown = true;
        e.IsDragging = false;
        // Reset before DragPrepared is sent, so a handler's choice holds for this press only.
        e.UsesDragThreshold = true;
        e.PressTime = e.Time;
        e.PressPosition = e.Position;
        e.PressHit = e.Hit;
        e.PressControl = DoubleClicks.ControlOf(e.Hit);
        e.ClickTarget = click;
        e.ForgetRenewed();
        e.Pressed = Dispatch.FindHandler(target, PointerEventKind.Down) ?? click;
        e.Dragged = Dispatch.FindHandler(target, PointerEventKind.Drag);

        // LeftByPress is set before Select, so OnDeselected handlers can already read it.
        if (events.Selected is { } selected && Dispatch.FindSelectable(target) != selected && !events.IsChangingSelection)
        {
            events.LeftByPress = selected;
            events.Select(null);
        }

        Dispatch.Send(e.Pressed, PointerEventKind.Down, e);
        Dispatch.Send(e.Dragged, PointerEventKind.DragPrepared, e);
    }

    public void Move(PointerEvent e)
    {
        if (!e.IsDown || e.Delta == Vector2.Zero || e.Dragged is null)
            return;

        if (!e.IsDragging)
        {
            if (e.UsesDragThreshold && IsNearPress(e))
                return;

            e.IsDragging = true;
            Dispatch.Send(e.Dragged, PointerEventKind.DragBegan, e);
            // The drag takes the press away from another object, which gets its Up now. Pressed is
            // cleared first, so Release sends no second one. If one object has both, it keeps its
            // click target and can still be clicked after the drag.
            if (e.Pressed != e.Dragged)
            {
                var pressed = e.Pressed;
                e.Pressed = null;
                e.ClickTarget = null;
                Dispatch.Send(pressed, PointerEventKind.Up, e);
            }
        }

        Dispatch.Send(e.Dragged, PointerEventKind.Drag, e);
    }

    public void Release(PointerEvent e)
    {
        if (!e.IsDown)
            return;

        e.IsDown = false;

        // The check is repeated here, because what the first half of a double click has opened may appear only while the second half is held.
        var isStray = IsStray(e.PressHit, e.PressPosition, e.PressTime);
        if (!e.IsDragging && IsNearPress(e))
            clicks.Add(e.PressControl, e.PressPosition, e.Time);
        Dispatch.Send(e.Pressed, PointerEventKind.Up, e);

        // ClickTarget is read after Up was sent, so a target destroyed by that handler gets no
        // click. A cancelled touch or lost focus has cleared it earlier, which leaves Up but no
        // Click.
        if (!isStray && e.ClickTarget.IsAlive() && !e.SaysSomethingElse
            && (e.ClickTarget == Dispatch.FindHandler(e.Hit?.Object, PointerEventKind.Click) || HasMovedAway(e)))
            Dispatch.Send(e.ClickTarget, PointerEventKind.Click, e);

        if (e.IsDragging)
            Dispatch.Send(e.Dragged, PointerEventKind.DragEnded, e);
        e.IsDragging = false;
        e.Pressed = null;
        e.Dragged = null;
    }

    /// <summary>Whether what was pressed has moved on while the pointer rested, as when a list above it grows.</summary>
    private bool HasMovedAway(PointerEvent e) => e.Renewed is null && IsNearPress(e) && e.ClickTarget!.Get<Control>() is { } control && events.IsOnTop(control);

    /// <summary>
    /// With a threshold of 10 and a density of 2, 19 pixels are still near, while 20 start a drag.
    /// </summary>
    private bool IsNearPress(PointerEvent e) => Vector2.Distance(e.Position, e.PressPosition) < Reach;
}
