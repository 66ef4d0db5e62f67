using System.Text.Encodings.Web;
using System.Text.Json;

namespace ContentFormat;

/// <summary>Lists the assets of a build: the keys and labels of each, and the bundle that holds it.</summary>
/// <param name="Bundles">The hash of each bundle, by its name.</param>
public sealed record Catalogue(IReadOnlyDictionary<string, string> Bundles, IReadOnlyList<Catalogue.Asset> Assets)
{
    private static readonly JsonSerializerOptions Form = new(JsonSerializerDefaults.Web)
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    public sealed record Asset(IReadOnlyList<string> Keys, IReadOnlyList<string> Labels, string Bundle, string File);

    public byte[] Write() => JsonSerializer.SerializeToUtf8Bytes(this, Form);

    /// <exception cref="JsonException">The text is no catalogue.</exception>
    public static Catalogue Read(ReadOnlySpan<byte> json) =>
        JsonSerializer.Deserialize<Catalogue>(json, Form) ?? throw new JsonException("The catalogue is empty.");
}
