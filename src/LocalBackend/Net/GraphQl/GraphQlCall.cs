using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <param name="Http">The request.</param>
/// <param name="Fields">What the query asks for, without what stands below; empty for a persisted query.</param>
/// <param name="Variables">The values of its variables.</param>
internal sealed record GraphQlCall(Call Http, IEnumerable<string> Fields, JObject Variables)
{
    public string Text(string name) => Variables[name] is JValue { Type: JTokenType.String } value
        ? (string)value!
        : throw Refusal.BadRequest($"{name}Missing");

    public string? TextOrNull(string name) => Variables[name] is JValue { Type: JTokenType.String } value ? (string?)value : null;

    public bool Flag(string name) => Variables[name] is JValue { Type: JTokenType.Boolean } value && (bool)value;

    public int Number(string name) => Variables[name] is JValue { Value: long and >= int.MinValue and <= int.MaxValue and var number }
        ? (int)number
        : throw Refusal.BadRequest($"{name}Missing");
}
