namespace Zephra.Shops;

/// <param name="Entries">The entries that could be read.</param>
/// <param name="SentCount">The number of entries that the server sent, including damaged ones. On the last page it is below the page size.</param>
public sealed record InventoryPage(IReadOnlyList<InventoryRelation> Entries, int SentCount);
