namespace Vyx2.Quests;

/// <summary>A screen with a certain id has loaded.</summary>
public sealed class UiLoadedEvent : FlowEventUnit
{
    public string TargetUiId { get; set; } = "";

    protected override string EventName => VYXEvents.UiLoaded;

    protected override bool ShouldTrigger(object? argument) => argument is string id && id == TargetUiId;
}
