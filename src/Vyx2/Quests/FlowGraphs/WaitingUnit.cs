namespace Vyx2.Quests;

/// <summary>Base class for units whose work takes time. The flow continues when the work is done; if it fails, the flow ends here.</summary>
public abstract class WaitingUnit : Unit
{
    protected WaitingUnit()
    {
        Exit = AddControlOutput("exit");
        AddControlInput("enter", Run);
    }

    protected ControlOutput Exit { get; }

    /// <summary>Does the work. If several flows enter the unit, it runs separately for each.</summary>
    /// <param name="end">Cancelled when the graph is destroyed.</param>
    /// <returns>The exit at which the flow continues, or null to end it.</returns>
    protected abstract Task<ControlOutput?> Run(CancellationToken end);
}
