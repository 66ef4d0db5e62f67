using System.Collections.Concurrent;

namespace LocalBackend;

/// <summary>The latest reports that clients have sent, kept as evidence.</summary>
internal sealed class ReceivedReports
{
    private const int Capacity = 2000;

    private readonly ConcurrentQueue<ReceivedReport> _reports = [];

    public IReadOnlyCollection<ReceivedReport> All => _reports;

    public void Add(ReceivedReport report)
    {
        _reports.Enqueue(report);
        while (_reports.Count > Capacity)
            _reports.TryDequeue(out _);
    }
}

/// <param name="Subject">The name of the event, or the tags of a log entry.</param>
public sealed record ReceivedReport(string ServiceId, string Subject, string Body);
