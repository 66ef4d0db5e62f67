namespace LocalBackend;

/// <summary>The latest reports that clients have sent, kept as evidence.</summary>
internal sealed class ReceivedReports
{
    private const int Capacity = 2000;
    private const int MostLetters = 10_000_000;

    private readonly Queue<ReceivedReport> reports = [];
    private int letters;

    public IReadOnlyCollection<ReceivedReport> All
    {
        get
        {
            lock (reports)
                return [.. reports];
        }
    }

    public void Add(ReceivedReport report)
    {
        lock (reports)
        {
            reports.Enqueue(report);
            letters += LengthOf(report);
            while (reports.Count > Capacity || letters > MostLetters)
                letters -= LengthOf(reports.Dequeue());
        }
    }

    private static int LengthOf(ReceivedReport report) => report.Subject.Length + report.Body.Length;
}

/// <param name="Subject">The name of the event, or the tags of a log entry.</param>
public sealed record ReceivedReport(string ServiceId, string Subject, string Body);
