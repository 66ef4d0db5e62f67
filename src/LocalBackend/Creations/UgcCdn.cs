using LocalBackend.Net;

namespace LocalBackend.Creations;

/// <summary>Hands out the files of creations to whoever knows their id.</summary>
internal sealed class UgcCdn : IService
{
    public string Id => "ugccdn";

    public void Map(Routes routes) => routes.Get("/{id}", Access.Anyone, call =>
    {
        var (data, extension) = CreationStore.Resource(call.Db, call.Route("id")) ?? throw Refusal.NotFound("resourceNotFound");
        return Reply.Bytes(data, extension switch { "png" => "image/png", "jpg" => "image/jpeg", _ => "application/octet-stream" });
    });
}
