namespace Vyx2.Analytics;

/// <summary>Says from whose profile a feature was opened.</summary>
public static class QuillfenSubFeatureConstants
{
    public const string own_profile = "own_profile";
    public const string other_profile = "other_profile";
}
