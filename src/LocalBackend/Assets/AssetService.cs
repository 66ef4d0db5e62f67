using LocalBackend.Net;

namespace LocalBackend.Assets;

/// <summary>Hands out the catalogue and the bundles of the content pack, which are the same for all platforms.</summary>
internal sealed class AssetService(AssetArchive archive) : IService
{
    private static readonly string[] Platforms = ["", "/android", "/ios", "/osx", "/webgl", "/windows"];

    public string Id => "assets";

    public void Map(Routes routes)
    {
        foreach (var platform in Platforms)
        {
            routes.Files($"/catalog{platform}/latest/{{version}}.txt", route => Answer($"latest/{route["version"]}.txt"));
            routes.Files($"/catalog{platform}/{{build}}/{{**file}}", route => Answer($"{route["build"]}/{route["file"]}"));
        }
    }

    private Reply Answer(string path) => archive.Find(path) is { } file ? Reply.Bytes(file) : throw Refusal.NotFound();
}
