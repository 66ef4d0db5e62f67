using System.Text.RegularExpressions;
using LocalBackend.Core;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>The GraphQL operations of one address. A request names an operation in its query, or by the id of a persisted query.</summary>
internal sealed partial class Operations
{
    private readonly Dictionary<string, (Access Access, Func<GraphQlCall, JObject> Answer)> operations = [];

    public IEnumerable<(string Name, Access Access)> All => operations.Select(operation => (operation.Key, operation.Value.Access));

    /// <param name="answer">Returns the object that the client finds under "data".</param>
    public Operations Add(string name, Access access, Func<GraphQlCall, JObject> answer)
    {
        operations.Add(name, (access, answer));
        return this;
    }

    public Reply Answer(Call call)
    {
        var body = call.Json<JObject>();
        var query = Text(body["query"]);
        var name = query is null ? Text(body["id"])?.Trim() : NamePattern().Match(query).Groups[1].Value;

        if (string.IsNullOrEmpty(name) || !operations.TryGetValue(name, out var operation))
            throw Refusal.NotFound("unknownOperation");
        if (operation.Access != Access.Anyone)
            _ = call.Player;

        return Reply.Json(new JObject { ["data"] = operation.Answer(new GraphQlCall(call, query ?? "", Variables(call, body["variables"]))) });
    }

    private static string? Text(JToken? value) => value?.Type == JTokenType.String ? (string?)value : null;

    /// <summary>Reads the variables of a request. Most clients send them as JSON in a string, some as an object.</summary>
    private static JObject Variables(Call call, JToken? sent) =>
        sent is JObject variables ? variables
        : Text(sent) is not { } text || string.IsNullOrWhiteSpace(text) ? []
        : call.Unhurried("variables", text.Length, () => SentJson.Read(text) as JObject) ?? throw Refusal.BadRequest("malformedVariables");

    [GeneratedRegex(@"^\s*(?:query|mutation)\s+(\w+)")]
    private static partial Regex NamePattern();
}
