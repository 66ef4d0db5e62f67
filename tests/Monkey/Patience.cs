using System.Diagnostics;
using Plays;

namespace Monkey;

internal static class Patience
{
    /// <summary>A broken connection has to come back first.</summary>
    private static readonly TimeSpan LongestDelay = TimeSpan.FromSeconds(30);

    /// <returns>A complaint that does not go away by itself, or none.</returns>
    public static string? Persists(this Player player, Func<string?> find)
    {
        var waiting = Stopwatch.StartNew();
        while (find() is { } complaint)
        {
            if (waiting.Elapsed > LongestDelay)
                return complaint;
            player.Waits(0.5);
        }

        return null;
    }
}
