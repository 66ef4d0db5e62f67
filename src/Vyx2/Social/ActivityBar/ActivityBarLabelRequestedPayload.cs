using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Someone wants to be more to the player than a friend, for the card on which he answers.</summary>
public sealed class ActivityBarLabelRequestedPayload(string activityType, LabelRequestCreatedPayload request, string activityIconStyle)
    : ActivityBarPayloadOverrideReal(activityType, request.ProfileId, activityIconStyle)
{
    public LabelRequestCreatedPayload LabelRequestCreatedPayload { get; } = request;
}
