/*
 * Holds an answer as data: a factory sets status, content type and body, and With adds headers.
 * FirstAnswer stores and restores exactly these four parts.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>A complete answer to a request.</summary>
internal sealed record Reply(int Status, string? ContentType, ReadOnlyMemory<byte> Body)
{
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();

    public static Reply Empty(int status = 204) => new(status, null, default);

    public static Reply Json(JToken json, int status = 200) =>
        new(status, "application/json; charset=utf-8", Encoding.UTF8.GetBytes(json.ToString(Formatting.None)));

    public static Reply Text(string text) => new(200, "text/plain; charset=utf-8", Encoding.UTF8.GetBytes(text));

    public static Reply Bytes(ReadOnlyMemory<byte> bytes, string contentType = "application/octet-stream") => new(200, contentType, bytes);

    /// <summary>
    /// Copies the headers first, so the reply it is called on stays unchanged. An equal name is
    /// replaced, but names that differ in case stay separate.
    /// </summary>
    public Reply With(string header, string value) =>
        this with { Headers = new Dictionary<string, string>(Headers) { [header] = value } };
}
