using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zephra.Net;

/// <summary>What all requests to a GraphQL address have in common.</summary>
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

    /// <summary>The body of an answer; empty where it has none.</summary>
    protected static string GetJsonFromBinary(HttpResponseData response) =>
        Encoding.UTF8.GetString(((HttpResponseDataBytes)response).Bytes ?? []);

    /// <summary>What stands at a path of an answer, as "data.profiles.me"; null where it is missing or the answer is no JSON.</summary>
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
