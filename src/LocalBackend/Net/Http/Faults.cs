using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text;
using LocalBackend.Core;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalBackend.Net;

/// <summary>Keeps failures that tests have ordered, and records those that were not expected.</summary>
internal sealed class Faults
{
    private const int MostRemembered = 1_000;

    private static readonly TimeSpan BetweenLines = TimeSpan.FromMinutes(1);

    private readonly List<Fault> ordered = [];

    /// <summary>When each failure was last told to the host, and how often it has come since.</summary>
    private readonly Dictionary<string, (long Told, int Since)> told = [];

    /// <summary>The latest unexpected failures. Older ones are forgotten, because a full disk causes some each second, perhaps for days.</summary>
    public ConcurrentQueue<string> Unexpected { get; } = [];

    /// <summary>
    /// Called on any thread when the disk refuses a change. The cause is still unknown: a full quota, for example, looks like a damaged disk.
    /// </summary>
    public Action? WhenDiskRefuses { get; set; }

    /// <summary>Ends when the state is found to be damaged.</summary>
    public TaskCompletionSource Damage { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

    /// <summary>How long each request waits before it is carried out.</summary>
    public TimeSpan Lag { get; set; }

    /// <summary>Whether any failure has ever been ordered.</summary>
    public bool WereOrdered { get; private set; }

    public void Order(Fault fault, int times = 1)
    {
        WereOrdered = true;
        lock (ordered)
            ordered.AddRange(Enumerable.Repeat(fault, times));
    }

    public void CancelOrders()
    {
        lock (ordered)
            ordered.Clear();
    }

    public Fault? Next(string path, byte[] body)
    {
        lock (ordered)
        {
            var fault = ordered.Find(fault => fault.PathPart.Split(' ') is ["query" or "mutation", _]
                ? Encoding.UTF8.GetString(body).Contains(fault.PathPart, StringComparison.Ordinal)
                : path.Contains(fault.PathPart, StringComparison.OrdinalIgnoreCase));
            return fault is not null && ordered.Remove(fault) ? fault : null;
        }
    }

    /// <summary>Runs work that no request has asked for, such as that of a timer. An exception is only reported; in a timer it would end the program.</summary>
    public void Watch(string what, Action work)
    {
        try
        {
            work();
        }
        catch (Exception problem)
        {
            Report(what, problem);
        }
    }

    public void Report(string where, Exception problem)
    {
        Unexpected.Enqueue($"{where}: {problem}");
        while (Unexpected.Count > MostRemembered)
            Unexpected.TryDequeue(out _);
        Tell(where, problem);
        if (problem is SqliteException { SqliteErrorCode: raw.SQLITE_FULL or raw.SQLITE_IOERR })
            WhenDiskRefuses?.Invoke();
        if (problem is SqliteException failure && StateFile.IsDamage(failure))
            Damage.TrySetResult();
    }

    /// <summary>Tells the host. Whoever makes the same thing fail again and again must not hide everything else that he should read.</summary>
    private void Tell(string where, Exception problem)
    {
        var place = problem.GetType() + problem.StackTrace;
        lock (told)
        {
            if (told.TryGetValue(place, out var last) && Stopwatch.GetElapsedTime(last.Told) < BetweenLines)
            {
                told[place] = last with { Since = last.Since + 1 };
                return;
            }

            if (told.Count >= MostRemembered)
                told.Clear();
            told[place] = (Stopwatch.GetTimestamp(), 0);
            Console.Error.WriteLine($"{where}: {problem}{(last.Since > 0 ? $"\n(and {last.Since} times before)" : "")}");
        }
    }
}
