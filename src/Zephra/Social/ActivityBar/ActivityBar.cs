namespace Zephra.Social;

/// <summary>Lets other features take an activity back without the bus.</summary>
public static class ActivityBar
{
    public static void ClearActivityByProfileIdAndType(string fromProfileId, string activityType) =>
        Controllers.Get<ActivityBarController>().ClearActivityByProfileIdAndType(fromProfileId, activityType);
}
