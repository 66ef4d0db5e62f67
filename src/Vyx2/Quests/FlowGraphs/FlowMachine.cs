namespace Vyx2.Quests;

/// <summary>Runs flow graphs while its object is active.</summary>
public sealed class FlowMachine : Component
{
    private readonly List<(FlowEventUnit Start, string Graph)> flows = [];

    public List<FlowGraph> Graphs { get; set; } = [];

    /// <summary>Starts the flows that wait for this event. Call it directly for events that concern only this object.</summary>
    public void Hear(string eventName, object? argument)
    {
        foreach (var (start, graph) in flows)
        {
            if (start.EventName == eventName && start.ShouldTrigger(argument))
                Flow.Run(start.Trigger, Lifetime).Detach($"A flow of {graph} that began with {start.GetType().Name} has ended early");
        }
    }

    protected override void OnCreated()
    {
        SceneLoadReports.Start();
        foreach (var graph in Graphs)
            flows.AddRange(graph.CreateFlows(SceneObject).Select(start => (start, graph.Name)));
    }

    protected override void OnEnabled() => FlowEvents.Raised += Hear;

    protected override void OnDisabled() => FlowEvents.Raised -= Hear;

    protected override void OnStarted() => Hear(GraphStarted.Name, null);
}
