using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The data for the card on which the player answers a friend who wants to be his best friend or sweetheart.</summary>
public sealed class ActivityBarLabelRequestedPayload(string activityType, LabelRequestCreatedPayload request, string activityIconStyle)
    : ActivityBarPayloadOverrideReal(activityType, request.ProfileId, activityIconStyle)
{
    public LabelRequestCreatedPayload LabelRequestCreatedPayload { get; } = request;
}
