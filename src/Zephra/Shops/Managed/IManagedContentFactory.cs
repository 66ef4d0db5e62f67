namespace Zephra.Shops;

/// <summary>Makes the objects in which shops and inventories show what the backend sends.</summary>
public interface IManagedContentFactory
{
    Type ItemGameDataType { get; }

    Type InventoryGameDataType { get; }

    Type TagMetaDataType { get; }

    /// <summary>The game whose shops are meant where a caller names none; null for that of the environment.</summary>
    string? GameIdOverride { get; }

    IItemRelation CreateItemRelation(ItemDescription itemDescription, ItemListing? itemListing, InventoryRelation? inventoryRelation);
}
