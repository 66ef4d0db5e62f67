using Zephra.Shops;

namespace Zephra.Rewards;

/// <summary>Lets developers try the reward screens although no reward waits at the backend: each claim succeeds at once.</summary>
public sealed class MockManagedCollectsService : IManagedCollectsService
{
    public Task ClaimItem(string collectsType, string guid, IItemRelation? itemRelation, CancellationToken ct)
    {
        EventBus.Instance.Publish(new ClaimedRewardEvent(ClaimedEventType.ItemCollect, collectsType, guid: null));
        return Task.CompletedTask;
    }
}
