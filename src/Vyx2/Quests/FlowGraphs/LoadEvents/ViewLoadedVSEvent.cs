namespace Vyx2.Quests;

/// <summary>A view has loaded whose name holds the given one; without one any view counts.</summary>
public sealed class ViewLoadedVSEvent : FlowEventUnit
{
    public string TargetViewTemplateName { get; set; } = "";

    protected override string EventName => VYXEvents.ViewLoaded;

    protected override bool ShouldTrigger(object? argument) =>
        argument is string name && name.Contains(TargetViewTemplateName, StringComparison.Ordinal);
}
