namespace Zephra.Social;

/// <summary>Concerns the bar of friends and of what they do.</summary>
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
