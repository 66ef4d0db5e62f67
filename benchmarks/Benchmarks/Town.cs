using System.Globalization;
using System.Text.RegularExpressions;
using Crowd;

namespace Benchmarks;

/// <summary>A backend with one registered player, and a crowd that can fill its plaza; each runs in a process of its own.</summary>
internal sealed partial class Town : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("benchmark-").FullName;
    private readonly OwnProcess backend;
    private OwnProcess? crowd;

    /// <param name="time">What its clock shows at first, as month, day and time; the present time without one.</param>
    public Town(string time = "")
    {
        backend = new OwnProcess(typeof(TownHost).Assembly.GetName().Name!, [Address()], TownHost.Name, Path.Combine(folder, "backend"));
        MoveClock(time);
        Backend = backend.Says(Address()).GetAwaiter().GetResult();
        Player = Task.Run(() => Resident.SignUp(Backend, 0)).GetAwaiter().GetResult();
    }

    public string Backend { get; }

    public Resident Player { get; }

    /// <summary>Where the player's program keeps its files. Its own backend would go on with this one's.</summary>
    public string Data => folder;

    /// <param name="players">How many there are.</param>
    /// <param name="isOneGreedy">Whether one more asks the backend for too much.</param>
    /// <returns>The first ends when all have signed up and begin to enter the plaza, the second when they stand there; they then walk about and talk.</returns>
    public (Task Coming, Task Here) Fill(int players, bool isOneGreedy = false)
    {
        crowd = new OwnProcess(
            "Crowd", [SignedUp(), Strolling()],
            "--backend", Backend, "--players", players.ToString(CultureInfo.InvariantCulture), "--sit", "no", "--minutes", "60", "--greedy", isOneGreedy ? "yes" : "no");
        return (crowd.Says(SignedUp()), crowd.Says(Strolling()));
    }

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

    [GeneratedRegex("players have signed up")]
    private static partial Regex SignedUp();

    [GeneratedRegex("players stroll")]
    private static partial Regex Strolling();
}
