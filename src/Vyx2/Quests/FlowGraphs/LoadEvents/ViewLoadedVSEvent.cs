namespace Vyx2.Quests;

/// <summary>A view has loaded whose name holds the given one; without one any view counts.</summary>
public sealed class ViewLoadedVSEvent : FlowEventUnit
{
    private readonly ValueInput<string> targetViewTemplateName;

    public ViewLoadedVSEvent() => targetViewTemplateName = AddValueInput("TargetViewTemplateName", "");

    public override string EventName => VYXEvents.ViewLoaded;

    public override bool ShouldTrigger(object? argument) =>
        argument is string name && name.Contains(targetViewTemplateName.Value, StringComparison.Ordinal);
}
