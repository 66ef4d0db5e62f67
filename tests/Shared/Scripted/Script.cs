using System.Diagnostics;

namespace Engine.Testing;

/// <summary>The player's hands in a test. Every step runs a frame.</summary>
public static class Script
{
    private const double FrameSeconds = 1.0 / 60.0;

    /// <summary>While the game waits for a service, its clock goes at most so many times as fast as the service's.</summary>
    private const double MostHaste = 4;

    /// <summary>Only for work that hangs; a busy machine needs many times what is usual.</summary>
    private static readonly TimeSpan LongestWork = TimeSpan.FromSeconds(30);

    public static ScriptedPointer Pointer => new();

    public static ScriptedKeyboard Keyboard => new();

    public static ScriptedPointer Finger(int number) => new(number);

    public static void RunFrames(int count = 1)
    {
        for (var i = 0; i < count; i++)
            App.Loop.Step(FrameSeconds);
    }

    public static void RunSeconds(double seconds) => RunFrames((int)Math.Ceiling(seconds / FrameSeconds));

    /// <summary>Runs frames until the work has ended, and gives its result or throws its failure.</summary>
    public static T Finish<T>(Task<T> work)
    {
        Finish((Task)work);
        return work.GetAwaiter().GetResult();
    }

    public static void Finish(Task work)
    {
        // Work that has ended already runs no frame, and what the test begins next would go on beside it.
        App.Loop.TakeThread();
        var start = Stopwatch.GetTimestamp();
        for (var frame = start; !work.IsCompleted;)
        {
            if (Stopwatch.GetElapsedTime(start) > LongestWork)
                throw new TimeoutException("The work does not end.");

            App.Loop.WaitForWork(TimeSpan.FromMilliseconds(1));
            var passed = Stopwatch.GetElapsedTime(frame).TotalSeconds;
            frame = Stopwatch.GetTimestamp();
            App.Loop.Step(Math.Min(FrameSeconds, passed * MostHaste));
        }

        work.GetAwaiter().GetResult();
    }
}
