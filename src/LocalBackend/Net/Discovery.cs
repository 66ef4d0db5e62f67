using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>Documents with the addresses of all services, one for each region. Clients read them first.</summary>
internal sealed class Discovery(IReadOnlyCollection<IService> services, BackendSettings settings) : IService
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

    /// <summary>An entry that tells clients that they may say more here than was agreed for all backends. Nobody calls its address.</summary>
    private const string Additions = "additions";

    /// <summary>Services that clients use only where they find them.</summary>
    private static readonly string[] Optional = ["mailswithhost", "outbox", "paymentcodes"];

    public string Id => "discovery";

    public void Map(Routes routes)
    {
        routes.Get("/eu.json", Access.Anyone, Document);
        routes.Get("/us.json", Access.Anyone, Document);
    }

    private Reply Document(Call call)
    {
        var addresses = services.ToDictionary(service => service.Id, service => service.Endpoint(call.ServerAddress));
        var ids = addresses.Keys.Union(KnownToClients);
        return Reply.Json(new JObject
        {
            ["Services"] = new JArray((settings.KnowsAdditions ? ids.Append(Additions) : ids.Except(Optional))
                .Select(id => new JObject { ["Id"] = id, ["Endpoint"] = addresses.GetValueOrDefault(id) ?? call.AddressOf(id) })),
        });
    }
}
