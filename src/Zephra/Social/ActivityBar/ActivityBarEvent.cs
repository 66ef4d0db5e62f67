namespace Zephra.Social;

/// <summary>A request or report about the activity bar, which shows friends and their latest activities.</summary>
public sealed class ActivityBarEvent : EventBase
{
    public ActivityBarEvent(ActivityBarEventType type) => Type = type;

    public ActivityBarEvent(ActivityBarEventType type, string? profileId)
        : this(type) => ProfileId = profileId;

    public ActivityBarEvent(ActivityBarEventType type, IActivityBarPayload? payload)
        : this(type) => Payload = payload;

    public ActivityBarEventType Type { get; }

    public IActivityBarPayload? Payload { get; }

    public string? ProfileId { get; }
}
