using System.Collections.Concurrent;

namespace LocalBackend;

/// <summary>The latest reports from clients, for tests to read. The oldest ones are dropped.</summary>
internal sealed class ReceivedReports
{
    private const int Capacity = 2000;
    private const int MostLetters = 10_000_000;

    private readonly ConcurrentQueue<ReceivedReport> reports = [];
    private int letters;

    /// <summary>The reports that are kept. The collection changes whenever one arrives.</summary>
    public IReadOnlyCollection<ReceivedReport> All => reports;

    public void Add(ReceivedReport report)
    {
        reports.Enqueue(report);
        Interlocked.Add(ref letters, LengthOf(report));
        while ((reports.Count > Capacity || letters > MostLetters) && reports.TryDequeue(out var oldest))
            Interlocked.Add(ref letters, -LengthOf(oldest));
    }

    private static int LengthOf(ReceivedReport report) => report.Subject.Length + report.Body.Length;
}

/// <param name="Subject">The name of the event, or the tags of a log entry.</param>
public sealed record ReceivedReport(string ServiceId, string Subject, string Body);
