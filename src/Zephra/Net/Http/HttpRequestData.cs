using System.Globalization;
using System.Text;

namespace Zephra.Net;

/// <summary>What a request sends and how its answer is read. Every attempt of a request uses the same data.</summary>
public sealed class HttpRequestData
{
    private readonly List<KeyValuePair<string, string>> parameters = [];

    public enum RequestType
    {
        Text = 0,
        Bytes = 1,
    }

    /// <summary>The body's content type, used if <see cref="Headers"/> has none.</summary>
    public string RequestHeaderType { get; set; } = "application/json";

    /// <summary>Receives the answer of a request that is sent without being awaited.</summary>
    public Action<HttpResponseData>? Callback { get; set; }

    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>How the answer's body is read.</summary>
    public RequestType Type { get; set; }

    public string Url { get; set; } = "";

    public string Verb { get; set; } = "GET";

    /// <summary>A string or a byte array.</summary>
    public object Body { get; private set; } = "";

    /// <summary>The parameters in the order in which they were added; a key may occur more than once.</summary>
    public IReadOnlyList<KeyValuePair<string, string>> Parameters => parameters;

    public void AddHeader(string key, string value) => Headers[key] = value;

    /// <summary>Adds a header that only some backends know. Others do not get it.</summary>
    public void AddAddition(string key, string value)
    {
        if (DataModels.Find<DiscoveryDataModel>() is { KnowsAdditions: true })
            AddHeader(key, value);
    }

    /// <summary>
    /// Tells the service on which day or month the player saw a price or reward. If that period is over, the service changes nothing,
    /// and the request fails with a <see cref="ServiceGoneException"/>.
    /// </summary>
    public void SetDay(DateTimeOffset day) => AddAddition("Town-Day", day.UtcDateTime.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));

    /// <summary>Adds a parameter to the address of a GET or DELETE, or to the form of a POST without a body.</summary>
    public void AddParameter(string key, string? value) => parameters.Add(new(key, value ?? ""));

    public void SetBody(string text) => Body = text;

    public void SetBody(byte[] bytes) => Body = bytes;

    /// <summary>The bytes of the body; null if the body is a blank string.</summary>
    public byte[]? GetBodyBytes() => Body switch
    {
        byte[] bytes => bytes,
        string text when !string.IsNullOrWhiteSpace(text) => Encoding.UTF8.GetBytes(text),
        _ => null,
    };

    public string CreateQueryParameterString()
    {
        if (parameters.Count == 0)
            return "";

        var query = new StringBuilder("?");
        foreach (var (key, value) in parameters)
        {
            if (key.Length > 0 && value.Length > 0)
                query.Append('&').Append(key).Append('=').Append(KeepInOneValue(value));
        }

        return query.ToString();
    }

    /// <summary>Escapes only "&amp;", "#" and "+", which servers would read as the end of the value or as a blank.</summary>
    private static string KeepInOneValue(string value) => value
        .Replace("&", "%26", StringComparison.Ordinal)
        .Replace("#", "%23", StringComparison.Ordinal)
        .Replace("+", "%2B", StringComparison.Ordinal);
}
