using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Rewards;

public sealed class ManagedCollectsService : IManagedCollectsService
{
    public async Task ClaimItem(string collectsType, string guid, IItemRelation? itemRelation, CancellationToken ct)
    {
        var profileId = ServiceHelper.CurrentProfileId!;
        try
        {
            var collected = await ServiceLocator.GetInstance<ICollectsService>().ClaimItem(collectsType, guid, CollectsHelper.CreateItemMetadata(itemRelation), ct);
            var inventoryId = collected?.InventoryItemId ?? throw new ServiceException($"The claim of {collectsType} has brought no item.");
            EventBus.Instance.Publish(new ClaimedRewardEvent(ClaimedEventType.ItemCollect, collectsType, guid));
            await Services.Require<IManagedInventoryService>().RefreshItemsAsync(profileId, [inventoryId], gameId: null, ct);
        }
        catch (ServiceNotFoundException)
        {
            throw new NotFoundException();
        }
    }
}
