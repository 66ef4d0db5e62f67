namespace Vyx2.Quests;

/// <summary>Starts a flow when the screen with a certain id has loaded.</summary>
public sealed class UiLoadedEvent : FlowEventUnit
{
    private readonly ValueInput<string> targetUiId;

    public UiLoadedEvent() => targetUiId = AddValueInput("TargetUiId", "");

    public override string EventName => VYXEvents.UiLoaded;

    public override bool ShouldTrigger(object? argument) => argument is string id && id == targetUiId.Value;
}
