/*
 * Builds each item as a ZephraItemRelation and names plain dictionaries as the types of the game
 * data.
 */
namespace Zephra.Shops;

/// <summary>The default factory, for games without item types of their own.</summary>
public sealed class ManagedContentFactory : IManagedContentFactory
{
    public Type ItemGameDataType => typeof(Dictionary<string, object?>);

    public Type InventoryGameDataType => typeof(Dictionary<string, object?>);

    public Type TagMetaDataType => typeof(Dictionary<string, object?>);

    public string? GameIdOverride => null;

    /// <summary>
    /// The setters run after the constructor, so colours stored in the inventory record replace the
    /// default ones.
    /// </summary>
    public IItemRelation CreateItemRelation(ItemDescription itemDescription, ItemListing? itemListing, InventoryRelation? inventoryRelation) =>
        new ZephraItemRelation(itemDescription) { Listing = itemListing, InventoryRelation = inventoryRelation };
}
