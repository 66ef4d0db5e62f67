/*
 * Makes a shop item out of little more than an id, from which the look-up id, the name resource
 * and the snapshot name are derived.
 */
using Engine;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;

namespace Gallery.Pages;

/// <summary>Things as the shops know them.</summary>
internal static class SampleItem
{
    /// <summary>One without a price is the player's own.</summary>
    public static VYXItemRelation Of(string id, int? price = null, string currency = Currencies.Soft, string tag = "191") => new(new ItemDescription
    {
        Id = id,
        LookUpId = id,
        NameResourceIdentifier = "VYX2_ITEM_" + id.ToUpperInvariant(),
        Tags = [new ItemTag { Id = tag }],
        AdditionalData = new ItemAdditionalData { ZephraData = new ItemZephraData { Snapshot = id + "_preview", DefaultColors = [new Color(0.9f, 0.4f, 0.48f)] } },
    })
    {
        // Just one of the two relations is set. The test is for null, not for zero: a price of 0
        // still makes a listing.
        Listing = price is null ? null : new ItemListing { Price = new ListingPrice { Currency = currency, SalesPrice = price.Value } },
        InventoryRelation = price is null ? new InventoryRelation { Id = id } : null,
    };
}
