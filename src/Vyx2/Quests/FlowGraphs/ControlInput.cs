namespace Vyx2.Quests;

/// <summary>Lets the flow in. The unit does its work and says where the flow goes on.</summary>
public sealed class ControlInput(Func<ControlOutput?> enter) : IPort
{
    /// <summary>Runs from here to the end of the graph.</summary>
    public void Enter()
    {
        for (var at = this; at is not null; at = at.Run()?.Next)
        {
        }
    }

    private ControlOutput? Run() => enter();
}
