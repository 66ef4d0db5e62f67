using LocalBackend.Http;

namespace LocalBackend.Assets;

/// <summary>Hands out the catalogue and the bundles of the content pack, the same for every platform.</summary>
internal sealed class AssetService(AssetArchive archive) : IService
{
    public string Id => "assets";

    public void Map(Routes routes)
    {
        foreach (var repository in (string[])["/catalog", "/catalog/{platform:regex(^(android|ios|webgl|windows|osx)$)}"])
        {
            routes.Get(repository + "/latest/{version}.txt", Access.Anyone, call => Answer($"latest/{call.Route("version")}.txt"));
            routes.Get(repository + "/{build}/{**file}", Access.Anyone, call => Answer($"{call.Route("build")}/{call.Route("file")}"));
        }
    }

    private Reply Answer(string path) => archive.Find(path) is { } file ? Reply.Bytes(file) : throw Refusal.NotFound();
}
