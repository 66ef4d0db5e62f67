using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>Ends a request with an error answer and undoes its changes.</summary>
internal sealed class Refusal(int status, string reason, params JProperty[] details) : Exception(reason)
{
    public Reply Reply { get; } = Reply.Json(new JObject([new JProperty("error", reason), new JProperty("reasonPhrase", reason), .. details]), status);

    public static Refusal BadRequest(string reason) => new(400, reason);

    public static Refusal NotFound(string reason = "notFound") => new(404, reason);
}
