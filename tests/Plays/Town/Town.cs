using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using LocalBackend;

namespace Plays;

/// <summary>A backend and the players who meet there. At its end the test fails for every error that nobody expected.</summary>
public sealed partial class Town : IDisposable
{
    /// <summary>Most of a play is waiting for things that move, and a machine has time for more than that.</summary>
    public const double UsualPace = 2;

    /// <summary>Each town begins on this Monday, so that plays meet midnights, seasons and festivals only where they look for them.</summary>
    private static readonly DateTimeOffset FirstNoon = new(2027, 1, 4, 12, 0, 0, TimeSpan.Zero);

    private readonly string folder = Directory.CreateTempSubdirectory("town-").FullName;
    private readonly ConcurrentQueue<Player> players = [];
    private readonly List<string> backendFailures = [];
    private LocalBackendOptions options;
    private LocalBackendServer? server;
    private bool hasStopped;
    private Estate? estate;

    /// <param name="options">Those of the backend.</param>
    /// <param name="greetsPlayers">Whether players get their bonuses and the popups that open by themselves, as in the real game.</param>
    /// <param name="hasPickups">Whether gifts lie in the rooms, also of a town that does not greet.</param>
    public Town(LocalBackendOptions? options = null, bool greetsPlayers = false, bool hasPickups = false)
    {
        GreetsPlayers = greetsPlayers;
        options ??= new LocalBackendOptions();
        this.options = options with { ClockAhead = FirstNoon - DateTimeOffset.UtcNow, DataFolder = Path.Combine(folder, "backend"), Settings = options.Settings with { GamePace = options.Settings.GamePace * UsualPace, GivesBonuses = greetsPlayers, OffersPickups = greetsPlayers || hasPickups, GameDelay = DelayOfTheSlowest } };
        StartBackend();
        Address = server!.Address;
        this.options = this.options with { Port = new Uri(Address).Port };
    }

    /// <summary>Where players who start their game find the backend. A play may put something in between.</summary>
    public string Address { get; set; }

    /// <summary>How often as fast as in life time passes for the players, as far as the machine keeps up.</summary>
    public double Pace { get; init; } = UsualPace;

    public BackendControl Backend => server?.Control ?? throw new InvalidOperationException("The backend was stopped.");

    /// <summary>Of all runs of the backend.</summary>
    public IEnumerable<string> BackendFailures => [.. backendFailures, .. server?.Control.UnexpectedFailures ?? []];

    /// <summary>Whether the backend has always answered, so that no player may read that something went wrong.</summary>
    internal bool IsWell => !hasStopped && server?.Control.HasFailedOnPurpose != true;

    internal bool IsRunning => server is not null;

    internal bool GreetsPlayers { get; }

    /// <summary>Players have the developer tools where the backend answers them.</summary>
    internal bool IsForDevelopment => options.Settings.IsForDevelopment;

    internal static string Pictures { get; } = FindPictures();

    /// <summary>Somebody who starts the game for the first time.</summary>
    public Player Newcomer(string name, bool onPhone = false)
    {
        var player = new Player(this, name, Path.Combine(folder, Path.GetRandomFileName()), onPhone ? (540, 960) : (1280, 720));
        players.Enqueue(player);
        return player.StartsTheGame();
    }

    public void StartBackend()
    {
        server = Task.Run(() => LocalBackendServer.StartAsync(options)).GetAwaiter().GetResult();
        if (estate?.FindLoss() is { } loss)
            backendFailures.Add(loss);
    }

    public void StopBackend()
    {
        if (server is not { } running)
            return;

        estate = new Estate(this);
        server = null;
        hasStopped = true;
        backendFailures.AddRange(running.Control.UnexpectedFailures);
        options = options with { ClockAhead = running.Control.Now - DateTimeOffset.UtcNow };
        Task.Run(async () => await running.DisposeAsync()).GetAwaiter().GetResult();
    }

    public void RestartBackend()
    {
        StopBackend();
        StartBackend();
    }

    /// <summary>It finds all players awake, so that nobody is asked whether he is still there while a slow machine lets others play on.</summary>
    public void ComesToMidnight()
    {
        Backend.AdvanceToMidnight(TimeSpan.Zero);
        foreach (var player in players)
            player.ShowsThatSheIsAwake();
    }

    /// <summary>Ends it all without looking at the logs.</summary>
    public void Close()
    {
        Parallel.ForEach(players, player => player.EndsTheGame());
        StopBackend();
        DeleteFolder();
    }

    public void Dispose()
    {
        Parallel.ForEach(players, player => player.LooksRound());
        Close();
        var errors = string.Join('\n', players.SelectMany(player => player.UnexpectedErrors).Concat(backendFailures).Take(10));
        Assert.True(errors.Length == 0, errors);
    }

    private TimeSpan DelayOfTheSlowest() => players.Select(player => player.Delay).Append(TimeSpan.Zero).Max();

    private static string FindPictures([CallerFilePath] string thisFile = "") =>
        Path.GetFullPath(Path.Combine(Path.GetDirectoryName(thisFile)!, "../../../artifacts/plays"));

    private void DeleteFolder()
    {
        try
        {
            Directory.Delete(folder, recursive: true);
        }
        catch (IOException)
        {
            // A download that was under way still writes there.
        }
    }
}
