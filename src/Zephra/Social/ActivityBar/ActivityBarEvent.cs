namespace Zephra.Social;

public enum ActivityBarEventType
{
    CREATE_ACTIVITY_BAR = 0,
    DESTROY_ACTIVITY_BAR = 1,
    ACTIVITY_BAR_READY = 2,
    SHOW_ACTIVITY_BAR = 3,
    HIDE_ACTIVITY_BAR = 4,
    SHOW_FRIEND = 5,
    HIDE_FRIEND = 6,
    SHOW_ACTIVITY = 7,
    CLEAR_SPECIFIC_ACTIVITY = 8,
    ITEM_RENDERER_CLICKED = 9,
    BUBBLE_CLICKED = 10,
}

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
