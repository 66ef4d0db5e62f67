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

    private Reply Answer(string path) => backend.Settings.KnowsAdditions ? Reply.Bytes(Find(path)) : AnswerPlainly(path, "-" + backend.Seasons.Now?.Name);

    /// <summary>The other keys make each season a build of its own. Otherwise games would take the catalogue that they have brought along.</summary>
    private Reply AnswerPlainly(string path, string season)
    {
        if (path.StartsWith("latest/", StringComparison.Ordinal))
            return Reply.Bytes((byte[])[.. Find(path), .. Encoding.UTF8.GetBytes(season)]);

        // A game that has begun before the season keeps its build.
        var file = Find(Regex.Replace(path, "^([^/-]+)-[^/]*", "$1"));
        return Reply.Bytes(path.EndsWith(".json", StringComparison.Ordinal) ? WithPlainKeys(file) : file);
    }

    private byte[] Find(string path) => archive.Find(path) ?? throw Refusal.NotFound();

    /// <summary>Adds the keys by which games find a season's files where nobody tells them its name.</summary>
    private byte[] WithPlainKeys(byte[] catalogue) => Encoding.UTF8.GetBytes(Regex.Replace(
        Encoding.UTF8.GetString(catalogue), $"""(?<=[\[,])"seasons/{backend.Seasons.Now?.Name}/([^"]+)"(?=[,\]])(?!,"\1")""", "$0,\"$1\""));
}
