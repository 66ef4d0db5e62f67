using System.Text;
using System.Text.RegularExpressions;
using LocalBackend.Net;

namespace LocalBackend.Assets;

/// <summary>Hands out the catalogue and the bundles of the content pack, which are the same for all platforms.</summary>
internal sealed class AssetService(Backend backend, AssetArchive archive) : IService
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

    private Reply Answer(string path) =>
        archive.Find(path) is not { } file ? throw Refusal.NotFound()
        : backend.Settings.KnowsAdditions || !path.EndsWith(".json", StringComparison.Ordinal) ? Reply.Bytes(file)
        : Reply.Bytes(WithPlainKeys(file));

    /// <summary>Adds the keys by which games find a season's files where nobody tells them its name.</summary>
    private byte[] WithPlainKeys(byte[] catalogue) => Encoding.UTF8.GetBytes(Regex.Replace(
        Encoding.UTF8.GetString(catalogue), $"""(?<=[\[,])"seasons/{backend.Seasons.Now?.Name}/([^"]+)"(?=[,\]])(?!,"\1")""", "$0,\"$1\""));
}
