/*
 * Holds an entry's time, which stays at DateTimeOffset's default value if the record has none.
 */
namespace Zephra.Shops;

public sealed class InventoryMetadata
{
    public DateTimeOffset Added { get; init; }
}
