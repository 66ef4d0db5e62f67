using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>What a reward is worth.</summary>
internal readonly record struct Amounts(long Fame = 0, long Coins = 0, long Diamonds = 0)
{
    public IEnumerable<(string Currency, long Delta)> Currencies => new[] { ("soft", Coins), ("hard", Diamonds) }.Where(each => each.Item2 != 0);

    /// <summary>Reads "fame", "soft" and "hard" as the seed writes them.</summary>
    public static Amounts From(JToken? seed) => new((long?)seed?["fame"] ?? 0, (long?)seed?["soft"] ?? 0, (long?)seed?["hard"] ?? 0);

    public static Amounts operator +(Amounts a, Amounts b) => new(a.Fame + b.Fame, a.Coins + b.Coins, a.Diamonds + b.Diamonds);

    /// <summary>The currencies by their names, as clients read them.</summary>
    public JObject CurrencyRewards() => new(Currencies.Select(each => new JProperty(each.Currency, each.Delta)));

    /// <summary>The same as a list, which is how rewards that are still to be had name them.</summary>
    public JArray CurrencyList() => new(Currencies.Select(each => new JObject { ["type"] = each.Currency, ["amount"] = each.Delta }));
}
