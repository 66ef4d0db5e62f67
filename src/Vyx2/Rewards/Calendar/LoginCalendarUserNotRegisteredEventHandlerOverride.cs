using Zephra.Account;
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class LoginCalendarUserNotRegisteredEventHandlerOverride(IEventBus eventBus) : LoginCalendarUserNotRegisteredEventHandler(eventBus)
{
    protected override void ShowRegistrationFlow() => Bus.Publish(
        new RegistrationEvent(RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload { Type = "VYX2_PREREGISTRATION_LOGINREWARD" }));
}
