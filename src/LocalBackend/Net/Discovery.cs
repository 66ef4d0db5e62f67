using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>The documents that tell a client where each service lives, one for each region.</summary>
internal sealed class Discovery(IReadOnlyCollection<IService> services) : IService
{
    /// <summary>Clients look all of these up; one that is not built has an address too, and it answers 404.</summary>
    private static readonly string[] KnownToClients =
    [
        "androidvyx2storelink", "boss", "comments", "competitions", "content", "edgecomments", "edgegifts", "edgehighscores",
        "edgeredeemcodes", "edgeugc", "emailvalidation", "gameedge", "iosvyx2storelink",
        "logincalendar", "pets", "profileachievements", "profilecollects",
        "profilegreetings", "profileprogression", "profilerelationships", "profileviews", "space",
        "timelimitedrewards",
    ];

    public string Id => "discovery";

    public void Map(Routes routes)
    {
        routes.Get("/eu.json", Access.Anyone, Document);
        routes.Get("/us.json", Access.Anyone, Document);
    }

    private Reply Document(Call call) => Reply.Json(new JObject
    {
        ["Services"] = new JArray(
            services.Select(service => Entry(service.Id, service.Endpoint(call.ServerAddress)))
                .Concat(KnownToClients.Except(services.Select(service => service.Id)).Select(id => Entry(id, call.AddressOf(id))))),
    });

    private static JObject Entry(string id, string endpoint) => new() { ["Id"] = id, ["Endpoint"] = endpoint };
}
