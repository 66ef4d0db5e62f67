namespace Vyx2.Quests;

/// <summary>A certain scene has loaded.</summary>
public sealed class SceneLoadedEvent : FlowEventUnit
{
    public string TargetSceneName { get; set; } = "";

    protected override string EventName => VYXEvents.SceneLoaded;

    public override void StartListening()
    {
        SceneLoadReports.Start();
        base.StartListening();
    }

    protected override bool ShouldTrigger(object? argument) => argument is string name && name == TargetSceneName;
}
