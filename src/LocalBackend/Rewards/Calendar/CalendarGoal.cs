using System.Globalization;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>What a number of days brings in one month.</summary>
internal sealed record CalendarGoal(int Day, Amounts Amounts, string[] Items)
{
    public string Id => $"day_{Day}";

    public static CalendarGoal From(JToken seed, Period month) => new(
        (int)seed["day"]!, Amounts.From(seed), seed["itemsInTurn"] is JArray items ? [(string)items[(month.Start.Month - 1) % items.Count]!] : []);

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
