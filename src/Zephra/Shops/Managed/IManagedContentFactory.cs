namespace Zephra.Shops;

/// <summary>Creates the game's own objects from the item data that the backend sends.</summary>
public interface IManagedContentFactory
{
    Type ItemGameDataType { get; }

    Type InventoryGameDataType { get; }

    Type TagMetaDataType { get; }

    /// <summary>The id of the game whose shops are used by default; null for the game id of the environment.</summary>
    string? GameIdOverride { get; }

    IItemRelation CreateItemRelation(ItemDescription itemDescription, ItemListing? itemListing, InventoryRelation? inventoryRelation);
}
