using Zephra.Analytics;
using Zephra.Social;

namespace Vyx2.Analytics;

/// <summary>A feature in use.</summary>
internal sealed class FeatureUsageData(FeatureUsageStartedData feature, Profile? other)
{
    public FeatureUsageStartedData Feature { get; } = feature;

    /// <summary>The player whom the use is about.</summary>
    public Profile? Other { get; } = other;

    /// <summary>In real seconds of the program.</summary>
    public double StartDateTime { get; } = App.Clock.RealTime;

    /// <summary>The next change of scene belongs to the feature and does not end its use.</summary>
    public bool WillChangeScene { get; set; } = feature.WillChangeScene;

    public bool IsSame(FeatureUsageStartedData other) =>
        (Feature.FeatureName, Feature.FeatureSub1, Feature.FeatureSub2) == (other.FeatureName, other.FeatureSub1, other.FeatureSub2);
}
