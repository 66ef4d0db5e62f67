/*
 * Turns Open into an event, whose handler loads the view and closes features of this type again if
 * no view with a model results.
 */
using Vyx2.Analytics;
using Vyx2.Core;
using Zephra.Analytics;

namespace Vyx2.Rewards;

/// <summary>The window in which the player claims rewards that wait for him.</summary>
[RegisteredFeature(FeatureType.RewardCenter, IsSingleton = true)]
public sealed class RewardCenterFeature : IFeature
{
    public event Action<IFeature>? Closed;

    public bool HasAnalyticsPayload => true;

    public AnalyticsPayload AnalyticsPayload =>
        AnalyticsPayload.ConfigureStartTrackingFeatureUsageEvent(nameof(QuillfenFeatureName.reward_center), "", null, "full_screen", willChangeScene: false);

    public void Open() => EventBus.Instance.Publish(new OpenRewardCenterViewEvent());

    /// <summary>
    /// Raises Closed and does nothing else, so whatever has to happen at closing must subscribe to
    /// it.
    /// </summary>
    public void Close() => Closed?.Invoke(this);
}
