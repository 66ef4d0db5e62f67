namespace Zephra.Social;

/// <summary>A friend has become a VIP.</summary>
public sealed class ActivityCardVIPPayload(string? profileId)
    : ActivityBarPayload(ActivityType.VIP_CELEBRATION_RECEIVED, profileId, ActivityIconStyle.VIP_ICON_STYLE);
