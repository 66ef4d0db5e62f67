using LocalBackend.Http;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Services;

/// <summary>Live switches as one flat object; the file may be changed while clients are running.</summary>
internal sealed class RemoteConfiguration(Backend backend) : IService
{
    public string Id => "remoteconfiguration";

    public void Map(Routes routes) => routes.Get("/settings", Access.Anyone, _ =>
        Reply.Json(backend.Content.Json("seed/remote-configuration.json", new JObject())));
}
