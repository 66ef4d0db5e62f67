using Zephra.Analytics;

namespace Vyx2.Analytics;

/// <summary>A feature in use.</summary>
internal sealed class FeatureUsageData(FeatureUsageStartedData feature)
{
    public FeatureUsageStartedData Feature { get; } = feature;

    /// <summary>In real seconds of the program.</summary>
    public double StartDateTime { get; } = App.Clock.RealTime;

    /// <summary>The next change of scene belongs to the feature and does not end its use.</summary>
    public bool WillChangeScene { get; set; } = feature.WillChangeScene;

    public bool IsSame(FeatureUsageStartedData other) =>
        (Feature.FeatureName, Feature.FeatureSub1, Feature.FeatureSub2) == (other.FeatureName, other.FeatureSub1, other.FeatureSub2);
}
