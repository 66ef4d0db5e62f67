/*
 * Answers an unregistered player's claim by publishing an event that resumes registration. A
 * subclass can replace the flow by overriding ShowRegistrationFlow.
 */
using Zephra.Account;

namespace Zephra.Rewards;

public class LoginCalendarUserNotRegisteredEventHandler(IEventBus eventBus) : IEventHandler<LoginCalendarUserNotRegisteredEvent>
{
    protected IEventBus Bus { get; } = eventBus;

    public virtual void Execute(LoginCalendarUserNotRegisteredEvent e) => ShowRegistrationFlow();

    protected virtual void ShowRegistrationFlow() => Bus.Publish(new RegistrationEvent(RegistrationEventType.RESUME_REGISTRATION_STATUS));
}
