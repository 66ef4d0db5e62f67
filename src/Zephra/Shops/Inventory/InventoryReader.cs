using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Turns what the backend tells of an inventory into item relations.</summary>
internal static class InventoryReader
{
    private static IManagedItemDescriptionService Descriptions => Services.Require<IManagedItemDescriptionService>();

    /// <summary>Null where a request has failed: half an inventory would offer owned things for sale again.</summary>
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

    public static Task<bool> TryDescribe(IEnumerable<InventoryRelation?> entries, CancellationToken ct) =>
        Descriptions.TryCacheItemDescriptionsAsync(entries.Select(entry => entry?.ObjectId).OfType<string>(), ct);

    public static IItemRelation? TryCreateItemRelation(InventoryRelation entry)
    {
        if (!Descriptions.TryGetItemDescription(entry.ObjectId ?? "", out var description))
        {
            Report.Error("A thing of the inventory did not load", $"Object: {entry.ObjectId}");
            return null;
        }

        entry.UpdateTags(Services.Require<IManagedTagService>().GetOrCreateTags(entry.Tags));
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
