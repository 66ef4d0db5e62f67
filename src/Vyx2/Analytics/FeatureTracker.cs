namespace Vyx2.Analytics;

/// <summary>Names the feature to which an object of a template belongs. The name is not reported.</summary>
public sealed class FeatureTracker : Component
{
    public string FeatureName { get; set; } = "";
}
