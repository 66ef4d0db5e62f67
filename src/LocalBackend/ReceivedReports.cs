using System.Collections.Concurrent;

namespace LocalBackend;

/// <summary>The latest reports that clients have sent, kept as evidence.</summary>
internal sealed class ReceivedReports
{
    private const int Capacity = 2000;

    private readonly ConcurrentQueue<ReceivedReport> reports = [];

    public IReadOnlyCollection<ReceivedReport> All => reports;

    public void Add(ReceivedReport report)
    {
        reports.Enqueue(report);
        while (reports.Count > Capacity)
            reports.TryDequeue(out _);
    }
}

/// <param name="Subject">The name of the event, or the tags of a log entry.</param>
public sealed record ReceivedReport(string ServiceId, string Subject, string Body);
