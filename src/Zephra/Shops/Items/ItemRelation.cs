/*
 * Ties an item's description to its listing and inventory record, and calls a hook when either is
 * set, so that subclasses can follow the change. GenerateItemPurchaseData needs a listing to be
 * set first, and takes its additional data from the overridable GenerateInventoryData.
 */
namespace Zephra.Shops;

public class ItemRelation(ItemDescription itemDescription) : IItemRelation
{
    private ItemListing? listing;
    private InventoryRelation? inventoryRelation;

    public ItemDescription Item { get; } = itemDescription;

    public ItemListing? Listing
    {
        get => listing;
        set
        {
            if (value == listing)
                return;
            if (listing is not null)
                throw new InvalidOperationException($"Listing on {GetType().Name} is already set and should never be overwritten");

            listing = value;
            HandleListingChanged();
        }
    }

    public InventoryRelation? InventoryRelation
    {
        get => inventoryRelation;
        // Unlike the listing, the record can be replaced or cleared, and the hook runs even if the
        // same record is set again.
        set
        {
            inventoryRelation = value;
            HandleInventoryChanged();
        }
    }

    public ItemPurchaseData GenerateItemPurchaseData() => new()
    {
        ListingId = listing!.Id,
        ShopId = listing.ShopId,
        AdditionalData = GenerateInventoryData(),
    };

    public virtual Dictionary<string, object?> GenerateInventoryData() => [];

    /// <summary>
    /// The clone shares the inventory record, so a changed Count shows in both.
    /// </summary>
    public virtual IItemRelation Clone() => new ItemRelation(Item) { Listing = Listing, InventoryRelation = InventoryRelation };

    protected virtual void HandleListingChanged()
    {
    }

    protected virtual void HandleInventoryChanged()
    {
    }
}
