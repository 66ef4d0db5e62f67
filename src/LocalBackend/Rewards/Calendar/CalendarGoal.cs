using System.Globalization;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>A reward for coming on a certain number of days in one month.</summary>
/// <param name="Day">Number of days that are needed.</param>
/// <param name="Gift">What the player gets or has got.</param>
internal sealed record CalendarGoal(int Day, Gift Gift)
{
    public string Id => IdOf(Day);

    public static string IdOf(int day) => $"day_{day}";

    public JObject ToJson(string status) => new()
    {
        ["goalId"] = Id,
        ["targetValue"] = Day,
        ["status"] = status,
        ["currencyRewards"] = Gift.Amounts.CurrencyList(),
        ["xpReward"] = Gift.Amounts.Fame > 0 ? Gift.Amounts.Fame.ToString(CultureInfo.InvariantCulture) : "",
        ["itemRewards"] = new JArray(Gift.Items),
    };
}
