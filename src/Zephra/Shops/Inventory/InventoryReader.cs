/*
 * Turns inventory entries into item relations. TryReadAll fetches page after page, lets
 * TryDescribe load the descriptions for all entries together, and then builds each relation with
 * TryCreateItemRelation. That method does not wait for descriptions, so whoever calls it must have
 * awaited TryDescribe before. A failed request ends the whole read with null, while an entry that
 * cannot be built is only logged and left out.
 */
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Converts the backend's inventory records to item relations.</summary>
internal static class InventoryReader
{
    private static IManagedItemDescriptionService Descriptions => Services.Require<IManagedItemDescriptionService>();

    /// <summary>
    /// Gives null if any request fails: with an incomplete inventory, the shops would offer things that the player already owns.
    /// </summary>
    public static async Task<List<IItemRelation>?> TryReadAll(string profileId, string gameId, CancellationToken ct)
    {
        const int PageSize = ShopServiceConstants.PAGE_SIZE_DEFAULT;
        var entries = new List<InventoryRelation>();
        for (var number = ShopServiceConstants.PAGE_DEFAULT; ; number++)
        {
            var page = await Services.Require<IProfileInventoryService>().GetAllInventoryItemsAsync(gameId, profileId, tagIds: null, number, PageSize, ct);
            if (page is null)
                return null;

            entries.AddRange(page.Entries);
            // Compares the number sent, not the number read, because a full page with a damaged
            // entry would otherwise end the loop too early. If the page size were 100, 250 entries
            // would take three pages, and 200 would also take three, the last one empty.
            if (page.SentCount != PageSize)
                break;
        }

        if (!await TryDescribe(entries, ct))
            return null;

        var relations = new List<IItemRelation>(entries.Count);
        foreach (var entry in entries)
        {
            if (TryCreateItemRelation(entry) is { } relation)
                relations.Add(relation);
            else
                Log.Info($"The inventory names a thing that is not there: '{entry.Id}'");
        }

        return relations;
    }

    /// <summary>
    /// Null entries and those without an ObjectId are skipped, so a list from
    /// GetInventoryItemsAsync can be passed as it is.
    /// </summary>
    public static Task<bool> TryDescribe(IEnumerable<InventoryRelation?> entries, CancellationToken ct) =>
        Descriptions.TryCacheItemDescriptionsAsync(entries.Select(entry => entry?.ObjectId).OfType<string>(), ct);

    public static IItemRelation? TryCreateItemRelation(InventoryRelation entry)
    {
        if (!Descriptions.TryGetItemDescription(entry.ObjectId ?? "", out var description))
        {
            Report.Error("A thing of the inventory did not load", $"Object: {entry.ObjectId}");
            return null;
        }

        // Changes the entry itself, and does so before the factory receives it, so that the
        // relation is built from an entry with resolved tags.
        entry.UpdateTags(Services.Require<IManagedTagService>().GetOrCreateTags(entry.Tags));
        // The game's factory may throw on odd data; caught here, that costs one entry and not the
        // whole inventory.
        try
        {
            return ManagedContentFactoryContainer.Installed.CreateItemRelation(description, itemListing: null, entry);
        }
        catch (Exception e)
        {
            Report.Exception(e, $"The thing {entry.ObjectId} of the inventory cannot be read");
            return null;
        }
    }
}
