using System.Numerics;

namespace Engine.Input;

/// <summary>
/// Mouse, keys, touches and typed text as they are in this frame. The window and the tests feed it; what they feed
/// becomes visible when the next frame begins.
/// </summary>
public sealed class InputState
{
    private const int ButtonCount = 5;

    /// <summary>What one notch is worth where the wheel is read as an axis.</summary>
    private const float AxisPerNotch = 0.1f;

    private readonly Clock clock;
    private readonly Switch[] buttons = [.. Enumerable.Range(0, ButtonCount).Select(_ => new Switch())];
    private readonly Dictionary<Key, Switch> keys = [];
    private readonly List<TextInput> comingText = [];
    private readonly List<TextInput> text = [];
    private readonly Queue<(int Button, bool Down, Vector2 Position, double Time)> comingClicks = [];
    private readonly List<Touch> comingTouches = [];
    private readonly List<Touch> laterTouches = [];
    private readonly List<Touch> touches = [];
    private Vector2 comingPosition;
    private Vector2 comingWheel;
    private double lastActivity;

    internal InputState(Clock clock) => this.clock = clock;

    /// <summary>True where a mouse does the pointing and the wheel zooms.</summary>
    public bool UsesMouse { get; set; } = true;

    /// <summary>In pixels from the lower-left corner of the screen.</summary>
    public Vector2 MousePosition { get; private set; }

    public Vector2 MouseDelta { get; private set; }

    /// <summary>Notches since the last frame, +1 for one notch up.</summary>
    public Vector2 Wheel { get; private set; }

    public float WheelAxis => Wheel.Y * AxisPerNotch;

    /// <summary>Fingers on the screen; the ones that were lifted in this frame included.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>What was typed in this frame, in its order: characters, editing keys and unfinished compositions.</summary>
    public IReadOnlyList<TextInput> Text => text;

    public KeyModifiers Modifiers { get; private set; }

    /// <summary>When the button that changed in this frame did so. A slow frame shows it later than it was.</summary>
    internal double ButtonTime { get; private set; }

    /// <summary>Seconds since the player last did anything.</summary>
    public double IdleTime => clock.RealTime - lastActivity;

    public bool IsAnyButtonDown => Array.Exists(buttons, button => button.IsDown);

    public bool IsButtonDown(int button) => buttons[button].IsDown;

    public bool WasButtonPressed(int button) => buttons[button].PressedIn == clock.Frame;

    public bool WasButtonReleased(int button) => buttons[button].ReleasedIn == clock.Frame;

    public bool IsKeyDown(Key key) => keys.TryGetValue(key, out var state) && state.IsDown;

    public bool WasKeyPressed(Key key) => keys.TryGetValue(key, out var state) && state.PressedIn == clock.Frame;

    public bool WasKeyReleased(Key key) => keys.TryGetValue(key, out var state) && state.ReleasedIn == clock.Frame;

    public void FeedMouse(Vector2 position) => comingPosition = position;

    /// <summary>Buttons are 0 left, 1 right, 2 middle and on. The mouse is seen where it was at that moment.</summary>
    /// <param name="time">In seconds, by whatever clock the window has; without one the frames tell the time.</param>
    public void FeedButton(int button, bool down, double? time = null)
    {
        if (button is >= 0 and < ButtonCount)
            comingClicks.Enqueue((button, down, comingPosition, time ?? clock.RealTime));
    }

    public void FeedWheel(Vector2 notches) => comingWheel += notches;

    /// <summary>Takes a key going down, held (repeated) or up.</summary>
    public void FeedKey(Key key, bool down, KeyModifiers modifiers = KeyModifiers.None, bool repeated = false)
    {
        Modifiers = modifiers;
        if (down)
            comingText.Add(new TextInput(key, modifiers, repeated));
        if (repeated)
            return;

        if (!keys.TryGetValue(key, out var state))
            keys[key] = state = new Switch();
        state.Feed(down);
    }

    public void FeedText(string typed) => comingText.Add(new TextInput(typed));

    /// <summary>Takes the unfinished text of an input method; empty when it was given up.</summary>
    public void FeedComposition(string composition, int caret) => comingText.Add(new TextInput(composition, caret));

    public void FeedTouch(int finger, TouchPhase phase, Vector2 position) =>
        comingTouches.Add(new Touch(finger, phase, position, Vector2.Zero));

    /// <summary>Lets go of all that is held, as when the window loses the keyboard.</summary>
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

    /// <summary>Makes a press that has just come, and its end, unseen by everybody.</summary>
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
        text.Clear();
        text.AddRange(comingText);
        comingText.Clear();
    }

    /// <summary>Lets one change of a button be seen in a frame, at its own place on the screen.</summary>
    private Vector2? BeginButtons()
    {
        while (comingClicks.TryDequeue(out var click))
        {
            var button = buttons[click.Button];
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
                // What a finger does after it came, or after it went, is seen in the next frame.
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

    /// <summary>A button or key whose press and release never fall into the same frame.</summary>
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
