namespace Engine;

/// <summary>The times that the program lives by. They move only when a frame begins.</summary>
public sealed class Clock
{
    /// <summary>Longest game time that one frame may take; a stall does not make the game jump.</summary>
    private const double LongestFrame = 1.0 / 3.0;

    private static readonly DateTimeOffset FirstDay = new(2030, 1, 1, 12, 0, 0, TimeSpan.Zero);

    public Clock(TimeProvider? provider = null) => Provider = provider;

    /// <summary>Frames begun so far.</summary>
    public int Frame { get; private set; }

    /// <summary>Scaled game time in seconds.</summary>
    public double Time { get; private set; }

    public float DeltaTime { get; private set; }

    /// <summary>Real seconds since the start, pauses and stalls included.</summary>
    public double RealTime { get; private set; }

    public float RealDeltaTime { get; private set; }

    public double FixedTime { get; private set; }

    public float FixedDeltaTime { get; set; } = 0.02f;

    public float TimeScale { get; set; } = 1f;

    /// <summary>The date and time of day of this machine.</summary>
    public DateTime UtcNow => Provider?.GetUtcNow().UtcDateTime ?? FirstDay.AddSeconds(RealTime).UtcDateTime;

    /// <summary>None in a program whose time passes by steps alone.</summary>
    internal TimeProvider? Provider { get; }

    internal void BeginFrame(double seconds)
    {
        Frame++;
        RealTime += seconds;
        RealDeltaTime = (float)seconds;
        var scaled = Math.Min(seconds, LongestFrame) * TimeScale;
        Time += scaled;
        DeltaTime = (float)scaled;
    }

    internal bool TryBeginFixedStep()
    {
        if (FixedTime + FixedDeltaTime > Time)
            return false;

        FixedTime += FixedDeltaTime;
        return true;
    }
}
