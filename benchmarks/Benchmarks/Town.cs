using System.Globalization;
using System.Text.RegularExpressions;
using Crowd;

namespace Benchmarks;

/// <summary>A backend with one registered player, and a crowd that can fill its plaza; each runs in a process of its own.</summary>
internal sealed partial class Town : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("benchmark-").FullName;
    private readonly OwnProcess backend;
    private readonly bool isOld;
    private OwnProcess? crowd;

    /// <param name="time">What its clock shows at first, as month, day and time; the present time without one.</param>
    /// <param name="makeOld">Writes the state of a town that is a year old; without it the town is new.</param>
    public Town(string time = "", Func<string, Task>? makeOld = null)
    {
        isOld = makeOld is not null;
        if (makeOld is not null)
            Task.Run(() => makeOld(State)).Wait();
        backend = new OwnProcess(typeof(TownHost).Assembly.GetName().Name!, [Address()], TownHost.Name, State);
        MoveClock(time);
        Backend = backend.Says(Address()).GetAwaiter().GetResult();

        // The first ones are the crowd.
        Player = Task.Run(async () => isOld ? (await Resident.ComeBack(Backend, OldTown.PlayersOf(State).TakeLast(1)))[0] : await Resident.SignUp(Backend, 0)).GetAwaiter().GetResult();
    }

    public string Backend { get; }

    public Resident Player { get; }

    /// <summary>Where the player's program keeps its files. Its own backend would go on with this one's.</summary>
    public string Data => folder;

    private string State => Path.Combine(folder, "backend");

    /// <param name="players">How many there are; in an old town they are those who live there.</param>
    /// <param name="isOneGreedy">Whether one more asks the backend for too much.</param>
    /// <param name="minutes">How long they stay.</param>
    /// <returns>The first ends when all have signed in and begin to enter the plaza, the second when they stand there; they then walk about and talk.</returns>
    public (Task Coming, Task Here) Fill(int players, bool isOneGreedy = false, double minutes = 60)
    {
        string[] past = isOld ? ["--old", State] : [];
        crowd = new OwnProcess(
            "Crowd", [SignedIn(), Strolling(), Calls()],
            ["--backend", Backend, "--players", players.ToString(CultureInfo.InvariantCulture), "--sit", "no", "--minutes", minutes.ToString(CultureInfo.InvariantCulture), "--greedy", isOneGreedy ? "yes" : "no", .. past]);
        return (crowd.Says(SignedIn()), crowd.Says(Strolling()));
    }

    /// <returns>The milliseconds within which 99 of 100 calls of the crowd were answered. It says so when its time is over.</returns>
    public async Task<double> LongestCalls() => double.Parse(await crowd!.Says(Calls()), CultureInfo.InvariantCulture);

    /// <param name="time">The next "01-01 00:00", for one.</param>
    public void MoveClock(string time) => backend.Hear(time);

    public void Empty()
    {
        crowd?.Dispose();
        crowd = null;
    }

    public void CloseBackend() => backend.Dispose();

    public void Dispose()
    {
        Empty();
        CloseBackend();
        Directory.Delete(folder, recursive: true);
    }

    [GeneratedRegex(@"listens at (\S+)")]
    private static partial Regex Address();

    [GeneratedRegex("players have signed in")]
    private static partial Regex SignedIn();

    [GeneratedRegex(@"^Calls: .* 99 of 100 within (\S+) ms")]
    private static partial Regex Calls();

    [GeneratedRegex("players stroll")]
    private static partial Regex Strolling();
}
