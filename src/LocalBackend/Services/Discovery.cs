using LocalBackend.Http;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Services;

/// <summary>The documents that tell a client where each service lives, one for each region.</summary>
internal sealed class Discovery(Backend backend, IReadOnlyCollection<IService> services) : IService
{
    /// <summary>Known to the client but not built: they have an address, and it answers 404.</summary>
    private static readonly string[] NotBuilt =
    [
        "androidvyx2storelink", "boss", "comments", "content", "gameedge", "iosvyx2storelink", "profileprogression", "space",
    ];

    public string Id => "discovery";

    public void Map(Routes routes)
    {
        routes.Get("/eu.json", Access.Anyone, _ => Document());
        routes.Get("/us.json", Access.Anyone, _ => Document());
    }

    private Reply Document() => Reply.Json(new JObject
    {
        ["Services"] = new JArray(
            services.Select(service => Entry(service.Id, service.Endpoint(backend.Address)))
                .Concat(NotBuilt.Select(id => Entry(id, backend.AddressOf(id))))),
    });

    private static JObject Entry(string id, string endpoint) => new() { ["Id"] = id, ["Endpoint"] = endpoint };
}
