namespace Zephra.Analytics;

/// <summary>The places from which a feature can be opened.</summary>
public static class QuillfenFeatureSenderConstants
{
    public const string ACTIVITY_BAR = "activity_bar";
    public const string OTHER_PROFILE = "other_profile";
}
