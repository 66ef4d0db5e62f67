using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zephra.Net;

/// <summary>The base of all GraphQL requests.</summary>
public abstract class GraphQLRequest<T> : ServiceBaseRequest<T>
{
    private GraphQLQuery? sent;

    private protected GraphQLRequest(string? url, bool needsAuthorization)
        : base(url, needsAuthorization)
    {
        Request.Url = url ?? "";
        Request.AddHeader("Content-Type", "application/json");
        Request.Type = HttpRequestData.RequestType.Bytes;
        Request.Verb = "POST";
    }

    protected override bool OnlyReads => sent is { OnlyReads: true };

    protected override Task<T?> Exchange(CancellationToken ct)
    {
        sent = CreateQuery();
        Request.SetBody(sent.ToBytes());
        return base.Exchange(ct);
    }

    private protected abstract GraphQLQuery CreateQuery();

    /// <summary>The answer's body as text; empty if the answer has no body.</summary>
    protected static string GetJsonFromBinary(HttpResponseData response) =>
        Encoding.UTF8.GetString(((HttpResponseDataBytes)response).Bytes ?? []);

    /// <summary>Reads the value at a path such as "data.profiles.me"; null if the path is missing or the answer is not JSON.</summary>
    protected static TPart? ReadAt<TPart>(HttpResponseData response, string path) where TPart : class
    {
        try
        {
            return JObject.Parse(GetJsonFromBinary(response)).SelectToken(path)?.ToObject<TPart>();
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
