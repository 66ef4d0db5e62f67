using LocalBackend.Core;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

internal sealed record InventoryEntry(string Id, Item Item, long? Count, DateTimeOffset Added, JObject AdditionalData)
{
    /// <summary>The colours that the owner has chosen, or else the item's default colours.</summary>
    public string[] Colors =>
        (AdditionalData.SelectToken("ZephraData.Colors") is JValue { Value: string { Length: > 0 and < 100 } chosen } ? chosen : Item.DefaultColors)
        .Split(',', StringSplitOptions.RemoveEmptyEntries);

    public JObject ToJson()
    {
        var json = new JObject
        {
            ["id"] = Id,
            ["objectId"] = Item.Id,
            ["objectSource"] = Item.Source,
            ["tags"] = Item.TagsToJson(),
            ["metadata"] = new JObject { ["Added"] = Added.UtcDateTime },
            ["additionalData"] = AdditionalData,
        };

        // Clients would read null as 0, so the member is left out.
        if (Count is not null)
            json["count"] = Count;
        return json;
    }
}

/// <summary>The items that players own.</summary>
internal sealed class Inventory(Catalogue catalogue)
{
    /// <summary>
    /// All entries of a player, the newest first, as clients expect them. Entries whose item is no longer in the catalogue are kept but left out.
    /// </summary>
    public List<InventoryEntry> Of(Transaction db, string profileId) => Where(db, $"profile_id = {profileId}");

    /// <summary>A player's entries of one item, the newest first.</summary>
    public List<InventoryEntry> Of(Transaction db, string profileId, Item item) => Where(db, $"profile_id = {profileId} and item_id = {item.Id}");

    /// <summary>Finds an entry by its id; returns null if it belongs to somebody else.</summary>
    public InventoryEntry? Find(Transaction db, string profileId, string entryId) => Where(db, $"id = {entryId} and profile_id = {profileId}").FirstOrDefault();

    /// <summary>The same, but returns null also if the item lacks the tag.</summary>
    public InventoryEntry? Find(Transaction db, string profileId, string entryId, string tagName) =>
        Find(db, profileId, entryId) is { } entry && entry.Item.IsCalled(tagName) ? entry : null;

    /// <summary>Uses up one piece of a consumable item. The entry is deleted with the last piece.</summary>
    public static void Consume(Transaction db, InventoryEntry entry)
    {
        db.Execute($"update inventory set count = count - 1 where id = {entry.Id}");
        db.Execute($"delete from inventory where id = {entry.Id} and count <= 0");
    }

    public static bool Owns(Transaction db, string profileId, string itemId) =>
        db.Number($"select count(*) from inventory where profile_id = {profileId} and item_id = {itemId}") > 0;

    /// <summary>Number of pieces that a player has ever owned, including those that were given away or used up.</summary>
    public static long CountEverOwned(Transaction db, string profileId, Item item) =>
        db.Number($"select count(*) from once_owned where profile_id = {profileId} and item_id = {item.Id}");

    /// <summary>Removes one piece. The entry is deleted with the last piece.</summary>
    public static void TakeOne(Transaction db, InventoryEntry entry)
    {
        if (entry.Count > 1)
            db.Execute($"update inventory set count = count - 1 where id = {entry.Id}");
        else
            db.Execute($"delete from inventory where id = {entry.Id}");
    }

    /// <summary>
    /// Adds an item. If the player already has some of a consumable item, their number grows, and all get the colours of the new one.
    /// </summary>
    /// <param name="db">The transaction of the cause.</param>
    /// <param name="profileId">The player who gets the item.</param>
    /// <param name="item">The item.</param>
    /// <param name="copy">What the player has chosen for this copy, such as colours, in the form that clients send.</param>
    /// <param name="now">The present time.</param>
    public InventoryEntry Add(Transaction db, string profileId, Item item, JObject? copy, DateTimeOffset now)
    {
        if (item.IsConsumable && Of(db, profileId, item) is [var entry, ..])
        {
            var latest = copy is null ? entry.AdditionalData : OwnCopy.Of(copy);
            db.Execute($"update inventory set count = count + 1, additional_data = {latest.ToString(Formatting.None)} where id = {entry.Id}");
            return entry with { Count = entry.Count + 1, AdditionalData = latest };
        }

        var added = new InventoryEntry(Ids.New(), item, item.IsConsumable ? 1 : null, now, OwnCopy.Of(copy));
        db.Execute($"""
            insert into inventory (id, profile_id, item_id, count, added, additional_data)
            values ({added.Id}, {profileId}, {item.Id}, {added.Count}, {now}, {added.AdditionalData.ToString(Formatting.None)})
            """);
        return added;
    }

    private List<InventoryEntry> Where(Transaction db, FormattableString condition) =>
    [
        .. db.All(
            $"select id, item_id, count, added, additional_data from inventory where {condition} order by added desc, id",
            row => catalogue.Item(row.GetString(1)) is { } item
                ? new InventoryEntry(row.GetString(0), item, row.IsDBNull(2) ? null : row.GetInt64(2), row.Time(3), OwnCopy.Stored(row.GetString(4)))
                : null).OfType<InventoryEntry>(),
    ];
}
