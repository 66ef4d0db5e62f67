/*
 * Sends an analytics event when days of the login calendar have been bought, with the paid price
 * as hard currency spent. The base class's handling is not called.
 */
using Vyx2.Analytics;
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class LoginCalendarBoughtDaysEventHandlerOverride(IEventBus eventBus) : LoginCalendarBoughtDaysEventHandler
{
    public override void Execute(LoginCalendarBoughtDaysEvent e) =>
        LoginCalendarAnalytics.Send(eventBus, "bought_days", context: new ContextVcTransaction { HardCurrencyOut = e.PaidPrice });
}
