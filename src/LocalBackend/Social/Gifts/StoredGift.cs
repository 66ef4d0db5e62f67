using LocalBackend.Core;
using LocalBackend.Shops;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;

namespace LocalBackend.Social;

/// <param name="Number">Number that is larger for later gifts. Pages of gifts continue from it.</param>
/// <param name="GiverId">The giver; null if the account was deleted.</param>
/// <param name="ItemData">What the giver had chosen for the item, such as its colours.</param>
/// <param name="InventoryId">The entry in the receiver's inventory; null until the gift is opened.</param>
internal sealed record StoredGift(
    long Number,
    string Id,
    string? GiverId,
    string ReceiverId,
    string ItemId,
    string ItemData,
    string? Message,
    string? AdditionalData,
    DateTimeOffset Given,
    string? InventoryId,
    string? GivenInventoryId)
{
    public static StoredGift? Find(Transaction db, string id) => db.First($"select rowid, * from gifts where id = {id}", Read);

    /// <summary>Finds the gift from an earlier attempt of the same request.</summary>
    public static StoredGift? Sent(Transaction db, string giverId, string sendingId) =>
        db.First($"select rowid, * from gifts where giver_id = {giverId} and sending_id = {sendingId}", Read);

    /// <summary>A page of gifts, the newest first.</summary>
    public static List<StoredGift> From(Transaction db, string giverId, long before, int count) =>
        db.All($"select rowid, * from gifts where giver_id = {giverId} and rowid < {before} order by rowid desc limit {count}", Read);

    /// <inheritdoc cref="From"/>
    public static List<StoredGift> To(Transaction db, string receiverId, long before, int count) =>
        db.All($"select rowid, * from gifts where receiver_id = {receiverId} and rowid < {before} order by rowid desc limit {count}", Read);

    /// <inheritdoc cref="From"/>
    public static List<StoredGift> WaitingFor(Transaction db, string receiverId, long before, int count) =>
        db.All($"select rowid, * from gifts where receiver_id = {receiverId} and inventory_id is null and rowid < {before} order by rowid desc limit {count}", Read);

    private static StoredGift Read(SqliteDataReader row)
    {
        return new StoredGift(
            row.GetInt64(0), Text("id")!, Text("giver_id"), Text("receiver_id")!, Text("item_id")!, OwnCopy.Stored(Text("item_data")!).ToString(Formatting.None), Text("message"),
            Text("additional_data"), row.Time(row.GetOrdinal("given")), Text("inventory_id"), Text("given_inventory_id"));

        string? Text(string column) => row[column] as string;
    }
}
