using LocalBackend.Core;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>The GraphQL operations of one address. A request names an operation in its query, or by the id of a persisted query.</summary>
internal sealed class Operations(BackendSettings settings)
{
    /// <summary>Longest query, in characters. All that the game has are shorter together.</summary>
    private const int LongestQuery = 20_000;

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
        var variables = Variables(call, body["variables"]);
        if (Text(body["query"]) is not { } query)
            return Data(Find(call, Text(body["id"])?.Trim())(new GraphQlCall(call, [], variables)));

        if (query.Length > LongestQuery)
            throw Refusal.BadRequest("queryTooLong");
        if (call.Unhurried("query", query.Length, () => QueryPart.Read(query)) is not [var (name, asked), ..])
            throw Refusal.BadRequest("malformedQuery");

        // Children of a group may have missed an update of their game. What it says more or less must not cost them their lists.
        var answer = Find(call, name);
        if (settings.IsForGroup)
            return Data(answer(new GraphQlCall(call, asked.Fields, variables)));
        if (Agreement.ProblemOf(name, asked, settings.KnowsAdditions) is { } problem)
            throw Refusal.BadRequest(problem);

        var declared = asked.Variables.ToHashSet();
        var known = new JObject(variables.Properties().Where(variable => declared.Contains(variable.Name)));
        return Data(asked.Choose(answer(new GraphQlCall(call, asked.Fields, known))));
    }

    private static Reply Data(JToken data) => Reply.Json(new JObject { ["data"] = data });

    private Func<GraphQlCall, JObject> Find(Call call, string? name)
    {
        if (string.IsNullOrEmpty(name) || !operations.TryGetValue(name, out var operation))
            throw Refusal.NotFound("unknownOperation");
        if (operation.Access != Access.Anyone)
            _ = call.Player;
        return operation.Answer;
    }

    private static string? Text(JToken? value) => value?.Type == JTokenType.String ? (string?)value : null;

    /// <summary>Reads the variables of a request. Most clients send them as JSON in a string, some as an object.</summary>
    private static JObject Variables(Call call, JToken? sent) =>
        sent is JObject variables ? variables
        : Text(sent) is not { } text || string.IsNullOrWhiteSpace(text) ? []
        : call.Unhurried("variables", text.Length, () => SentJson.Read(text) as JObject) ?? throw Refusal.BadRequest("malformedVariables");
}
