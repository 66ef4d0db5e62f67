using System.Numerics;
using Engine.Input;

namespace Engine.UI;

/// <summary>
/// Sends pointer events, typed text and changes of the selection to the objects concerned,
/// before anything else happens in a frame.
/// </summary>
public sealed class UIEvents
{
    private readonly InputState input;
    private readonly Clock clock;
    private readonly PointerSteps steps;
    private readonly PointerEvent mouse = new(PointerEvent.LeftMouse);
    private readonly PointerEvent[] buttons;
    private readonly List<PointerEvent> fingers = [];
    private readonly List<Hit> hits = [];
    private readonly List<WayOut> waysOut = [];
    private SceneObject? selected;
    private int searchedPicture = -1;
    private double deafUntil = double.NegativeInfinity;
    private double deafBesidePanelsUntil = double.NegativeInfinity;

    internal UIEvents(InputState input, Clock clock, Lifecycle lifecycle)
    {
        lifecycle.FocusChanged += OnFocusChanged;
        (this.input, this.clock) = (input, clock);
        steps = new PointerSteps(this);
        buttons = [mouse, new PointerEvent(PointerEvent.RightMouse), new PointerEvent(PointerEvent.MiddleMouse)];
    }

    /// <summary>Everything that finds objects below the pointer. The first entry finds graphics; other code may add more.</summary>
    public List<IRayCaster> RayCasters { get; } = [new CanvasRayCaster()];

    /// <summary>Pixels that a press must move to become a drag. On screens with a higher density, it must move proportionally more.</summary>
    public float DragThreshold { get; set; } = 10f;

    /// <summary>The object that receives typed text; null if there is none, or if it is gone or inactive.</summary>
    public SceneObject? Selected => selected is { IsDestroyed: false, ActiveInHierarchy: true } ? selected : null;

    /// <summary>What a press elsewhere has deselected in this frame.</summary>
    public SceneObject? LeftByPress { get; internal set; }

    /// <summary>Whether selection events are being sent. Meanwhile, the selection cannot be changed again.</summary>
    public bool IsChangingSelection { get; private set; }

    /// <summary>Returns whether a click on the world at a point of the screen would have an effect. If so, the mouse pointer shows that.</summary>
    public Func<Vector2, bool>? IsClickableInWorld { get; set; }

    internal TintFades Fades { get; } = new();

    /// <summary>Selects an object instead of the present one; null selects nothing.</summary>
    public void Select(SceneObject? target)
    {
        if (IsChangingSelection)
        {
            Log.Warning($"{target?.ToString() ?? "Nothing"} cannot be selected while the selection is changing.");
            return;
        }

        if (target == selected)
            return;

        IsChangingSelection = true;
        try
        {
            Dispatch.Send<ISelectionHandler>(selected, static handler => handler.OnDeselected(), includeInactive: true);
            selected = target;
            Dispatch.Send<ISelectionHandler>(target, static handler => handler.OnSelected());
        }
        finally
        {
            IsChangingSelection = false;
        }
    }

    /// <summary>Makes an object do what a click would do, without a pointer.</summary>
    public void Submit(SceneObject target) => Dispatch.Send<ISubmitHandler>(target, static handler => handler.OnSubmit());

    /// <summary>Finds the button that Escape would press.</summary>
    public Button? FindWayOut() => EscapeKey.FindButton(this);

    /// <summary>Finds all buttons that leave something open, including those that are covered.</summary>
    public IEnumerable<Button> FindWaysOut() => EscapeKey.FindAll();

    /// <summary>
    /// Makes Escape call the given action, before it presses any button that was already there.
    /// This ends when the result is disposed.
    /// </summary>
    public WayOut AddWayOut(Action leave) => new(waysOut, leave);

    /// <summary>Whether a click can reach a button, because something of it is uncovered.</summary>
    public bool CanReach(Button button) => EscapeKey.Reach(this, button) is not null;

    /// <summary>Whether a graphic is below a pointer: -1 is the mouse, 0 and above are fingers. 0 works for the mouse too.</summary>
    public bool IsOverUI(int pointer = PointerEvent.LeftMouse) => Find(pointer)?.Hit is { IsUI: true };

    public SceneObject? ObjectUnder(int pointer = PointerEvent.LeftMouse) => Find(pointer)?.Hit?.Object.OrNull();

    /// <summary>Finds everything at a point of the screen, with the topmost first.</summary>
    public List<Hit> RayCastAll(Vector2 screenPoint)
    {
        var found = new List<Hit>();
        Cast(screenPoint, found);
        return found;
    }

    /// <summary>Whether a click on the middle of a control would reach it.</summary>
    public bool IsOnTop(Control control) => TopmostOver(control) is { } top && Dispatch.FindSelectable(top) == control.SceneObject;

    /// <summary>What a click on the middle of a control would hit first; null if the control is outside the screen.</summary>
    public SceneObject? TopmostOver(Control control) => EscapeKey.TopmostAt(this, control, new Vector2(0.5f))?.Object;

    /// <summary>Whether an open screen covers everything else and catches all presses beside it.</summary>
    public bool IsVeiled => Topmost(Vector2.One) is { IsUI: true, Object: var top } && IsBackdrop(top);

    /// <summary>Whether a press at a point of the screen would be ignored, because it was meant for something that is no longer there.</summary>
    public bool IgnoresPressAt(Vector2 screenPoint) => Ignores(Topmost(screenPoint), screenPoint, clock.RealTime);

    /// <summary>
    /// Must be called when an object gets a new meaning, for instance when a list row shows other
    /// data. If something in it was clicked just before, the second half of a double click is
    /// ignored. Buttons with a new text are recognised without this call. If something in it is
    /// pressed, it is not clicked if it has moved away or other texts follow the call.
    /// </summary>
    public void Renew(SceneObject changed)
    {
        steps.Renew(changed);
        foreach (var button in buttons)
            button.Renew(changed);
        foreach (var finger in fingers)
            finger.Renew(changed);
    }

    /// <summary>Ignores presses for some seconds, because something unexpected has just covered what the player wants to press. Only the last call counts.</summary>
    /// <param name="seconds">For how long all presses are ignored.</param>
    /// <param name="besidePanels">For how long those are ignored that would close an open panel because they are beside it.</param>
    public void IgnorePresses(double seconds, double besidePanels = 0) =>
        (deafUntil, deafBesidePanelsUntil) = (clock.RealTime + seconds, clock.RealTime + besidePanels);

    internal void Update()
    {
        LeftByPress = null;
        if (selected is not null && Selected is null)
            Select(null);

        fingers.RemoveAll(finger => !finger.IsDown);
        if (input.Touches.Count > 0)
            input.TakeBack(touch => touch.Phase == TouchPhase.Began && IgnoresPressAt(touch.Position));
        for (var i = 0; i < input.Touches.Count; i++)
            Follow(input.Touches[i]);
        if (fingers.Count == 0 || Array.Exists(buttons, button => button.IsDown))
            FollowMouse();

        // If the selected field contains text, Escape only ends the typing. While a mouse button is held, Escape belongs to the drag.
        if (input.WasKeyPressed(Key.Escape) && !input.IsAnyButtonDown && Selected?.Get<InputField>() is not { IsFocused: true, Text.Length: > 0 })
            LeaveTopmost();

        // A key may have selected another field, which then gets the rest of the typed text.
        for (var i = 0; i < input.Text.Count; i++)
        {
            var step = input.Text[i];
            Dispatch.Send<ISelectionHandler>(Selected, handler => handler.OnTyped(step));
        }
    }

    private void LeaveTopmost()
    {
        var button = FindWayOut();
        if (waysOut is [.., var newest] && newest.SinceFrame >= (button?.ShownSinceFrame ?? 0))
            newest.Leave();
        else
            button?.OnSubmit();
    }

    /// <summary>Whether a press is ignored. This includes the second half of a double click that would hit something else than the first.</summary>
    /// <param name="hit">The object that the press would hit.</param>
    /// <param name="place">The position on the screen.</param>
    /// <param name="time">The time of the window's clock, which cannot be compared with that of the frames.</param>
    private bool Ignores(Hit? hit, Vector2 place, double time)
    {
        var isBesidePanel = hit is { IsUI: true, Object: var top } && IsBackdrop(top);
        return clock.RealTime - clock.RealDeltaTime < (isBesidePanel ? Math.Max(deafUntil, deafBesidePanelsUntil) : deafUntil) || steps.IsStray(hit, place, time);
    }

    /// <summary>When another window gets the focus, releases everything that is held, without causing a click.</summary>
    private void OnFocusChanged(bool focus)
    {
        if (focus)
            return;

        foreach (var pointer in buttons.Concat(fingers))
            pointer.ClickTarget = null;
        input.ReleaseAll();
    }

    private PointerEvent? Find(int pointer)
    {
        if (pointer < 0)
            return fingers.Count > 0 ? fingers[0] : mouse;
        return fingers.Find(finger => finger.Id == pointer) ?? (pointer == 0 ? mouse : null);
    }

    private void FollowMouse()
    {
        var turned = input.Wheel != Vector2.Zero;
        var isBusy = turned || mouse.Position != input.MousePosition;
        for (var i = 0; i < buttons.Length; i++)
            isBusy |= input.WasButtonPressed(i) || input.WasButtonReleased(i);

        var hit = mouse.Hit;
        if (isBusy || searchedPicture != App.Stage.PictureVersion)
        {
            searchedPicture = App.Stage.PictureVersion;
            hit = Topmost(input.MousePosition);
            if (!input.IsAnyButtonDown && (isBusy || hit?.Object != mouse.Hit?.Object))
                App.Platform.Cursor = CursorOver(hit);
        }

        foreach (var button in buttons)
        {
            button.Delta = input.MousePosition - button.Position;
            button.Position = input.MousePosition;
            button.Wheel = input.Wheel;
            button.Hit = hit;
            button.Time = input.ButtonTime;
        }

        steps.Hover(mouse);
        if (turned)
            steps.Wheel(mouse);
        for (var i = 0; i < buttons.Length; i++)
        {
            if (input.WasButtonPressed(i) && Ignores(hit, input.MousePosition, input.ButtonTime))
                input.TakeBack(i);
            else if (input.WasButtonPressed(i))
                steps.Press(buttons[i]);
            else
                steps.Move(buttons[i]);
            if (input.WasButtonReleased(i))
                steps.Release(buttons[i]);
        }
    }

    private Cursor CursorOver(Hit? hit)
    {
        if (hit is not { IsUI: true } && IsClickableInWorld?.Invoke(input.MousePosition) == true)
            return Cursor.Hand;

        var handler = Dispatch.FindSelectable(hit?.Object) ?? Dispatch.FindHandler(hit?.Object, PointerEventKind.Click);
        return handler?.Get<Control>() switch
        {
            { IsInteractable: false } => Cursor.Arrow,
            InputField => Cursor.Text,
            _ => handler is null || IsBackdrop(handler) ? Cursor.Arrow : Cursor.Hand,
        };
    }

    /// <summary>Whether an object fills most of its canvas. Such an object only serves to catch clicks beside a panel.</summary>
    internal static bool IsBackdrop(SceneObject handler) =>
        handler.Transform is RectTransform rect && handler.Transform.GetInParents<Canvas>()?.RootCanvas.RectTransform is { } whole
        && rect.Width * rect.Height > whole.Width * whole.Height / 2f;

    private void Follow(Touch touch)
    {
        var finger = fingers.Find(finger => finger.Id == touch.Finger);
        if (finger is null)
            fingers.Add(finger = new PointerEvent(touch.Finger));

        finger.Position = touch.Position;
        finger.Delta = touch.Delta;
        finger.Time = clock.RealTime;
        if (touch.Phase != TouchPhase.Stationary)
            finger.Hit = Topmost(touch.Position);

        steps.Hover(finger);
        if (touch.Phase == TouchPhase.Began)
            steps.Press(finger);
        else
            steps.Move(finger);

        if (touch.Phase == TouchPhase.Cancelled)
            finger.ClickTarget = null;
        if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
        {
            steps.Release(finger);
            steps.Leave(finger);
        }
    }

    private Hit? Topmost(Vector2 screenPoint)
    {
        hits.Clear();
        Cast(screenPoint, hits);
        return hits.Count > 0 ? hits[0] : null;
    }

    private void Cast(Vector2 screenPoint, List<Hit> found)
    {
        foreach (var caster in RayCasters)
            caster.Cast(screenPoint, found);
        found.Sort(Hit.Compare);
    }
}
