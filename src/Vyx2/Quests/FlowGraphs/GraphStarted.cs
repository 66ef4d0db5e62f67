namespace Vyx2.Quests;

/// <summary>Starts a flow when the graph itself starts. Events that were raised before are not repeated.</summary>
public sealed class GraphStarted : FlowEventUnit
{
    public const string Name = "GraphStarted";

    public override string EventName => Name;
}
