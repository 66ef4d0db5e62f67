using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Startup;

/// <summary>
/// Tells clients whether they are too old, and whether the game is closed for maintenance. The file with the answers may be changed at any time.
/// </summary>
internal sealed class Client(Backend backend) : IService
{
    public string Id => "client";

    public void Map(Routes routes)
    {
        routes.Get("/maintenance.json", Access.Anyone, _ => Reply.Json(Read()["maintenance"] ?? new JObject { ["maintenanceMode"] = false }));
        routes.Get("/{platform}_version.json", Access.Anyone, call => Read()["minimumVersions"]?[call.Route("platform")] is { } version
            ? Reply.Json(new JObject { ["minimumVersion"] = version })
            : throw Refusal.NotFound("platformNotFound"));
    }

    private JObject Read() => backend.Content.Json("seed/client.json", new JObject());
}
