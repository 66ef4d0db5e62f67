/*
 * Carries one registration step over the event bus: the type selects the handler's method, and at
 * most one of the two payload properties is set. The constructors that take an age model or
 * registration data wrap it in a RegistrationPayload, so handlers find either one under Payload,
 * while an invitation to register travels in PreRegistrationPayload.
 */
namespace Zephra.Account;

/// <summary>A step in a guest's registration.</summary>
public sealed class RegistrationEvent : EventBase
{
    public RegistrationEvent(RegistrationEventType type) => Type = type;

    public RegistrationEvent(RegistrationEventType type, AgeModel ageModel)
        : this(type, new RegistrationPayload { AgeModel = ageModel })
    {
    }

    public RegistrationEvent(RegistrationEventType type, RegistrationData registrationData)
        : this(type, new RegistrationPayload { RegistrationData = registrationData })
    {
    }

    public RegistrationEvent(RegistrationEventType type, RegistrationPayload payload)
        : this(type) => Payload = payload;

    public RegistrationEvent(RegistrationEventType type, PreRegistrationPayload preRegistrationPayload)
        : this(type) => PreRegistrationPayload = preRegistrationPayload;

    public RegistrationEventType Type { get; }

    public RegistrationPayload? Payload { get; }

    /// <summary>Set only if the event suggests to a guest that he registers.</summary>
    public PreRegistrationPayload? PreRegistrationPayload { get; }
}
