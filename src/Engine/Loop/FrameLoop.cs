namespace Engine;

/// <summary>Runs a frame: all its phases, always in the same order. The window and the tests call the same step.</summary>
public sealed class FrameLoop : IDisposable
{
    /// <summary>What can wait takes this much of a frame, so that a rush does not hold up the picture.</summary>
    private static readonly TimeSpan LongestTurns = TimeSpan.FromMilliseconds(6);

    private readonly Clock clock;
    private readonly MainThread mainThread = new();
    private readonly SynchronizationContext? outerContext = SynchronizationContext.Current;
    private readonly List<Action>[] phases = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];
    private readonly WaitList frameWaits = new();
    private readonly WaitList fixedWaits = new();
    private readonly WaitList endWaits = new();
    private readonly List<Component> unstarted = [];
    private readonly List<(EngineObject Target, double Due)> doomed = [];
    private int frameOfTurns;
    private long firstTurn;

    internal readonly HookList FrameHooks = new(ComponentHooks.Frame);
    internal readonly HookList AnimationHooks = new(ComponentHooks.Animation);
    internal readonly HookList LateHooks = new(ComponentHooks.LateFrame);
    internal readonly HookList FixedHooks = new(ComponentHooks.FixedStep);

    public FrameLoop(Clock clock)
    {
        this.clock = clock;
        SynchronizationContext.SetSynchronizationContext(mainThread);
    }

    /// <summary>The phase that runs now; none between two frames.</summary>
    public FramePhase? Phase { get; private set; }

    /// <summary>Adds work that a part of the engine does each frame.</summary>
    public void Add(FramePhase phase, Action work) => phases[(int)phase].Add(work);

    /// <summary>Lets what begins on this thread go on between frames. A test runner puts a context of its own around the test's body.</summary>
    public void TakeThread()
    {
        if (SynchronizationContext.Current != mainThread)
            SynchronizationContext.SetSynchronizationContext(mainThread);
    }

    /// <summary>Runs one frame. Without drawing, everything else still happens.</summary>
    public void Step(double seconds, bool draw = true)
    {
        TakeThread();
        clock.BeginFrame(seconds);

        Begin(FramePhase.Input);

        Begin(FramePhase.FixedStep, runWork: false);
        while (clock.TryBeginFixedStep())
        {
            RunStarts();
            FixedHooks.Run();
            RunWork(FramePhase.FixedStep);
            End(fixedWaits);
        }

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

    /// <summary>Blocks between two frames until another thread has something for the next one, or the time is over.</summary>
    public bool WaitForWork(TimeSpan longest) => mainThread.WaitForWork(longest);

    public void Post(Action work) => mainThread.Post(static state => ((Action)state!)(), work);

    public Task NextFrame(CancellationToken token = default)
    {
        var frame = clock.Frame;
        return frameWaits.Add(() => clock.Frame > frame, token);
    }

    /// <summary>Ends when layout has settled and the picture is drawn.</summary>
    public Task EndOfFrame(CancellationToken token = default) => endWaits.Add(static () => true, token);

    public Task FixedStep(CancellationToken token = default) => fixedWaits.Add(static () => true, token);

    /// <summary>Ends when a frame has time left for work that can wait. Who has waited longest comes first, and one comes in every frame.</summary>
    public Task Turn(CancellationToken token = default) => frameWaits.Add(TryGiveTurn, token);

    /// <summary>Waits in game time.</summary>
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

    /// <summary>Looks once a frame; ends at once where the condition already holds.</summary>
    public Task Until(Func<bool> condition, CancellationToken token = default) =>
        condition() && !token.IsCancellationRequested ? Task.CompletedTask : frameWaits.Add(condition, token);

    public void Dispose()
    {
        frameWaits.CancelAll();
        fixedWaits.CancelAll();
        endWaits.CancelAll();
        mainThread.Dispose();
        SynchronizationContext.SetSynchronizationContext(outerContext);
    }

    /// <summary>Does what other threads have brought, while the scenes still stand. What they bring later stays undone, and so meets nothing that is gone.</summary>
    internal void FinishWork() => mainThread.Drain();

    internal void QueueStart(Component component) => unstarted.Add(component);

    internal void QueueDestruction(EngineObject target, double seconds) => doomed.Add((target, clock.Time + seconds));

    /// <summary>Takes down what is due; the objects that die last may bring others with them.</summary>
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

    /// <summary>Ends due awaits. What follows them runs now, even where a wrapped context sends it around through the queue.</summary>
    private void End(WaitList waits)
    {
        waits.Run();
        mainThread.Drain();
    }

    private void RunStarts()
    {
        for (var i = 0; i < unstarted.Count; i++)
            unstarted[i].StartIfDue();
        unstarted.Clear();
    }
}
