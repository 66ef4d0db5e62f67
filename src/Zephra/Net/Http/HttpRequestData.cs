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

    /// <summary>The content type of a body whose headers name none.</summary>
    public string RequestHeaderType { get; set; } = "application/json";

    /// <summary>Gets the answer of a request that nobody awaits.</summary>
    public Action<HttpResponseData>? Callback { get; set; }

    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>How the answer's body is read.</summary>
    public RequestType Type { get; set; }

    public string Url { get; set; } = "";

    public string Verb { get; set; } = "GET";

    /// <summary>A text or bytes.</summary>
    public object Body { get; private set; } = "";

    /// <summary>In the order in which they were added; a key may occur more than once.</summary>
    public IReadOnlyList<KeyValuePair<string, string>> Parameters => parameters;

    public void AddHeader(string key, string value) => Headers[key] = value;

    /// <summary>
    /// Says of which day or month the player has seen the price or reward. When that is over the service changes nothing, and <see cref="ServiceGoneException"/>
    /// tells so.
    /// </summary>
    public void SetDay(DateTimeOffset day) => AddHeader("Town-Day", day.UtcDateTime.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));

    /// <summary>Goes into the address of a GET or DELETE, and into the form of a POST without a body.</summary>
    public void AddParameter(string key, string? value) => parameters.Add(new(key, value ?? ""));

    public void SetBody(string text) => Body = text;

    public void SetBody(byte[] bytes) => Body = bytes;

    /// <summary>The body as it is sent, or null where there is none; a blank text is none.</summary>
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

    /// <summary>Servers read these three as the end of the value or as a blank. All else is sent as it was given.</summary>
    private static string KeepInOneValue(string value) => value
        .Replace("&", "%26", StringComparison.Ordinal)
        .Replace("#", "%23", StringComparison.Ordinal)
        .Replace("+", "%2B", StringComparison.Ordinal);
}
