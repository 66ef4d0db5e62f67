using System.Collections.Concurrent;
using System.Diagnostics;

namespace Crowd;

/// <summary>How long lines take from a speaker to each who hears him.</summary>
public sealed class ChatTimes
{
    private readonly ConcurrentDictionary<string, long> lastSaid = new();
    private readonly ConcurrentBag<double> delays = [];

    /// <summary>The milliseconds within which that share of all lines has arrived.</summary>
    public double Within(double share) => delays.Order().ElementAtOrDefault((int)(delays.Count * share));

    public override string ToString() => $"of {delays.Count} lines heard, half came within {Within(0.5):0.0} ms and 99 of 100 within {Within(0.99):0.0} ms";

    internal void Said(string profileId) => lastSaid[profileId] = Stopwatch.GetTimestamp();

    internal void Heard(string profileId)
    {
        if (lastSaid.TryGetValue(profileId, out var time))
            delays.Add(Stopwatch.GetElapsedTime(time).TotalMilliseconds);
    }
}
