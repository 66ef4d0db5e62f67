namespace Zephra.Shops;

/// <summary>An item, together with its shop listing and the player's inventory record of it.</summary>
public interface IItemRelation
{
    ItemDescription Item { get; }

    /// <summary>The item's shop listing; null if the item is not for sale. Can be set only once.</summary>
    ItemListing? Listing { get; set; }

    /// <summary>The inventory's record of the item; null if the player does not own it.</summary>
    InventoryRelation? InventoryRelation { get; set; }

    ItemPurchaseData GenerateItemPurchaseData();

    /// <summary>Creates the data that the inventory stores for the player's copy, such as its colours.</summary>
    Dictionary<string, object?> GenerateInventoryData();

    IItemRelation Clone();
}
