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

    /// <summary>
    /// Gives the mean milliseconds of frames in which nothing moves, and what most of them allocate: a few are drawn all the
    /// same, at the price of any drawn frame.
    /// </summary>
    public static (double Milliseconds, long Bytes) Rest(Action step)
    {
        const int Frames = 300;
        var bytes = new long[Frames];
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            step();
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        return (Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames, bytes.Order().ElementAt(Frames / 2));
    }

    /// <summary>Gives the milliseconds that a piece of work takes once.</summary>
    public static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
