namespace Zephra.Shops;

/// <param name="Entries">Those that could be read.</param>
/// <param name="SentCount">How many the server has sent; only this tells whether the page was the last.</param>
public sealed record InventoryPage(IReadOnlyList<InventoryRelation> Entries, int SentCount);
