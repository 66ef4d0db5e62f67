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
                var time = Time(works[i]);
                if (round >= 0)
                    times[i][round] = time;
            }
        }

        return [.. times.Select(series => series.Order().ElementAt(rounds / 2))];
    }

    /// <summary>Gives the milliseconds that a piece of work takes once.</summary>
    public static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
