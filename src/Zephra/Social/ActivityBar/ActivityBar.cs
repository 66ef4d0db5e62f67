namespace Zephra.Social;

/// <summary>Lets other features remove an activity from the bar without an event.</summary>
public static class ActivityBar
{
    public static void ClearActivityByProfileIdAndType(string fromProfileId, string activityType) =>
        Controllers.Get<ActivityBarController>().ClearActivityByProfileIdAndType(fromProfileId, activityType);
}
