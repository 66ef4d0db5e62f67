using Vyx2.Core;
using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Handles rewards that have no popup of their own: the player claims them in the reward centre.</summary>
public sealed class OpenRewardCenterCollectsHandler(string collectKey) : CollectsHandler(collectKey)
{
    public override void GetCollects(bool forceUpdate) => RequestProgressionCollects();

    protected override void ProgressionCollectsReceived(List<IProgressionCollect> collects) =>
        collects.ForEach(static _ => EventBus.Instance.Publish(new OpenFeatureEvent(OpenFeatureEventType.RewardCenter)));
}
