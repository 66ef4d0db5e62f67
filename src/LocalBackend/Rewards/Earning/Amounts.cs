using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Fame and currency of a reward or a price.</summary>
internal readonly record struct Amounts(long Fame = 0, long Coins = 0, long Diamonds = 0, long Pompoms = 0)
{
    public IEnumerable<(string Currency, long Delta)> Currencies => new[] { ("soft", Coins), ("hard", Diamonds), (SeasonCurrency.Name, Pompoms) }.Where(each => each.Item2 != 0);

    /// <summary>Reads the members "fame", "soft", "hard" and "pompoms" of an entry in the seed.</summary>
    public static Amounts From(JToken? seed) => new(Read(seed, "fame"), Read(seed, "soft"), Read(seed, "hard"), Read(seed, SeasonCurrency.Name));

    public static Amounts operator +(Amounts a, Amounts b) => new(a.Fame + b.Fame, a.Coins + b.Coins, a.Diamonds + b.Diamonds, a.Pompoms + b.Pompoms);

    /// <summary>The currencies as an object, in the form for rewards that have been paid.</summary>
    public JObject CurrencyRewards() => new(Currencies.Select(each => new JProperty(each.Currency, each.Delta)));

    /// <summary>The currencies as a list, in the form for rewards that have not been paid yet.</summary>
    public JArray CurrencyList() => new(Currencies.Select(each => new JObject { ["type"] = each.Currency, ["amount"] = each.Delta }));

    private static long Read(JToken? seed, string name) => (long?)seed?[name] ?? 0;
}
