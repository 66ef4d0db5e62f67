using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <param name="Id">Its number in addresses.</param>
/// <param name="LookUpId">The name by which clients ask for it.</param>
/// <param name="IsForNewcomers">Its things cost nothing but are not marked as free, so that the first outfit is bought and owned.</param>
internal sealed record Shop(string Id, string LookUpId, bool IsForNewcomers)
{
    public JObject ToJson(string gameId) => new()
    {
        ["Id"] = Id,
        ["GameId"] = gameId,
        ["LookUpId"] = LookUpId,
        ["resourceIdentifiers"] = new JArray(new JObject { ["Key"] = LookUpId.ToUpperInvariant(), ["Type"] = "name" }),
    };
}
