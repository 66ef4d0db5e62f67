using LocalBackend.Core;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Items that are given away in turn, as a seed lists them under <c>itemsInTurn</c>.</summary>
internal static class ItemTurns
{
    /// <summary>Begins with the one whose turn it is.</summary>
    public static string[] From(JToken? seed, long turn)
    {
        var items = seed?.ToObject<string[]>() ?? [];
        return [.. items.Select((_, place) => items[(turn + place) % items.Length])];
    }

    /// <summary>Begins with one that the player lacks, unless he has them all.</summary>
    public static string[] NewFirst(this string[] items, Transaction db, string profileId) => [.. items.OrderBy(item => Inventory.Owns(db, profileId, item))];
}
