/*
 * Pairs a moderation type with the payload that its handler needs.
 */
namespace Zephra.Account;

public sealed class ModerationEvent(ModerationEventType type, IModerationPayload? payload) : EventBase
{
    public ModerationEventType Type { get; } = type;

    public IModerationPayload? Payload { get; } = payload;
}
