/*
 * Subscribes the handler types of MapEventsStep to the event bus, without those in NotHere and
 * with SupportEventHandler as the last one.
 */
using Zephra.Shops;
using Zephra.UI;

namespace Zephra.Startup;

public sealed class ProcessEventMapping() : SetupProcess("Processing Event Mapping")
{
    private static readonly Type[] NotHere =
    [
        typeof(ViewLoadedEventHandler),
        typeof(TransformIsReadyEventHandler),
        typeof(NotEnoughSoftCurrencyEventHandler),
        typeof(NotEnoughUnknownCurrencyEventHandler),
        typeof(BalanceChangedEventHandler),
    ];

    protected override Task Run()
    {
        // Except also drops duplicates, so a type that stands twice in Handlers is subscribed
        // once.
        foreach (var handler in MapEventsStep.Handlers.Except(NotHere).Append(typeof(SupportEventHandler)))
            EventBus.Instance.Subscribe(handler);
        return Task.CompletedTask;
    }
}
