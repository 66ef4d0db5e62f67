using System.Globalization;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>What a number of days brings in one month.</summary>
/// <param name="Day">How many days it takes.</param>
/// <param name="Amounts">What it pays.</param>
/// <param name="ItemsInTurn">Of which it brings the first.</param>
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
