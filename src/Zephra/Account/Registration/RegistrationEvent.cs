namespace Zephra.Account;

public enum RegistrationEventType
{
    RESUME_REGISTRATION_STATUS = 0,
    VALIDATE_USER_AGE = 1,
    USER_AGE_VALIDATED = 2,
    REGISTRATION_DATA_VERIFIED = 3,
    REGISTER_USER = 4,
    REGISTRATION_SUCCESSFUL = 5,
    REGISTRATION_FAILED = 6,
    MONTH_SELECTED = 7,
    YEAR_SELECTED = 8,
    SET_PARENT_EMAIL = 9,
    SHOW_TERMS_AND_CONDITIONS = 10,
    REGISTRATION_FLOW_DONE = 11,
    REGISTRATION_SUCCESS_POPUP_CLOSED = 12,
    OPEN_CHANGE_USERNAME = 13,
    CHANGED_USERNAME = 14,
    REGISTRATION_CANCELLED = 15,
    OPEN_PRE_REGISTRATION = 16,
}

/// <summary>Takes a guest through his registration.</summary>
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

    /// <summary>Only when a guest is offered to register.</summary>
    public PreRegistrationPayload? PreRegistrationPayload { get; }
}
