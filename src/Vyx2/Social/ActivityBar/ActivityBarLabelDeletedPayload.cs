namespace Vyx2.Social;

/// <summary>Identifies a request for a special friendship that no longer needs an answer.</summary>
public sealed class ActivityBarLabelDeletedPayload(string activityType, string? profileId, string activityIconStyle)
    : ActivityBarPayloadOverrideReal(activityType, profileId, activityIconStyle);
