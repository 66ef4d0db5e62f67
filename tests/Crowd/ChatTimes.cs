using System.Collections.Concurrent;
using System.Diagnostics;

namespace Crowd;

/// <summary>How long lines take from a speaker to each who hears him.</summary>
public sealed class ChatTimes : Delays
{
    private readonly ConcurrentDictionary<string, long> lastSaid = new();

    internal void Said(string profileId) => lastSaid[profileId] = Stopwatch.GetTimestamp();

    internal void Heard(string profileId)
    {
        if (lastSaid.TryGetValue(profileId, out var time))
            End(time);
    }
}
