namespace Vyx2.Quests;

/// <summary>What a flow can ask of features that listen to the event bus.</summary>
public enum SupportedEventBusEvents
{
    RegistrationEventContinueRegistration = 0,
    OpenSeasonalProgressViewEvent = 1,
}
