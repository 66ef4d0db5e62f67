/*
 * Serves the framework configuration in two steps: clients read the current version as text, then
 * fetch the encrypted configuration under that version. Both routes build the configuration anew
 * from the content, so no state has to be kept in step. Pictures are read from the content folder
 * of their kind.
 */
using System.Security.Cryptography;
using System.Text;
using LocalBackend.Net;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Assets;

/// <summary>Hands out the encrypted framework configuration, and the pictures for news and events.</summary>
internal sealed class ZephraResources(Backend backend) : IService
{
    private static readonly string[] PictureKinds = ["competitions", "logincalendar", "news"];

    public string Id => "zephra-resources";

    public void Map(Routes routes)
    {
        routes.Files("/configs/latest.txt", _ => Reply.Text(Version(Configuration())));
        // Only the current version is served. If the content changes between the two requests, the
        // old address gives "not found" and the client has to read the version again.
        routes.Files("/configs/{version}/config.bytes", route => Configuration() is var configuration && Version(configuration) == (string?)route["version"]
            ? Reply.Text(Encrypt(configuration))
            : throw Refusal.NotFound("configurationNotFound"));

        foreach (var kind in PictureKinds)
            routes.Files($"/{kind}/images/{{name}}", route => Picture(kind, (string)route["name"]!));
    }

    /// <summary>
    /// Turns each property into an entry of a list: {"a":1} becomes
    /// {"CoreConfig":[{"Id":"a","Value":1}]}.
    /// </summary>
    private string Configuration()
    {
        var settings = backend.Content.Json("seed/framework-configuration.json", new JObject()).Properties()
            .Select(setting => new JObject { ["Id"] = setting.Name, ["Value"] = setting.Value });
        return new JObject { ["CoreConfig"] = new JArray(settings) }.ToString(Formatting.None);
    }

    /// <summary>Hash of the configuration. It is part of the address, so clients fetch a changed configuration anew.</summary>
    private static string Version(string configuration) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(configuration)))[..16];

    /// <summary>
    /// The result is Base64 text, not raw bytes. Version hashes the plain text, so a new key or
    /// vector alone does not change the address.
    /// </summary>
    private string Encrypt(string configuration)
    {
        using var aes = Aes.Create();
        aes.Key = Convert.FromBase64String(backend.Settings.ConfigurationKey);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(configuration), Convert.FromBase64String(backend.Settings.ConfigurationVector)));
    }

    private Reply Picture(string kind, string name) => backend.Content.Find($"pictures/{kind}/{name}") is { } path
        ? Reply.Bytes(File.ReadAllBytes(path), Path.GetExtension(path) switch { ".svg" => "image/svg+xml", ".png" => "image/png", _ => "image/jpeg" })
        : throw Refusal.NotFound("pictureNotFound");
}
