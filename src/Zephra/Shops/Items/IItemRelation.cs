namespace Zephra.Shops;

/// <summary>An item together with where it is sold and whether the player owns it.</summary>
public interface IItemRelation
{
    ItemDescription Item { get; }

    /// <summary>Null for an item that is not for sale; set once.</summary>
    ItemListing? Listing { get; set; }

    /// <summary>Null for an item that the player does not own.</summary>
    InventoryRelation? InventoryRelation { get; set; }

    ItemPurchaseData GenerateItemPurchaseData();

    /// <summary>What the inventory keeps of the player's copy.</summary>
    Dictionary<string, object?> GenerateInventoryData();

    IItemRelation Clone();
}
