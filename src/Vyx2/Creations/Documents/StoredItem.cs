using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Creations;

/// <summary>Finds the items whose ids a document holds.</summary>
internal static class StoredItem
{
    /// <summary>Returns the player's own item, or else the shop's; null if neither exists.</summary>
    public static async Task<VYXItemRelation?> Find(string? inventoryId, string? listingId, CancellationToken token)
    {
        if (!string.IsNullOrEmpty(inventoryId)
            && await Services.Require<IManagedInventoryService>().GetSpecificInventoryItemsAsync(ProfileId, [inventoryId], gameId: null, token) is [VYXItemRelation owned])
            return owned;

        return !string.IsNullOrEmpty(listingId) && await Services.Require<IManagedListingService>().GetSpecificListingsAsync([listingId], token) is [VYXItemRelation listed]
            ? listed
            : null;
    }

    private static string ProfileId => Current.Profile!.Id!;
}
