using Zephra.Shops;

namespace Zephra.Rewards;

/// <summary>Lets the screens of a reward be tried without one waiting at the backend.</summary>
public sealed class MockManagedCollectsService : IManagedCollectsService
{
    public Task ClaimItem(string collectsType, string guid, IItemRelation? itemRelation, CancellationToken ct)
    {
        EventBus.Instance.Publish(new ClaimedRewardEvent(ClaimedEventType.ItemCollect, collectsType, guid: null));
        return Task.CompletedTask;
    }
}
