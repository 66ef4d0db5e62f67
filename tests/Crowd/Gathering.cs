namespace Crowd;

/// <summary>Any number of players in the plaza, or in as many plazas as they fill.</summary>
public sealed class Gathering : IAsyncDisposable
{
    private readonly List<Stroller> strollers = [];

    public ChatTimes Lines { get; } = new();

    /// <summary>How long the backend took to answer what a game asks while its player looks around.</summary>
    public Delays Calls { get; } = new();

    /// <inheritdoc cref="Stroller.Enter"/>
    public async Task Enter(IEnumerable<Resident> residents, string? home = null)
    {
        foreach (var resident in residents)
            strollers.Add(await Stroller.Enter(resident, Lines, Calls, home));
    }

    /// <param name="end">Ends it quietly.</param>
    /// <param name="sit">False keeps everybody on his feet.</param>
    public Task Stroll(CancellationToken end, bool sit = true) => Task.WhenAll(strollers.Select(stroller => stroller.Stroll(sit, end)));

    public async ValueTask DisposeAsync() => await Task.WhenAll(strollers.Select(stroller => stroller.Leave()));
}
