namespace Vyx2.Rooms;

/// <summary>One step in a chain that a room's file lays out.</summary>
public abstract class FlowUnit : Component
{
    public FlowUnit? Exit { get; set; }

    public void Enter()
    {
        Run();
        Exit.OrNull()?.Enter();
    }

    protected abstract void Run();
}
