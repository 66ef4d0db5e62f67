/*
 * Carries a feature name in lower case, or null.
 */
namespace Zephra.Flow;

public sealed class FeatureUsageEndedData(string? featureName)
{
    /// <summary>
    /// The invariant culture keeps "I" from becoming a dotless i on Turkish systems.
    /// </summary>
    public string? FeatureName { get; } = featureName?.ToLowerInvariant();
}
