using Vyx2.Account;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Knows what of the things on a screen is not the player's. Whoever lets him wear, save or show something asks here first.</summary>
public static class Belongings
{
    /// <summary>
    /// Gives what he would have to buy or take away, each thing once. What he has got since he tried it on takes the place of the shop's copy.
    /// </summary>
    /// <param name="shown">All that an avatar wears, or that a work shows.</param>
    /// <param name="token">Ends the search.</param>
    /// <param name="byPiece">Whether each place needs a copy of its own, as in homes.</param>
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

    /// <summary>The player's own copy of a thing that he may have tried on before he got it, or the thing itself.</summary>
    /// <param name="item">What he uses.</param>
    /// <param name="isFree">Whether a copy may take its place.</param>
    /// <param name="token">Ends the search.</param>
    public static async Task<VYXItemRelation> OwnCopyOf(VYXItemRelation item, Predicate<VYXItemRelation> isFree, CancellationToken token) =>
        item.IsOwnedOrFree() ? item : (await GetOwned(token)).Find(copy => copy.ItemId == item.ItemId && isFree(copy)) ?? item;

    /// <summary>Those of which the player has a copy.</summary>
    public static async Task<IReadOnlyList<VYXItemRelation>> FindOwned(IEnumerable<VYXItemRelation> items, CancellationToken token)
    {
        var owned = await GetOwned(token);
        return [.. items.Where(item => owned.Exists(copy => copy.ItemId == item.ItemId))];
    }

    private static async Task<List<VYXItemRelation>> GetOwned(CancellationToken token) =>
        [.. (await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(Current.Profile!.Id!, tagIds: null, gameId: null, token)).OfType<VYXItemRelation>()];
}
