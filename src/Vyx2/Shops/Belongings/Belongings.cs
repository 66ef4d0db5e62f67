using Vyx2.Account;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Finds out which items on a screen the player does not own. All features that let him wear, save or publish items use it.</summary>
public static class Belongings
{
    /// <summary>
    /// Returns the items that the player must buy or remove, each once. Where he owns a copy of a shop item by now, his copy replaces it.
    /// </summary>
    /// <param name="shown">All items that an avatar wears, or that a creation shows.</param>
    /// <param name="token">Cancels the search.</param>
    /// <param name="byPiece">Whether each place needs a copy of its own, as for furniture in homes.</param>
    public static async Task<IReadOnlyList<VYXItemRelation>> FindMissing(IEnumerable<ShownThing> shown, CancellationToken token, bool byPiece = false)
    {
        List<(ShownThing Place, VYXItemRelation Item)> things = [];
        foreach (var place in shown.ToList())
        {
            if (await place.Find(token) is { } item)
                things.Add((place, item));
        }

        if (things.TrueForAll(thing => thing.Item.IsOwnedOrFree()))
            return [];

        var owned = await GetOwned(token);
        HashSet<VYXItemRelation> inUse = [.. things.Select(thing => thing.Item)];
        List<VYXItemRelation> missing = [];
        foreach (var (place, item) in things.Where(thing => !thing.Item.IsOwnedOrFree()))
        {
            if (owned.Find(copy => copy.ItemId == item.ItemId && (!byPiece || inUse.Add(copy))) is { } own)
                place.Put(own);
            else if (byPiece || !missing.Exists(other => other.ItemId == item.ItemId))
                missing.Add(item);
        }

        return missing;
    }

    /// <summary>Returns the player's own copy of an item, or the given item if he has none.</summary>
    /// <param name="item">The item that is in use, possibly one that he only tried on.</param>
    /// <param name="isFree">Whether a copy may be used in place of the item.</param>
    /// <param name="token">Cancels the search.</param>
    public static async Task<VYXItemRelation> OwnCopyOf(VYXItemRelation item, Predicate<VYXItemRelation> isFree, CancellationToken token) =>
        item.IsOwnedOrFree() ? item : (await GetOwned(token)).Find(copy => copy.ItemId == item.ItemId && isFree(copy)) ?? item;

    /// <summary>Returns those of the items of which the player owns a copy.</summary>
    public static async Task<IReadOnlyList<VYXItemRelation>> FindOwned(IEnumerable<VYXItemRelation> items, CancellationToken token)
    {
        var owned = await GetOwned(token);
        return [.. items.Where(item => owned.Exists(copy => copy.ItemId == item.ItemId))];
    }

    /// <summary>Returns everything that the player owns.</summary>
    public static async Task<List<VYXItemRelation>> GetOwned(CancellationToken token) =>
        [.. (await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(Current.Profile!.Id!, tagIds: null, gameId: null, token)).OfType<VYXItemRelation>()];
}
