/*
 * Carries the type and its matching data; UPDATED is published without a payload.
 */
namespace Zephra.Rewards;

public sealed class ExperienceEvent(ExperienceEventType type, IExperiencePayload? payload = null) : EventBase
{
    public ExperienceEventType Type { get; } = type;

    public IExperiencePayload? Payload { get; } = payload;
}
