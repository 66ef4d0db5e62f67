using LocalBackend.Core;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Items that are given away in turn. The seed lists them under <c>itemsInTurn</c>.</summary>
internal static class ItemTurns
{
    /// <summary>Sorts the items so that the one for this turn comes first.</summary>
    public static string[] From(JToken? seed, long turn)
    {
        var items = seed?.ToObject<string[]>() ?? [];
        return [.. items.Select((_, place) => items[(turn + place) % items.Length])];
    }

    /// <summary>Moves items that the player does not own to the front.</summary>
    public static string[] NewFirst(this string[] items, Transaction db, string profileId) => [.. items.OrderBy(item => Inventory.Owns(db, profileId, item))];
}
