namespace Vyx2.Analytics;

/// <summary>Names the feature that an object of a template belongs to. Nothing is reported of it.</summary>
public sealed class FeatureTracker : Component
{
    public string FeatureName { get; set; } = "";
}
