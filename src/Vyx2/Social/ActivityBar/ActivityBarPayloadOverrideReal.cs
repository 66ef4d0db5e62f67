namespace Vyx2.Social;

/// <summary>The base class for activities that use the generic card but have data of their own.</summary>
public abstract class ActivityBarPayloadOverrideReal(string activityType, string? profileId, string activityIconStyle)
    : ActivityBarPayloadOverride(activityType, profileId, activityIconStyle);
