namespace Vyx2.Quests;

/// <summary>The entrance of a unit. Entering runs the unit, which may take time and returns the exit at which the flow continues.</summary>
public sealed class ControlInput(Func<CancellationToken, Task<ControlOutput?>> enter) : IPort
{
    public Task<ControlOutput?> Enter(CancellationToken end) => enter(end);
}
