namespace Zephra.Social;

/// <summary>A friend's activity with the icon that represents it.</summary>
public class ActivityBarPayload(string activityType, string? profileId, string? activityIconStyle) : IActivityPayload
{
    public bool IsSilent { get; init; }

    public string GetActivityType() => activityType;

    public string? GetProfileId() => profileId;

    public string? GetActivityIconStyle() => activityIconStyle;
}
