using Vyx2.Shops;
using Zephra.Account;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Creations;

/// <summary>Finds the things that a creation names by their ids.</summary>
internal static class StoredItem
{
    /// <summary>The player's own entry, or else what the shop lists; null where there is neither.</summary>
    public static async Task<VYXItemRelation?> Find(string? inventoryId, string? listingId, CancellationToken token)
    {
        if (!string.IsNullOrEmpty(inventoryId)
            && await Services.Require<IManagedInventoryService>().GetSpecificInventoryItemsAsync(ProfileId, [inventoryId], gameId: null, token) is [VYXItemRelation owned])
            return owned;

        return !string.IsNullOrEmpty(listingId) && await Services.Require<IManagedListingService>().GetSpecificListingsAsync([listingId], token) is [VYXItemRelation listed]
            ? listed
            : null;
    }

    /// <summary>The program may have ended when a thing had been paid for, but unsaved work still named the shop's: it is not sold twice.</summary>
    /// <param name="isFree">Whether a copy that the player owns may take its place.</param>
    /// <returns>Such a copy, or the thing itself.</returns>
    public static async Task<VYXItemRelation> OwnCopyOf(VYXItemRelation item, Predicate<VYXItemRelation> isFree, CancellationToken token)
    {
        if (!item.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false))
            return item;

        var owned = await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(ProfileId, tagIds: null, gameId: null, token);
        return owned.OfType<VYXItemRelation>().FirstOrDefault(copy => copy.ItemId == item.ItemId && isFree(copy)) ?? item;
    }

    private static string ProfileId => DataModels.Get<UserSession>().Profile!.Id!;
}
