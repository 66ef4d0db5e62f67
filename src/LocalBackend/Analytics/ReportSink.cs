using System.Text;
using LocalBackend.Net;

namespace LocalBackend.Analytics;

/// <summary>Receives reports that need no answer, such as player events, session status and client errors. Those of a group have no reader, and none is kept.</summary>
internal sealed class ReportSink(string id, Backend backend, params string[] paths) : IService
{
    public string Id => id;

    public void Map(Routes routes)
    {
        foreach (var path in paths)
            routes.Post(path, Access.Anyone, Keep);
    }

    public static IEnumerable<IService> All(Backend backend) =>
    [
        new ReportSink("analytics", backend, "/v1/quillfen/events/{subject}", "/v1/quillfen/anon/events/{subject}"),
        // Clients append a port to this address even if it already has a path.
        new ReportSink("quillfen_analytics_collector", backend, "~/quillfen_analytics_collector:{port}/{**subject}"),
        new ReportSink("logcollector", backend, "/tag/{subject}"),
    ];

    private Reply Keep(Call call)
    {
        if (!backend.Settings.IsForGroup)
            backend.Reports.Add(new ReceivedReport(Id, call.Route("subject"), Encoding.UTF8.GetString(call.Body)));
        return Reply.Empty();
    }
}
