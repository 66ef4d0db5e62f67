/*
 * Carries the lower-cased name of the feature whose use ended.
 */
namespace Zephra.Analytics;

public sealed class FeatureUsageEndedData(string? featureName)
{
    public string? FeatureName { get; } = featureName?.ToLowerInvariant();
}
