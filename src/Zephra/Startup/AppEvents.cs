/*
 * Relays the signals of App.Lifecycle to the static events here and, for focus and quit, also to
 * the EventBus as an AppEvent; a pause goes to the static events only. The component must exist
 * for signals to arrive, but receivers can subscribe without it, because their handlers are kept
 * in static state.
 */
namespace Zephra.Startup;

/// <summary>Raises events when the program is paused, loses the focus or closes. It is part of the start scene.</summary>
public sealed class AppEvents : Component
{
    private static readonly StaticState<Handlers> Current = new(() => new Handlers());

    public static event Action<bool> ApplicationPausedChanged
    {
        add => Current.Value.Paused += value;
        remove => Current.Value.Paused -= value;
    }

    public static event Action<bool> ApplicationFocusedChanged
    {
        add => Current.Value.Focused += value;
        remove => Current.Value.Focused -= value;
    }

    public static event Action ApplicationQuit
    {
        add => Current.Value.Quit += value;
        remove => Current.Value.Quit -= value;
    }

    /// <summary>
    /// Each subscription has its counterpart in OnRemoved. The handlers are static, so one left
    /// behind would go on relaying, and a second component would deliver each signal twice.
    /// </summary>
    protected override void OnCreated()
    {
        App.Lifecycle.PauseChanged += OnPaused;
        App.Lifecycle.FocusChanged += OnFocused;
        App.Lifecycle.Quitting += OnQuitting;
    }

    protected override void OnRemoved()
    {
        App.Lifecycle.PauseChanged -= OnPaused;
        App.Lifecycle.FocusChanged -= OnFocused;
        App.Lifecycle.Quitting -= OnQuitting;
    }

    private static void OnPaused(bool isPaused) => Current.Value.TellPaused(isPaused);

    /// <summary>
    /// Direct receivers hear of the change before the bus does. Without a bus, the publishing is
    /// skipped.
    /// </summary>
    private static void OnFocused(bool hasFocus)
    {
        Current.Value.TellFocused(hasFocus);
        EventBus.Instance?.Publish(new AppEvent(AppEventType.APPLICATION_FOCUS, hasFocus));
    }

    /// <summary>
    /// The order matters: ApplicationQuit receivers run first, then the bus event lets
    /// AppEventHandler disconnect and dispose the multiplayer connections.
    /// </summary>
    private static void OnQuitting()
    {
        Current.Value.TellQuit();
        EventBus.Instance?.Publish(new AppEvent(AppEventType.APPLICATION_QUIT, ""));
    }

    /// <summary>
    /// C# lets only the declaring class raise an event, hence the Tell methods. With no subscribers
    /// they pass null to Receivers.Tell.
    /// </summary>
    private sealed class Handlers
    {
        public event Action<bool>? Paused;

        public event Action<bool>? Focused;

        public event Action? Quit;

        public void TellPaused(bool isPaused) => Receivers.Tell(Paused, receiver => receiver(isPaused));

        public void TellFocused(bool hasFocus) => Receivers.Tell(Focused, receiver => receiver(hasFocus));

        public void TellQuit() => Receivers.Tell(Quit, static receiver => receiver());
    }
}
