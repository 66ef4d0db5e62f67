using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Fame and currency that wait for a player.</summary>
/// <param name="Type">Why he gets them; those of one type are listed and claimed as a group.</param>
/// <param name="Amounts">How much.</param>
/// <param name="SenderId">The player to whom he owes them.</param>
/// <param name="ContentId">The creation that has earned them.</param>
/// <param name="SubType">Of a greeting, which one it was; of a prize, the competition and the place.</param>
internal sealed record Collect(string Type, Amounts Amounts, string? SenderId = null, string? ContentId = null, string? SubType = null)
{
    public string Id { get; init; } = Ids.New();

    /// <summary>Its place among all that were ever stored.</summary>
    public long Number { get; init; }

    public JObject ToJson() => new()
    {
        ["guid"] = Id,
        ["groupId"] = Type,
        ["senderId"] = SenderId,
        ["contentId"] = ContentId,
        ["subType"] = SubType,
        ["xpReward"] = Amounts.Fame,
        ["currencyRewards"] = Amounts.CurrencyList(),
    };
}
