namespace Zephra.Startup;

public sealed class ProcessEventMapping() : SetupProcess("Processing Event Mapping")
{
    private static readonly string[] NotHere =
    [
        "CloseColorPickerViewEventHandler", "OpenColorPickerViewEventHandler", "GameProgressEventHandler", "ViewLoadedEventHandler",
        "TransformIsReadyEventHandler", "NotEnoughSoftCurrencyEventHandler", "NotEnoughUnknownCurrencyEventHandler",
        "BalanceChangedEventHandler",
    ];

    protected override Task Run()
    {
        FeatureTypes.Subscribe(EventBus.Instance, MapEventsStep.Handlers.Except(NotHere).Append("SupportEventHandler"));
        return Task.CompletedTask;
    }
}
