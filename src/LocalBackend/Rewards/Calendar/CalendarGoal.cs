using System.Globalization;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>A reward for coming on a certain number of days in one month.</summary>
/// <param name="Day">Number of days that are needed.</param>
/// <param name="Amounts">Fame and currency of the reward.</param>
/// <param name="ItemsInTurn">Items that are given away in turn. The first one belongs to this reward.</param>
internal sealed record CalendarGoal(int Day, Amounts Amounts, string[] ItemsInTurn)
{
    public string Id => $"day_{Day}";

    public string[] Items => [.. ItemsInTurn.Take(1)];

    public static CalendarGoal From(JToken seed, Period month) =>
        new((int)seed["day"]!, Amounts.From(seed), ItemTurns.From(seed["itemsInTurn"], month.Start.Month - 1));

    public JObject ToJson(string status) => new()
    {
        ["goalId"] = Id,
        ["targetValue"] = Day,
        ["status"] = status,
        ["currencyRewards"] = Amounts.CurrencyList(),
        ["xpReward"] = Amounts.Fame > 0 ? Amounts.Fame.ToString(CultureInfo.InvariantCulture) : "",
        ["itemRewards"] = new JArray(Items),
    };
}
