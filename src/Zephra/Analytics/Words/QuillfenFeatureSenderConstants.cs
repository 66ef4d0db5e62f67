namespace Zephra.Analytics;

/// <summary>From where a feature was opened.</summary>
public static class QuillfenFeatureSenderConstants
{
    public const string ACTIVITY_BAR = "activity_bar";
    public const string OTHER_PROFILE = "other_profile";
}
