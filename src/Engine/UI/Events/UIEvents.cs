using System.Numerics;
using Engine.Input;

namespace Engine.UI;

/// <summary>Brings pointers, typing and the selection to the objects that they concern, before anything else runs in a frame.</summary>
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

    internal UIEvents(InputState input, Clock clock, Lifecycle lifecycle)
    {
        lifecycle.FocusChanged += OnFocusChanged;
        (this.input, this.clock) = (input, clock);
        steps = new PointerSteps(this);
        buttons = [mouse, new PointerEvent(PointerEvent.RightMouse), new PointerEvent(PointerEvent.MiddleMouse)];
    }

    /// <summary>All that can be hit: canvases, and what else registers here.</summary>
    public List<IRayCaster> RayCasters { get; } = [new CanvasRayCaster()];

    /// <summary>Pixels that a press has to move to become a drag; on a denser screen as many more.</summary>
    public float DragThreshold { get; set; } = 10f;

    /// <summary>The one object that takes typing; none while it is gone or inactive.</summary>
    public SceneObject? Selected => selected is { IsDestroyed: false, ActiveInHierarchy: true } ? selected : null;

    /// <summary>True inside selection events, where the selection cannot be changed again.</summary>
    public bool IsChangingSelection { get; private set; }

    /// <summary>Says whether a click at a point of the screen would do something where no graphic lies. The pointer then shows it.</summary>
    public Func<Vector2, bool>? IsClickableInWorld { get; set; }

    internal TintFades Fades { get; } = new();

    /// <summary>Selects an object in place of the present one, or nothing.</summary>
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

    /// <summary>Makes an object do what a click would, without a pointer.</summary>
    public void Submit(SceneObject target) => Dispatch.Send<ISubmitHandler>(target, static handler => handler.OnSubmit());

    /// <summary>The button that Escape would press.</summary>
    public Button? FindWayOut() => EscapeKey.FindButton(this);

    /// <summary>The buttons that leave what is open, also those that lie behind something.</summary>
    public IEnumerable<Button> FindWaysOut() => EscapeKey.FindAll();

    /// <summary>Lets Escape leave what is open from now on, before it presses any button that was there already.</summary>
    public WayOut AddWayOut(Action leave) => new(waysOut, leave);

    /// <summary>Whether a click could reach a button, and nothing lies over it.</summary>
    public bool CanReach(Button button) => EscapeKey.Reach(this, button) is not null;

    /// <summary>Whether a graphic is below a pointer: -1 for the mouse, from 0 on for fingers. 0 also answers for the mouse.</summary>
    public bool IsOverUI(int pointer = PointerEvent.LeftMouse) => Find(pointer)?.Hit is { IsUI: true };

    public SceneObject? ObjectUnder(int pointer = PointerEvent.LeftMouse) => Find(pointer)?.Hit?.Object.OrNull();

    /// <summary>All that lies below a point of the screen, topmost first.</summary>
    public List<Hit> RayCastAll(Vector2 screenPoint)
    {
        var found = new List<Hit>();
        Cast(screenPoint, found);
        return found;
    }

    /// <summary>Whether a click on the middle of a control would reach it.</summary>
    public bool IsOnTop(Control control) =>
        EscapeKey.TopmostAt(this, control, new Vector2(0.5f)) is { } hit && Dispatch.FindSelectable(hit.Object) == control.SceneObject;

    /// <summary>Whether a screen lies over everything else and catches all that is pressed beside it.</summary>
    public bool IsVeiled => Topmost(Vector2.One) is { IsUI: true, Object: var top } && IsBackdrop(top);

    /// <summary>Whether a press at a point of the screen would go nowhere, since it was meant for what is no longer there.</summary>
    public bool IgnoresPressAt(Vector2 screenPoint) => Ignores(Topmost(screenPoint), screenPoint, clock.RealTime);

    /// <summary>
    /// Tells that an object stands for something else from now on, as a row does that shows another model. What was clicked
    /// in it before then does not take the second half of a double click. A button with other words need not be told of.
    /// </summary>
    public void Renew(SceneObject changed) => steps.Renew(changed);

    /// <summary>Lets presses go nowhere for a while, since something that nobody expects has just covered what they are meant for.</summary>
    public void IgnorePresses(double seconds) => deafUntil = clock.RealTime + seconds;

    internal void Update()
    {
        if (selected is not null && Selected is null)
            Select(null);

        fingers.RemoveAll(finger => !finger.IsDown);
        if (input.Touches.Count > 0)
            input.TakeBack(touch => touch.Phase == TouchPhase.Began && IgnoresPressAt(touch.Position));
        for (var i = 0; i < input.Touches.Count; i++)
            Follow(input.Touches[i]);
        if (fingers.Count == 0 || Array.Exists(buttons, button => button.IsDown))
            FollowMouse();

        // Where something has been typed, the key only ends the typing; while something is held, it belongs to the drag.
        if (input.WasKeyPressed(Key.Escape) && !input.IsAnyButtonDown && Selected?.Get<InputField>() is not { IsFocused: true, Text.Length: > 0 })
            LeaveTopmost();

        // A key may have led to another field, to which the rest belongs.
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

    /// <summary>The second half of a double click is meant for what the first has met.</summary>
    /// <param name="hit">What the press meets.</param>
    /// <param name="place">Where on the screen.</param>
    /// <param name="time">By the clock of the window, which says nothing of that of the frames.</param>
    private bool Ignores(Hit? hit, Vector2 place, double time) => clock.RealTime - clock.RealDeltaTime < deafUntil || steps.IsStray(hit, place, time);

    /// <summary>What is held when another window gets the keyboard is let go without being clicked.</summary>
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
            if (isBusy || hit?.Object != mouse.Hit?.Object)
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

    /// <summary>What fills most of its canvas only catches stray clicks.</summary>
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
