namespace Vyx2.Social;

/// <summary>Names the request that its sender has taken back.</summary>
public sealed class ActivityBarLabelDeletedPayload(string activityType, string? profileId, string activityIconStyle)
    : ActivityBarPayloadOverrideReal(activityType, profileId, activityIconStyle);
