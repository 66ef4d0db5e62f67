using System.Diagnostics;

namespace Benchmarks;

/// <summary>Times pieces of work in turns, so that whatever else the machine does weighs on all of them alike.</summary>
internal static class Stopwatches
{
    /// <summary>Gives the median of each piece of work, in milliseconds.</summary>
    public static double[] Compare(int rounds, params Action[] works)
    {
        var times = new double[works.Length][];
        for (var i = 0; i < works.Length; i++)
            times[i] = new double[rounds];

        const int WarmUps = 30;
        for (var round = -WarmUps; round < rounds; round++)
        {
            for (var i = 0; i < works.Length; i++)
            {
                var start = Stopwatch.GetTimestamp();
                works[i]();
                if (round >= 0)
                    times[i][round] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
        }

        return [.. times.Select(series => series.Order().ElementAt(rounds / 2))];
    }
}
