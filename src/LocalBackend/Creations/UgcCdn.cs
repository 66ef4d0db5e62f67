using LocalBackend.Net;

namespace LocalBackend.Creations;

/// <summary>Hands out files of creations. Whoever knows the id of a file may read it.</summary>
internal sealed class UgcCdn : IService
{
    public string Id => "ugccdn";

    public void Map(Routes routes) => routes.Get("/{id}", Access.Anyone, call =>
    {
        var (data, extension) = CreationStore.Resource(call.Db, call.Route("id")) ?? throw Refusal.NotFound("resourceNotFound");
        return Reply.Bytes(data, extension switch { "png" => "image/png", "jpg" => "image/jpeg", _ => "application/octet-stream" });
    });
}
