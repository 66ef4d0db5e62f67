using System.Diagnostics;

namespace Engine.Desktop;

/// <summary>Runs one frame after another at the wanted rate and sleeps in between.</summary>
/// <param name="refreshRate">Pictures that the screen shows in a second; 0 where it does not say.</param>
internal sealed class FrameDriver(Runtime runtime, Func<float> refreshRate)
{
    /// <summary>Sleeping is no finer than this.</summary>
    private static readonly TimeSpan Grain = TimeSpan.FromMilliseconds(1);

    /// <summary>A program that nobody sees goes on in steps as long as game time can take.</summary>
    private static readonly TimeSpan PausedPeriod = TimeSpan.FromMilliseconds(250);

    /// <summary>How often it looks meanwhile whether the window is back, or another thread has something for it.</summary>
    private static readonly TimeSpan Glance = TimeSpan.FromMilliseconds(50);

    private readonly Stopwatch watch = Stopwatch.StartNew();
    private TimeSpan last;
    private TimeSpan due;

    /// <param name="pump">Feeds what the window has to report, before each step.</param>
    public void Run(Action pump, Func<bool> isQuitting)
    {
        while (!isQuitting())
        {
            pump();
            Step();
            if (runtime.Lifecycle.IsPaused)
            {
                Doze(pump);
                continue;
            }

            // What another thread has ready begins the next step at once; its picture still waits for its time.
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
            // Counting on from the last due time keeps the pace; after a stall it starts afresh.
            var period = isPaused ? PausedPeriod : Period();
            due = due + period > now ? due + period : now + period;
        }

        runtime.Loop.Step((now - last).TotalSeconds, draw: isDue && !isPaused);
        last = now;
    }

    /// <summary>Ends with the time of the next step, or earlier for work of another thread; at once when the window is back.</summary>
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
