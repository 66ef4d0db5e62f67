namespace Vyx2.Quests;

/// <summary>Lets the flow in. The unit does its work, which may take time, and says where the flow goes on.</summary>
public sealed class ControlInput(Func<CancellationToken, Task<ControlOutput?>> enter) : IPort
{
    public Task<ControlOutput?> Enter(CancellationToken end) => enter(end);
}
