namespace Vyx2.Quests;

/// <summary>Starts a flow when a certain scene has loaded.</summary>
public sealed class SceneLoadedEvent : FlowEventUnit
{
    private readonly ValueInput<string> targetSceneName;

    public SceneLoadedEvent() => targetSceneName = AddValueInput("TargetSceneName", "");

    public override string EventName => VYXEvents.SceneLoaded;

    public override bool ShouldTrigger(object? argument) => argument is string name && name == targetSceneName.Value;
}
