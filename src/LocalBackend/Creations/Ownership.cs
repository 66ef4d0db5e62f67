using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Shops;

namespace LocalBackend.Creations;

/// <summary>
/// Holds that players wear and show only what is theirs or free for all. What was once theirs may stay where they put it, since they can give
/// it away or use it up.
/// </summary>
internal sealed class Ownership(Catalogue catalogue)
{
    private static readonly string[] Wearable = ["garment", "body"];

    /// <summary>Whether others may see the player with a mood or an emote. What is no item comes from the game itself.</summary>
    public bool MayShow(Transaction db, string player, string? animation) =>
        animation is null || catalogue.Item(ShownItem.Of(animation).Asset) is not { } item || catalogue.IsFree(item) || Inventory.CountEverOwned(db, player, item) > 0;

    public void Check(Transaction db, Creation creation, IEnumerable<ShownItem> things)
    {
        var shown = things.Where(thing => thing.Asset.Length > 0).Select(thing => (Item: catalogue.Item(thing.Asset), thing.Player)).ToList();

        // The town's own furniture and characters are no items, and stand in no home.
        if (creation.Type == CreationTexts.Home && shown.Exists(thing => thing.Item is null))
            throw NotOwned();

        foreach (var pieces in shown.Where(thing => thing.Item is not null && !catalogue.IsFree(thing.Item)).GroupBy(thing => thing.Item!))
        {
            // A sticker is bought once for all pages, a piece of furniture for one place in a home.
            var needed = creation.Type == CreationTexts.Home && pieces.Key.IsSoldSeveralTimes ? pieces.Count() : 1;
            if (Inventory.CountEverOwned(db, creation.Owner, pieces.Key) < needed
                && !pieces.Select(piece => piece.Player).Distinct().All(player => player is not null && Has(db, player, pieces.Key)))
            {
                throw NotOwned();
            }
        }
    }

    /// <summary>Residents buy nothing. What they wear is theirs.</summary>
    private static bool Has(Transaction db, string player, Item item) =>
        Inventory.CountEverOwned(db, player, item) > 0 || (Array.Exists(Wearable, item.IsCalled) && Residents.Includes(db, player));

    private static Refusal NotOwned() => new(403, "itemNotOwned");
}
