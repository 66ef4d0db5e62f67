/*
 * Routes the calendar's registration step through AccountGate, with claiming from the calendar as
 * the wish.
 */
using Zephra.Account;
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class LoginCalendarUserNotRegisteredEventHandlerOverride(IEventBus eventBus) : LoginCalendarUserNotRegisteredEventHandler(eventBus)
{
    protected override void ShowRegistrationFlow() => AccountGate.Offer(Wish.ClaimFromCalendar);
}
