namespace Zephra.Social;

/// <summary>What a friend did, and the icon that stands for it.</summary>
public class ActivityBarPayload(string activityType, string? profileId, string? activityIconStyle) : IActivityPayload
{
    public bool IsSilent { get; init; }

    public string GetActivityType() => activityType;

    public string? GetProfileId() => profileId;

    public string? GetActivityIconStyle() => activityIconStyle;
}
