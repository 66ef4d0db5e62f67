namespace Crowd;

/// <summary>Any number of players in the plaza, or in as many plazas as they fill.</summary>
public sealed class Gathering : IAsyncDisposable
{
    private readonly List<Stroller> strollers = [];

    public ChatTimes Lines { get; } = new();

    public static async Task<Gathering> Of(int players, string backend)
    {
        var gathering = new Gathering();
        var residents = new Resident[players];
        await Parallel.ForAsync(0, players, async (number, _) => residents[number] = await Resident.SignUp(backend, number));
        foreach (var resident in residents)
            gathering.strollers.Add(await Stroller.Enter(resident, gathering.Lines));
        return gathering;
    }

    /// <param name="end">Ends it quietly.</param>
    /// <param name="sit">False keeps everybody on his feet.</param>
    public Task Stroll(CancellationToken end, bool sit = true) => Task.WhenAll(strollers.Select(stroller => stroller.Stroll(sit, end)));

    public async ValueTask DisposeAsync() => await Task.WhenAll(strollers.Select(stroller => stroller.Leave()));
}
