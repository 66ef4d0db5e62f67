using System.Text;
using LocalBackend.Net;

namespace LocalBackend.Analytics;

/// <summary>Receives reports that need no answer, such as player events, session status and client errors.</summary>
internal sealed class ReportSink(string id, ReceivedReports reports, params string[] paths) : IService
{
    public string Id => id;

    public void Map(Routes routes)
    {
        foreach (var path in paths)
            routes.Post(path, Access.Anyone, Keep);
    }

    public static IEnumerable<IService> All(ReceivedReports reports) =>
    [
        new ReportSink("analytics", reports, "/v1/quillfen/events/{subject}", "/v1/quillfen/anon/events/{subject}"),
        // Clients append a port to this address even if it already has a path.
        new ReportSink("quillfen_analytics_collector", reports, "~/quillfen_analytics_collector:{port}/{**subject}"),
        new ReportSink("logcollector", reports, "/tag/{subject}"),
    ];

    private Reply Keep(Call call)
    {
        reports.Add(new ReceivedReport(Id, call.Route("subject"), Encoding.UTF8.GetString(call.Body)));
        return Reply.Empty();
    }
}
