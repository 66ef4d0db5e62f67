using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>What a reward is worth.</summary>
internal readonly record struct Amounts(long Fame = 0, long Coins = 0, long Diamonds = 0, long Pompoms = 0)
{
    public IEnumerable<(string Currency, long Delta)> Currencies => new[] { ("soft", Coins), ("hard", Diamonds), (SeasonCurrency.Name, Pompoms) }.Where(each => each.Item2 != 0);

    /// <summary>Reads "fame", "soft", "hard" and "pompoms" as the seed writes them.</summary>
    public static Amounts From(JToken? seed) => new(Read(seed, "fame"), Read(seed, "soft"), Read(seed, "hard"), Read(seed, SeasonCurrency.Name));

    public static Amounts operator +(Amounts a, Amounts b) => new(a.Fame + b.Fame, a.Coins + b.Coins, a.Diamonds + b.Diamonds, a.Pompoms + b.Pompoms);

    /// <summary>The currencies by their names, as clients read them.</summary>
    public JObject CurrencyRewards() => new(Currencies.Select(each => new JProperty(each.Currency, each.Delta)));

    /// <summary>The same as a list, which is how rewards that are still to be had name them.</summary>
    public JArray CurrencyList() => new(Currencies.Select(each => new JObject { ["type"] = each.Currency, ["amount"] = each.Delta }));

    private static long Read(JToken? seed, string name) => (long?)seed?[name] ?? 0;
}
