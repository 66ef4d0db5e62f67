using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Input;

/// <summary>
/// The state of mouse, keys, touches and typed text in the present frame. The window, or a
/// test, reports input through the Feed methods; it becomes visible when the next frame begins.
/// </summary>
public sealed class InputState
{
    private const int ButtonCount = 5;

    /// <summary>The value of <see cref="WheelAxis"/> for one notch of the mouse wheel.</summary>
    private const float AxisPerNotch = 0.1f;

    private readonly Clock clock;
    private readonly Switch[] buttons = [.. Enumerable.Range(0, ButtonCount).Select(_ => new Switch())];
    private readonly Dictionary<Key, Switch> keys = [];
    private readonly List<TextInput> comingText = [];
    private readonly List<TextInput> text = [];
    private readonly Queue<Click> comingClicks = [];
    private readonly List<Touch> comingTouches = [];
    private readonly List<Touch> laterTouches = [];
    private readonly List<Touch> touches = [];
    private Vector2 comingPosition;
    private Vector2 comingWheel;
    private double lastActivity;
    private long seenText;

    internal InputState(Clock clock) => this.clock = clock;

    /// <summary>Whether the player points with a mouse; otherwise with his fingers.</summary>
    public bool UsesMouse { get; set; } = true;

    /// <summary>The mouse position in pixels from the lower-left corner of the screen.</summary>
    public Vector2 MousePosition { get; private set; }

    public Vector2 MouseDelta { get; private set; }

    /// <summary>Notches that the mouse wheel has turned since the last frame; positive is up.</summary>
    public Vector2 Wheel { get; private set; }

    public float WheelAxis => Wheel.Y * AxisPerNotch;

    /// <summary>All fingers on the screen, including those lifted in this frame.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>Everything typed in this frame, in order: characters, editing keys and the unfinished text of input methods.</summary>
    public IReadOnlyList<TextInput> Text => text;

    public KeyModifiers Modifiers { get; private set; }

    /// <summary>When the mouse button that changed in this frame was really pressed or released. In a slow frame, that is some time ago.</summary>
    internal double ButtonTime { get; private set; }

    /// <summary>How often the player has pressed a button or a key, or touched the screen, since the program began.</summary>
    public int Presses { get; private set; }

    /// <summary>Seconds since the player last used mouse, keyboard or touch screen.</summary>
    public double IdleTime => clock.RealTime - lastActivity;

    public bool IsAnyButtonDown => Array.Exists(buttons, button => button.IsDown);

    public bool IsButtonDown(int button) => buttons[button].IsDown;

    public bool WasButtonPressed(int button) => buttons[button].PressedIn == clock.Frame;

    public bool WasButtonReleased(int button) => buttons[button].ReleasedIn == clock.Frame;

    public bool IsKeyDown(Key key) => keys.TryGetValue(key, out var state) && state.IsDown;

    public bool WasKeyPressed(Key key) => keys.TryGetValue(key, out var state) && state.PressedIn == clock.Frame;

    public bool WasKeyReleased(Key key) => keys.TryGetValue(key, out var state) && state.ReleasedIn == clock.Frame;

    public void FeedMouse(Vector2 position) => comingPosition = position;

    /// <summary>Reports a mouse button pressed or released at the last reported position. Button 0 is left, 1 right, 2 middle.</summary>
    /// <param name="time">Seconds on the window's own clock; if null, the time of the frame is used.</param>
    public void FeedButton(int button, bool down, double? time = null)
    {
        Presses += down ? 1 : 0;
        if (button is >= 0 and < ButtonCount)
            comingClicks.Enqueue(new Click(button, down, comingPosition, time ?? clock.RealTime, seenText + comingText.Count));
    }

    public void FeedWheel(Vector2 notches) => comingWheel += notches;

    /// <summary>Reports that a key was pressed, repeated while held, or released.</summary>
    public void FeedKey(Key key, bool down, KeyModifiers modifiers = KeyModifiers.None, bool repeated = false)
    {
        Modifiers = modifiers;
        if (down)
            comingText.Add(new TextInput(key, modifiers, repeated));
        if (repeated)
            return;

        Presses += down ? 1 : 0;
        if (!keys.TryGetValue(key, out var state))
            keys[key] = state = new Switch();
        state.Feed(down);
    }

    public void FeedText(string typed) => comingText.Add(new TextInput(typed));

    /// <summary>Reports the unfinished text of an input method; an empty text means that the player gave it up.</summary>
    public void FeedComposition(string composition, int caret) => comingText.Add(new TextInput(composition, caret));

    public void FeedTouch(int finger, TouchPhase phase, Vector2 position)
    {
        Presses += phase == TouchPhase.Began ? 1 : 0;
        comingTouches.Add(new Touch(finger, phase, position, Vector2.Zero));
    }

    /// <summary>Releases all buttons, keys and touches, for instance when the window loses the keyboard focus.</summary>
    public void ReleaseAll()
    {
        for (var i = 0; i < ButtonCount; i++)
            FeedButton(i, down: false);
        foreach (var key in keys.Values)
            key.Feed(false);
        foreach (var touch in touches)
            FeedTouch(touch.Finger, TouchPhase.Cancelled, touch.Position);
        Modifiers = KeyModifiers.None;
    }

    /// <summary>Hides a mouse button's press in this frame, and its later release, from everyone who asks.</summary>
    internal void TakeBack(int button) => buttons[button].TakeBack();

    internal void TakeBack(Predicate<Touch> which) => touches.RemoveAll(which);

    internal void BeginFrame()
    {
        foreach (var key in keys.Values)
            key.BeginFrame(clock.Frame);

        if (comingPosition != MousePosition || comingWheel != Vector2.Zero || comingText.Count + comingClicks.Count + comingTouches.Count > 0 || IsAnyButtonDown)
            lastActivity = clock.RealTime;

        BeginTouches();
        if (touches.Count > 0)
            comingPosition = touches[0].Position;

        var position = BeginButtons() ?? comingPosition;
        MouseDelta = position - MousePosition;
        MousePosition = position;
        Wheel = comingWheel;
        comingWheel = Vector2.Zero;
        TakeText();
    }

    /// <summary>Shows what was typed before the next click. The rest waits, because the click may lead to another field.</summary>
    private void TakeText()
    {
        var count = comingClicks.TryPeek(out var next) ? (int)(next.TextBefore - seenText) : comingText.Count;
        text.Clear();
        text.AddRange(CollectionsMarshal.AsSpan(comingText)[..count]);
        comingText.RemoveRange(0, count);
        seenText += count;
    }

    /// <summary>
    /// Applies at most one button change per frame, so that none is missed, and none before the text that was typed earlier.
    /// Returns where the mouse was at that moment.
    /// </summary>
    private Vector2? BeginButtons()
    {
        while (comingClicks.TryPeek(out var click))
        {
            var button = buttons[click.Button];
            if (click.Down != button.IsDown && click.TextBefore > seenText)
                return click.Position;

            comingClicks.Dequeue();
            if (click.Down == button.IsDown)
                continue;

            button.Feed(click.Down);
            button.BeginFrame(clock.Frame);
            ButtonTime = click.Time;
            return click.Position;
        }

        return null;
    }

    private void BeginTouches()
    {
        if (touches.Count == 0 && comingTouches.Count == 0)
            return;

        touches.RemoveAll(static touch => IsOver(touch.Phase));
        for (var i = 0; i < touches.Count; i++)
            touches[i] = touches[i] with { Phase = TouchPhase.Stationary, Delta = Vector2.Zero };

        foreach (var fed in comingTouches)
        {
            var at = touches.FindIndex(touch => touch.Finger == fed.Finger);
            if (at < 0)
            {
                if (fed.Phase == TouchPhase.Began)
                    touches.Add(fed);
            }
            else if (touches[at].Phase == TouchPhase.Began || IsOver(touches[at].Phase) || laterTouches.Exists(touch => touch.Finger == fed.Finger))
            {
                // The frame in which a finger touches or leaves the screen must show just that; what it does next follows in the next frame.
                laterTouches.Add(fed);
            }
            else
            {
                touches[at] = fed with { Delta = touches[at].Delta + fed.Position - touches[at].Position };
            }
        }

        comingTouches.Clear();
        comingTouches.AddRange(laterTouches);
        laterTouches.Clear();
    }

    private static bool IsOver(TouchPhase phase) => phase is TouchPhase.Ended or TouchPhase.Cancelled;

    /// <param name="TextBefore">How many steps of text had come before this click since the program began.</param>
    private readonly record struct Click(int Button, bool Down, Vector2 Position, double Time, long TextBefore);

    /// <summary>A button or key. Its press and its release always show in different frames, however fast they were.</summary>
    private sealed class Switch
    {
        private readonly Queue<bool> changes = new();

        public bool IsDown { get; private set; }

        public int PressedIn { get; private set; } = -1;

        public int ReleasedIn { get; private set; } = -1;

        public void Feed(bool down)
        {
            if (down != (changes.Count > 0 ? changes.Last() : IsDown))
                changes.Enqueue(down);
        }

        public void TakeBack() => (IsDown, PressedIn) = (false, -1);

        public void BeginFrame(int frame)
        {
            if (!changes.TryDequeue(out var down))
                return;

            IsDown = down;
            if (down)
                PressedIn = frame;
            else
                ReleasedIn = frame;
        }
    }
}
