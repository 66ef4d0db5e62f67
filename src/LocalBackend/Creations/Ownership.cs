using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Shops;

namespace LocalBackend.Creations;

/// <summary>
/// Holds that players show only what they have paid for. What was once theirs may stay where they put it, since they can give
/// it away or use it up.
/// </summary>
internal sealed class Ownership(Catalogue catalogue)
{
    public void Check(Transaction db, Creation creation, CreationRecord? record)
    {
        if (record is { Things: null })
            throw Refusal.BadRequest("malformedCreation");

        var shown = (record?.Things ?? []).Select(thing => (Item: catalogue.Item(thing.Asset), thing.Player));
        foreach (var pieces in shown.Where(thing => thing.Item is not null && catalogue.HasPrice(thing.Item)).GroupBy(thing => thing.Item!))
        {
            // A sticker is bought once for all pages, a piece of furniture for one place in a home.
            var needed = creation.Type == CreationTexts.Home && pieces.Key.IsSoldSeveralTimes ? pieces.Count() : 1;
            if (Inventory.CountEverOwned(db, creation.Owner, pieces.Key) < needed
                && !pieces.Select(piece => piece.Player).Distinct().All(player => player is not null && Inventory.CountEverOwned(db, player, pieces.Key) > 0))
            {
                throw new Refusal(403, "itemNotOwned");
            }
        }
    }
}
