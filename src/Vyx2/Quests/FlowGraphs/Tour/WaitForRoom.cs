namespace Vyx2.Quests;

/// <summary>Lets the flow go on when the player stands in a room, has nothing before his eyes and writes nothing.</summary>
public sealed class WaitForRoom : WaitingUnit
{
    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        await QuietMoment.Come(end);
        return Exit;
    }
}
