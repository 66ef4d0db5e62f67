using System.Diagnostics;

namespace Engine.Desktop;

/// <summary>Runs frames at the wanted rate and sleeps between them.</summary>
/// <param name="refreshRate">Returns the refresh rate of the screen in hertz; 0 if the machine does not tell.</param>
internal sealed class FrameDriver(Runtime runtime, Func<float> refreshRate)
{
    /// <summary>The shortest time for which the thread can sleep.</summary>
    private static readonly TimeSpan Grain = TimeSpan.FromMilliseconds(1);

    /// <summary>The time between frames while the window is minimised. It is short enough for game time not to fall behind.</summary>
    private static readonly TimeSpan PausedPeriod = TimeSpan.FromMilliseconds(250);

    /// <summary>How often a paused program checks whether its window is back or another thread has work for it.</summary>
    private static readonly TimeSpan Glance = TimeSpan.FromMilliseconds(50);

    private readonly Stopwatch watch = Stopwatch.StartNew();
    private TimeSpan last;
    private TimeSpan due;

    /// <param name="pump">Passes on the window's events; called before each frame.</param>
    public void Run(Action pump, Func<bool> isQuitting)
    {
        while (!isQuitting())
        {
            pump();
            Step();
            if (runtime.Lifecycle.IsPaused)
            {
                // A crowd of answers may fill several steps. There is no picture for which they would have to wait.
                if (!runtime.Loop.WaitForWork(TimeSpan.Zero))
                    Doze(pump);
                continue;
            }

            // Work from another thread starts the next step at once, but the next picture still waits until it is due.
            var rest = due - watch.Elapsed;
            if (rest >= Grain)
                runtime.Loop.WaitForWork(rest);
        }
    }

    public void Step()
    {
        var now = watch.Elapsed;
        var isDue = now >= due - Grain;
        var isPaused = runtime.Lifecycle.IsPaused;
        if (isDue)
        {
            // Counting from the last due time keeps the rate steady. After a stall, counting starts again from now.
            var period = isPaused ? PausedPeriod : Period();
            due = due + period > now ? due + period : now + period;
        }

        runtime.Loop.Step((now - last).TotalSeconds, draw: isDue && !isPaused);
        last = now;
    }

    /// <summary>
    /// Waits until the next frame is due or another thread has work. If the window is no longer
    /// paused, the next frame is due at once.
    /// </summary>
    private void Doze(Action pump)
    {
        do
        {
            Thread.Sleep(Glance);
            pump();
            if (!runtime.Lifecycle.IsPaused)
            {
                due = watch.Elapsed;
                return;
            }
        }
        while (watch.Elapsed < due && !runtime.Loop.WaitForWork(TimeSpan.Zero));
    }

    private TimeSpan Period()
    {
        var rate = Math.Clamp(runtime.Screen.TargetFrameRate, 1, 1000);
        var refresh = refreshRate();
        return TimeSpan.FromSeconds(1 / (refresh >= 1f ? Math.Min(rate, refresh) : rate));
    }
}
