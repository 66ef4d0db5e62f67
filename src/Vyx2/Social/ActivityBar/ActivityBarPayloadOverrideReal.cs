namespace Vyx2.Social;

/// <summary>The base of activities that bring data of their own to the generic card.</summary>
public abstract class ActivityBarPayloadOverrideReal(string activityType, string? profileId, string activityIconStyle)
    : ActivityBarPayloadOverride(activityType, profileId, activityIconStyle);
