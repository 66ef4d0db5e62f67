namespace Engine;

/// <summary>Tells when the program gains or loses focus, is paused, or ends.</summary>
public sealed class Lifecycle
{
    private readonly List<Task> lastWork = [];

    public bool HasFocus { get; private set; } = true;

    public bool IsPaused { get; private set; }

    public bool IsQuitting { get; private set; }

    /// <summary>Whether the player can begin: the first screen is shown and accepts input.</summary>
    public bool IsReady { get; private set; }

    /// <summary>Whether the start has failed for good, so that the program only shows an error and never becomes ready.</summary>
    public bool HasFailedToStart { get; set; }

    public event Action? Ready;

    public event Action<bool>? FocusChanged;

    public event Action<bool>? PauseChanged;

    /// <summary>Raised once when the program ends, before anything is destroyed.</summary>
    public event Action? Quitting;

    /// <summary>Raised before <see cref="Quitting"/>, while frames still run: the last moment for <see cref="FinishBeforeQuit"/>.</summary>
    public event Action? Closing;

    public void MarkReady()
    {
        if (IsReady)
            return;

        IsReady = true;
        Receivers.Tell(Ready, static receiver => receiver());
    }

    public void SetFocus(bool focus)
    {
        if (focus == HasFocus)
            return;

        HasFocus = focus;
        Receivers.Tell(FocusChanged, focus, static (receiver, focus) => receiver(focus));
    }

    public void SetPaused(bool paused)
    {
        if (paused == IsPaused)
            return;

        IsPaused = paused;
        Receivers.Tell(PauseChanged, paused, static (receiver, paused) => receiver(paused));
    }

    /// <summary>Makes the end of the program wait a moment for work that must not be cut off.</summary>
    public void FinishBeforeQuit(Task work)
    {
        lastWork.RemoveAll(static task => task.IsCompleted);
        lastWork.Add(work);
    }

    /// <returns>A task that completes when all work given to <see cref="FinishBeforeQuit"/> is done, also work added meanwhile.</returns>
    internal async Task Close()
    {
        Receivers.Tell(Closing, static receiver => receiver());
        while (lastWork.Exists(static task => !task.IsCompleted))
            await Task.WhenAll(lastWork).ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
    }

    internal void Quit()
    {
        if (IsQuitting)
            return;

        IsQuitting = true;
        Receivers.Tell(Quitting, static receiver => receiver());
    }
}
