using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

internal sealed record Shop(string Id, string LookUpId)
{
    public JObject ToJson(string gameId) => new()
    {
        ["Id"] = Id,
        ["GameId"] = gameId,
        ["LookUpId"] = LookUpId,
        ["resourceIdentifiers"] = new JArray(new JObject { ["Key"] = LookUpId.ToUpperInvariant(), ["Type"] = "name" }),
    };
}
