namespace Zephra.Rewards;

public enum ExperienceEventType
{
    UPDATE = 0,
    EARNED_XP = 1,
    LEVELED_UP = 2,
    UPDATED = 3,
}

public sealed class ExperienceEvent(ExperienceEventType type, IExperiencePayload? payload = null) : EventBase
{
    public ExperienceEventType Type { get; } = type;

    public IExperiencePayload? Payload { get; } = payload;
}
