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
            var inventoryId = collected?.InventoryItemId ?? throw new ServiceException($"The claim of {collectsType} has brought no item.");
            EventBus.Instance.Publish(new ClaimedRewardEvent(ClaimedEventType.ItemCollect, collectsType, guid));
            await AddToInventory(profileId, inventoryId, ct);
        }
        catch (ServiceNotFoundException)
        {
            // Where only the answer to the first attempt was lost, the thing is his and the cached inventory lacks it.
            EventBus.Instance.Publish(new ItemCollectGoneEvent(collectsType, guid));
            await Inventory.TryReloadCachedInventory(profileId, gameId: null, ct);
            throw new NotFoundException();
        }
    }

    /// <summary>The claim has succeeded, whatever becomes of this.</summary>
    private static async Task AddToInventory(string profileId, string inventoryId, CancellationToken ct)
    {
        try
        {
            await Inventory.RefreshItemsAsync(profileId, [inventoryId], gameId: null, ct);
        }
        catch (ServiceException)
        {
            await Inventory.TryReloadCachedInventory(profileId, gameId: null, ct);
        }
    }
}
