using System.Text.RegularExpressions;
using LocalBackend.Core;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>The operations behind one address, found by the name in the query or by the id of a persisted one.</summary>
internal sealed partial class Operations
{
    private readonly Dictionary<string, (Access Access, Func<GraphQlCall, JObject> Answer)> operations = [];

    public IEnumerable<(string Name, Access Access)> All => operations.Select(operation => (operation.Key, operation.Value.Access));

    /// <param name="answer">Gives the object that the client finds under "data".</param>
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

    /// <summary>Most clients send the variables as JSON inside a string, some as an object.</summary>
    private static JObject Variables(Call call, JToken? sent) =>
        sent is JObject variables ? variables
        : Text(sent) is not { } text || string.IsNullOrWhiteSpace(text) ? []
        : call.Unhurried("variables", text.Length, () => SentJson.Read(text) as JObject) ?? throw Refusal.BadRequest("malformedVariables");

    [GeneratedRegex(@"^\s*(?:query|mutation)\s+(\w+)")]
    private static partial Regex NamePattern();
}
