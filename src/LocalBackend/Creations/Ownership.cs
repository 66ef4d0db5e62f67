using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Shops;

namespace LocalBackend.Creations;

/// <summary>
/// Makes sure that players wear and show only items that they own or that are free. Items that a player once owned count, too: they may have been
/// given away or used up after they were put into a work.
/// </summary>
internal sealed class Ownership(Catalogue catalogue)
{
    private static readonly string[] Wearable = ["garment", "body"];

    /// <summary>Whether others may see this mood or emote of a player. Animations that are no items belong to the game and are allowed.</summary>
    public bool MayShow(Transaction db, string player, string? animation) =>
        animation is null || catalogue.Item(ShownItem.Of(animation).Asset) is not { } item || catalogue.IsFree(item) || Inventory.CountEverOwned(db, player, item) > 0;

    public void Check(Transaction db, Creation creation, IEnumerable<ShownItem> things)
    {
        var shown = things.Where(thing => thing.Asset.Length > 0).Select(thing => (Item: catalogue.Item(thing.Asset), thing.Player)).ToList();

        // Things that are no items, such as the town's furniture and characters, are not allowed in homes.
        if (creation.Type == CreationTexts.Home && shown.Exists(thing => thing.Item is null))
            throw NotOwned();

        foreach (var pieces in shown.Where(thing => thing.Item is not null && !catalogue.IsFree(thing.Item)).GroupBy(thing => thing.Item!))
        {
            // A sticker is bought once for any number of pages, but furniture is bought piece by piece.
            var needed = creation.Type == CreationTexts.Home && pieces.Key.IsSoldSeveralTimes ? pieces.Count() : 1;
            if (Inventory.CountEverOwned(db, creation.Owner, pieces.Key) < needed
                && !pieces.Select(piece => piece.Player).Distinct().All(player => player is not null && Has(db, player, pieces.Key)))
            {
                // What somebody had is forgotten with his account, unless a work showed him then.
                var gone = pieces.Select(piece => piece.Player).OfType<string>().Distinct().Where(player => Profiles.Find(db, player) is null).ToList();
                throw gone.Count > 0 ? Cast.Refuse(gone) : NotOwned();
            }
        }
    }

    /// <summary>Whether a player owns an item. Residents buy nothing, so they own everything that they wear.</summary>
    private static bool Has(Transaction db, string player, Item item) =>
        Inventory.CountEverOwned(db, player, item) > 0 || (Array.Exists(Wearable, item.IsCalled) && Residents.Includes(db, player));

    private static Refusal NotOwned() => new(403, "itemNotOwned");
}
