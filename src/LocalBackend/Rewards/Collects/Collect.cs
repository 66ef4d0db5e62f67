using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Fame and currency that a player can collect.</summary>
/// <param name="Type">Reason for the reward. Clients list and claim all of one type together.</param>
/// <param name="Amounts">Fame and currency.</param>
/// <param name="SenderId">The other player who has caused the reward, if there is one.</param>
/// <param name="ContentId">The creation that has earned the reward, if there is one.</param>
/// <param name="SubType">For a greeting, its kind; for a prize, the competition and the place.</param>
internal sealed record Collect(string Type, Amounts Amounts, string? SenderId = null, string? ContentId = null, string? SubType = null)
{
    public string Id { get; init; } = Ids.New();

    /// <summary>Number that is larger for rewards that were stored later.</summary>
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
