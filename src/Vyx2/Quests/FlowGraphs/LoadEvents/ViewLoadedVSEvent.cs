namespace Vyx2.Quests;

/// <summary>Starts a flow when a view has loaded whose name contains the given text. An empty text matches every view.</summary>
public sealed class ViewLoadedVSEvent : FlowEventUnit
{
    private readonly ValueInput<string> targetViewTemplateName;

    public ViewLoadedVSEvent() => targetViewTemplateName = AddValueInput("TargetViewTemplateName", "");

    public override string EventName => VYXEvents.ViewLoaded;

    public override bool ShouldTrigger(object? argument) =>
        argument is string name && name.Contains(targetViewTemplateName.Value, StringComparison.Ordinal);
}
