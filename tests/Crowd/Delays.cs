using System.Collections.Concurrent;
using System.Diagnostics;

namespace Crowd;

public class Delays
{
    /// <summary>The milliseconds from which on a player notices that he waits.</summary>
    private const double Noticeable = 50;

    private readonly ConcurrentBag<double> delays = [];

    /// <summary>The milliseconds within which that share of all was over.</summary>
    public double Within(double share) => delays.Order().ElementAtOrDefault((int)(delays.Count * share));

    public override string ToString() =>
        $"{delays.Count}, {delays.Count(delay => delay > Noticeable)} over {Noticeable} ms, half within {Within(0.5):0.0} ms, 99 of 100 within {Within(0.99):0.0} ms and the longest {delays.DefaultIfEmpty().Max():0} ms";

    /// <param name="start">A timestamp of the stopwatch.</param>
    internal void End(long start) => delays.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
}
