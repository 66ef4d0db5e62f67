using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>Documents with the addresses of all services, one for each region. Clients read them first.</summary>
internal sealed class Discovery(IReadOnlyCollection<IService> services) : IService
{
    /// <summary>
    /// Services that clients look up although this backend lacks some of them. Those get an address, too, which answers with status 404.
    /// </summary>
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
