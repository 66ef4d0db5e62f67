namespace Engine;

/// <summary>The program's clocks. Their values change only when a frame begins.</summary>
public sealed class Clock
{
    /// <summary>The most game time in seconds that one frame may add, so that the game does not jump after a stall.</summary>
    private const double LongestFrame = 1.0 / 3.0;

    private static readonly DateTimeOffset FirstDay = new(2030, 1, 1, 12, 0, 0, TimeSpan.Zero);

    public Clock(TimeProvider? provider = null) => Provider = provider;

    /// <summary>The number of frames begun so far.</summary>
    public int Frame { get; private set; }

    /// <summary>Game time in seconds, scaled by <see cref="TimeScale"/>.</summary>
    public double Time { get; private set; }

    public float DeltaTime { get; private set; }

    /// <summary>Real seconds since the start, including pauses and stalls.</summary>
    public double RealTime { get; private set; }

    public float RealDeltaTime { get; private set; }

    public float TimeScale { get; set; } = 1f;

    /// <summary>The date and time in UTC.</summary>
    public DateTime UtcNow => Provider?.GetUtcNow().UtcDateTime ?? FirstDay.AddSeconds(RealTime).UtcDateTime;

    /// <summary>The source of the date and time; null if time advances only with the frames, as in tests.</summary>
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
}
