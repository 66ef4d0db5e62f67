using Zephra.Account;
using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Rewards;

public sealed class ManagedCollectsService : IManagedCollectsService
{
    private static IManagedInventoryService Inventory => Services.Require<IManagedInventoryService>();

    public async Task ClaimItem(string collectsType, string guid, IItemRelation? itemRelation, CancellationToken ct)
    {
        var profileId = ServiceHelper.CurrentProfileId!;
        try
        {
            var collected = await ServiceLocator.GetInstance<ICollectsService>().ClaimItem(collectsType, guid, CollectsHelper.CreateItemMetadata(itemRelation), ct);
            EventBus.Instance.Publish(new ClaimedRewardEvent(ClaimedEventType.ItemCollect, collectsType, guid));
            await AddToInventory(profileId, collected.InventoryItemId, ct);
        }
        catch (ServiceNotFoundException)
        {
            // If only the answer to an earlier attempt was lost, the player already owns the item, but the cached inventory lacks it.
            EventBus.Instance.Publish(new ItemCollectGoneEvent(collectsType, guid));
            await Inventory.TryReloadCachedInventory(profileId, gameId: null, ct);
            throw new NotFoundException();
        }
    }

    /// <summary>Updates the cached inventory. A failure here is no failure of the claim, which has already succeeded.</summary>
    private static async Task AddToInventory(string profileId, string? inventoryId, CancellationToken ct)
    {
        try
        {
            if (inventoryId is not null)
            {
                await Inventory.RefreshItemsAsync(profileId, [inventoryId], gameId: null, ct);
                return;
            }
        }
        catch (ServiceException)
        {
            // The whole inventory tells it, too.
        }

        await Inventory.TryReloadCachedInventory(profileId, gameId: null, ct);
    }
}
