namespace Engine;

/// <summary>Runs all phases of a frame, always in the same order. The window and the tests both call <see cref="Step"/>.</summary>
public sealed class FrameLoop : IDisposable
{
    /// <summary>The time in each frame for work that is not urgent, so that a lot of such work does not delay the picture.</summary>
    private static readonly TimeSpan LongestTurns = TimeSpan.FromMilliseconds(6);

    /// <summary>The time in each frame for what other threads have posted. Answers and messages often come in crowds.</summary>
    private static readonly TimeSpan LongestPosts = TimeSpan.FromMilliseconds(10);

    private readonly Clock clock;
    private readonly MainThread mainThread = new();
    private readonly SynchronizationContext? outerContext = SynchronizationContext.Current;
    private readonly List<Action>[] phases = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];
    private readonly WaitList frameWaits = new();
    private readonly WaitList endWaits = new();
    private readonly List<Component> unstarted = [];
    private readonly List<(EngineObject Target, double Due)> doomed = [];
    private int frameOfTurns;
    private long firstTurn;
    private TimeSpan timeForPosts;

    internal readonly HookList FrameHooks = new(ComponentHooks.Frame);
    internal readonly HookList AnimationHooks = new(ComponentHooks.Animation);
    internal readonly HookList LateHooks = new(ComponentHooks.LateFrame);

    public FrameLoop(Clock clock)
    {
        this.clock = clock;
        SynchronizationContext.SetSynchronizationContext(mainThread);
    }

    /// <summary>The phase that is running; null between two frames.</summary>
    public FramePhase? Phase { get; private set; }

    /// <summary>Adds work for a part of the engine, to be done in the given phase of every frame.</summary>
    public void Add(FramePhase phase, Action work) => phases[(int)phase].Add(work);

    /// <summary>
    /// Makes awaits on this thread continue in the frame loop. Each step repeats this, because
    /// test runners set a context of their own.
    /// </summary>
    public void TakeThread()
    {
        if (SynchronizationContext.Current != mainThread)
            SynchronizationContext.SetSynchronizationContext(mainThread);
    }

    /// <summary>Runs one frame. With <paramref name="draw"/> false, everything but the drawing happens.</summary>
    public void Step(double seconds, bool draw = true)
    {
        TakeThread();
        clock.BeginFrame(seconds);
        timeForPosts = LongestPosts;

        Begin(FramePhase.Input);

        Begin(FramePhase.Frame, runWork: false);
        RunStarts();
        FrameHooks.Run();
        RunWork(FramePhase.Frame);

        Begin(FramePhase.Waits, runWork: false);
        End(frameWaits);
        RunWork(FramePhase.Waits);

        Begin(FramePhase.Tweens);

        Begin(FramePhase.Animation, runWork: false);
        AnimationHooks.Run();
        RunWork(FramePhase.Animation);

        Begin(FramePhase.Late, runWork: false);
        RunStarts();
        LateHooks.Run();
        RunWork(FramePhase.Late);

        Begin(FramePhase.Layout);
        if (draw)
            Begin(FramePhase.Draw);

        Begin(FramePhase.EndOfFrame);
        End(endWaits);

        Begin(FramePhase.Destruction);
        DestroyDue();
        Phase = null;
    }

    /// <summary>Blocks between two frames until another thread posts work for the next frame, or the given time is over.</summary>
    public bool WaitForWork(TimeSpan longest) => mainThread.WaitForWork(longest);

    public void Post(Action work) => mainThread.Post(static state => ((Action)state!)(), work);

    public Task NextFrame(CancellationToken token = default)
    {
        var frame = clock.Frame;
        return frameWaits.Add(() => clock.Frame > frame, token);
    }

    /// <summary>Waits until the present frame is laid out and drawn.</summary>
    public Task EndOfFrame(CancellationToken token = default) => endWaits.Add(static () => true, token);

    /// <summary>
    /// Waits until a frame has time left for work that is not urgent. Callers continue in the
    /// order of their calls, at least one per frame.
    /// </summary>
    public Task Turn(CancellationToken token = default) => frameWaits.Add(TryGiveTurn, token);

    /// <summary>Waits for the given number of seconds in game time.</summary>
    public Task Seconds(double seconds, CancellationToken token = default)
    {
        var frame = clock.Frame;
        var due = clock.Time + seconds;
        return frameWaits.Add(() => clock.Time >= due && clock.Frame > frame, token);
    }

    public Task RealSeconds(double seconds, CancellationToken token = default)
    {
        var frame = clock.Frame;
        var due = clock.RealTime + seconds;
        return frameWaits.Add(() => clock.RealTime >= due && clock.Frame > frame, token);
    }

    /// <summary>Waits until the condition holds. It is checked at once and then in every frame.</summary>
    public Task Until(Func<bool> condition, CancellationToken token = default) =>
        condition() && !token.IsCancellationRequested ? Task.CompletedTask : frameWaits.Add(condition, token);

    public void Dispose()
    {
        frameWaits.CancelAll();
        endWaits.CancelAll();
        mainThread.Dispose();
        SynchronizationContext.SetSynchronizationContext(outerContext);
    }

    /// <summary>
    /// Runs the work posted by other threads while the scenes still exist. Work posted later is
    /// dropped, because its objects are gone.
    /// </summary>
    internal void FinishWork() => mainThread.Drain(time: null, TimeSpan.MaxValue);

    internal void QueueStart(Component component) => unstarted.Add(component);

    internal void QueueDestruction(EngineObject target, double seconds) => doomed.Add((target, clock.Time + seconds));

    /// <summary>Destroys all objects that are due, also those whose destruction is requested meanwhile.</summary>
    internal void DestroyDue()
    {
        for (var i = 0; i < doomed.Count; i++)
        {
            var (target, due) = doomed[i];
            if (due > clock.Time)
                continue;

            doomed.RemoveAt(i--);
            try
            {
                target.DestroyNow();
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{target} could not be taken down properly");
            }
        }
    }

    private bool TryGiveTurn()
    {
        if (frameOfTurns == clock.Frame)
            return !(clock.Provider?.GetElapsedTime(firstTurn) >= LongestTurns);

        (frameOfTurns, firstTurn) = (clock.Frame, clock.Provider?.GetTimestamp() ?? 0);
        return true;
    }

    private void Begin(FramePhase phase, bool runWork = true)
    {
        Phase = phase;
        if (runWork)
            RunWork(phase);
    }

    private void RunWork(FramePhase phase)
    {
        var work = phases[(int)phase];
        for (var i = 0; i < work.Count; i++)
        {
            try
            {
                work[i]();
            }
            catch (Exception e)
            {
                Log.Exception(e, $"The frame's {phase} phase failed");
            }
        }
    }

    /// <summary>
    /// Completes the waits that are due and runs the code after them now, if there is time, even if another context
    /// has put that code into the queue.
    /// </summary>
    private void End(WaitList waits)
    {
        waits.Run();
        timeForPosts -= mainThread.Drain(clock.Provider, timeForPosts);
    }

    private void RunStarts()
    {
        for (var i = 0; i < unstarted.Count; i++)
            unstarted[i].StartIfDue();
        unstarted.Clear();
    }
}
