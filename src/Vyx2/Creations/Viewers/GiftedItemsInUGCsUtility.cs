/*
 * Compares the inventory ids used in a creation's document with those its owner still has; the
 * difference counts as given away. One method only reports these ids, the other uses that report
 * to change the document in place.
 */
using Vyx2.Account;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Creations;

/// <summary>Finds the items in a creation that its owner has given away since he placed them.</summary>
public static class GiftedItemsInUGCsUtility
{
    public static async Task<List<string>> GetInventoryIDsOfItemsThatHaveBeenGiftedAway(UGCModel ugcModel, string? ugcOwnerId, CancellationToken token)
    {
        if (string.IsNullOrEmpty(ugcOwnerId))
        {
            Report.Error("GiftedItemsInUGCsUtility::GetInventoryIDsOfItemsThatHaveBeenGiftedAway - No owner ID given.");
            return [];
        }

        // Elements without an inventory id are left out; an id used by two elements appears twice.
        List<string> ids = [.. (ugcModel.Elements ?? []).Select(element => element.InventoryId ?? "").Where(id => id.Length > 0)];
        if (ids.Count == 0)
            return [];

        var inventory = Services.Require<IManagedInventoryService>();
        var owned = await inventory.GetSpecificInventoryItemsAsync(ugcOwnerId, ids, null, token);
        // Without this check, an inventory that failed to load would make owned items look given
        // away, and the caller would remove them from the document.
        if (!inventory.UserHasCachedInventory(ugcOwnerId, null))
            throw new ServiceException("An inventory that did not load says nothing of what was given away.");

        var ownedIds = owned.Select(item => item.InventoryRelation?.Id).ToHashSet();
        return ids.FindAll(id => !ownedIds.Contains(id));
    }

    /// <summary>Removes the items from the document, if the creation belongs to the signed-in player.</summary>
    public static async Task RemoveItemsThatHaveBeenGiftedAway(UGCModel ugcModel, string? ugcOwnerId, CancellationToken token)
    {
        if (ugcOwnerId is null || ugcOwnerId != Current.Profile?.Id)
            return;

        // Holds no null or empty id, so elements that don't come from an inventory stay.
        HashSet<string?> gone = [.. await GetInventoryIDsOfItemsThatHaveBeenGiftedAway(ugcModel, ugcOwnerId, token)];
        ugcModel.Elements?.RemoveAll(element => gone.Contains(element.InventoryId));
    }
}
