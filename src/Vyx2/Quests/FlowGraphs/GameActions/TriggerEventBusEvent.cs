/*
 * Turns the chosen enum value into an event object and publishes it on the event bus. Run picks
 * the event anew each time, from the input's present value.
 */
using Vyx2.Quests.Seasons;
using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>Publishes an event that continues the registration or opens the season's reward track.</summary>
public sealed class TriggerEventBusEvent : ActionUnit
{
    private readonly ValueInput<SupportedEventBusEvents> eventType;

    public TriggerEventBusEvent()
        : base("inputTrigger", "outputTrigger") =>
        eventType = AddValueInput("Event Type", SupportedEventBusEvents.RegistrationEventContinueRegistration);

    /// <summary>
    /// A new member of SupportedEventBusEvents needs an arm here; without one, the switch throws
    /// before anything is published.
    /// </summary>
    protected override void Run() => ServiceLocator.GetInstance<IEventBus>().Publish(eventType.Value switch
    {
        SupportedEventBusEvents.RegistrationEventContinueRegistration => new RegistrationEvent(RegistrationEventType.RESUME_REGISTRATION_STATUS),
        SupportedEventBusEvents.OpenSeasonalProgressViewEvent => new OpenSeasonalProgressViewEvent(),
        var other => throw new ArgumentOutOfRangeException(nameof(eventType), other, "No such event can be raised."),
    });
}
