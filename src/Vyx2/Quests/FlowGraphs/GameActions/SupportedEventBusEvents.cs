namespace Vyx2.Quests;

/// <summary>Events that a flow graph can publish on the event bus.</summary>
public enum SupportedEventBusEvents
{
    RegistrationEventContinueRegistration = 0,
    OpenSeasonalProgressViewEvent = 1,
}
