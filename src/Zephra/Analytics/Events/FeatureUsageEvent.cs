namespace Zephra.Analytics;

/// <summary>Reports for how many seconds the player has used a feature.</summary>
public sealed class FeatureUsageEvent(string? feature, long timeSpent) : QuillfenBaseEvent("feature_usage", "client")
{
    public string? Feature { get; } = feature;

    public long TimeSpent { get; } = timeSpent;

    public string? FeatureSub1 { get; set; }

    public string? FeatureSub2 { get; set; }

    public string? FeatureType { get; set; }
}
