namespace Vyx2.Quests;

/// <summary>Lets the flow go on when its work has ended. A failure ends the flow here.</summary>
public abstract class WaitingUnit : Unit
{
    protected WaitingUnit()
    {
        Exit = AddControlOutput("exit");
        AddControlInput("enter", Run);
    }

    protected ControlOutput Exit { get; }

    /// <summary>Each entry waits for itself.</summary>
    /// <param name="end">The end of the graph.</param>
    /// <returns>Where the flow goes on.</returns>
    protected abstract Task<ControlOutput?> Run(CancellationToken end);
}
