namespace Vyx2.Quests;

/// <summary>The graph itself has begun. Much of what others wait for has happened by then.</summary>
public sealed class GraphStarted : FlowEventUnit
{
    public const string Name = "GraphStarted";

    public override string EventName => Name;
}
