using LocalBackend.Core;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>What a player gets for a reward. Coins take the place of things that he has already.</summary>
/// <param name="Amounts">Fame and currency, with those coins.</param>
/// <param name="Items">Ids of the items.</param>
/// <param name="CoinsInstead">The coins for things that he has already.</param>
internal sealed record Gift(Amounts Amounts, string[] Items, long CoinsInstead = 0)
{
    /// <summary>
    /// Reads a reward of the seed. Of the things under <c>itemsInTurn</c> a player gets the first that he lacks, beginning with the one of this
    /// turn. Whoever has them all gets the coins under <c>softInstead</c>.
    /// </summary>
    /// <param name="seed">The reward.</param>
    /// <param name="turn">Number of the period.</param>
    /// <param name="db">The transaction.</param>
    /// <param name="profileId">The player.</param>
    /// <param name="given">The items that he has got for the reward; null if he has not had it yet.</param>
    public static Gift From(JToken seed, long turn, Transaction db, string profileId, string[]? given = null)
    {
        var things = seed["itemsInTurn"]?.ToObject<string[]>() ?? [];
        var inTurn = things.Select((_, place) => things[(turn + place) % things.Length]);
        string[] items = given ?? [.. inTurn.Where(item => Lacks(db, profileId, item)).Take(1)];
        return Of(Amounts.From(seed), items, coinsInstead: things.Length > 0 && items.Length == 0 ? (long)seed["softInstead"]! : 0);
    }

    public static Gift Of(Amounts amounts, string[] items, long coinsInstead) => new(amounts + new Amounts(Coins: coinsInstead), items, coinsInstead);

    /// <summary>Whether a player neither has an item nor can collect it. A second copy would be useless.</summary>
    public static bool Lacks(Transaction db, string profileId, string itemId) => !Inventory.Owns(db, profileId, itemId) && !Collects.Await(db, profileId, itemId);
}
