using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Someone wants to be more to the player than a friend, for the card on which he answers.</summary>
public sealed class ActivityBarLabelRequestedPayload(string activityType, LabelRequestCreatedPayload request, string activityIconStyle) : IActivityPayload
{
    public LabelRequestCreatedPayload Request { get; } = request;

    public string GetActivityType() => activityType;

    public string? GetProfileId() => Request.ProfileId;

    public string GetActivityIconStyle() => activityIconStyle;
}
