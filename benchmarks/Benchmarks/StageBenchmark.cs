using Crowd;
using Engine;
using LocalBackend;
using Vyx2.MiniGames;

namespace Benchmarks;

/// <summary>How soon a player stands on the stage of a game, and what that costs while all wait and while all play.</summary>
internal abstract class StageBenchmark : GameBenchmark
{
    /// <summary>Slow enough for each phase to be measured; the clock takes the game from one to the next.</summary>
    private const double Pace = 0.1;

    protected abstract MiniGameType Game { get; }

    protected abstract bool IsThere { get; }

    protected abstract bool AreAllThere { get; }

    /// <summary>Whether all do what the game is about.</summary>
    protected abstract bool ArePlaying { get; }

    protected void Run(Action<string, RuntimeOptions, Action<Runtime, string>> surface, string title)
    {
        var data = Directory.CreateTempSubdirectory("stage-").FullName;
        var settings = new BackendSettings { HasResidents = true, GamePace = Pace };
        var backend = Aside(() => LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = Path.Combine(data, "backend"), Settings = settings }));
        var player = Aside(() => Resident.SignUp(backend.Address, 0));
        surface(title, OptionsIn(data), (_, _) => Measure(title, backend, player));
        Task.Run(() => backend.DisposeAsync().AsTask()).Wait();
        Directory.Delete(data, recursive: true);
    }

    private void Measure(string title, LocalBackendServer backend, Resident player)
    {
        SignIn(backend.Address, player);
        Report.AtMost(2, Join(Game, () => IsThere), "s", $"{title}: from a reserved place to the stage");

        Play(() =>
        {
            backend.Control.AdvanceClock(TimeSpan.FromSeconds(1));
            return AreAllThere;
        });
        Play(seconds: 8);
        var before = Environment.CpuUsage.TotalTime;
        Play(seconds: 5);
        if (title.EndsWith("memory", StringComparison.Ordinal))
            Report.AtMost(50, (Environment.CpuUsage.TotalTime - before).TotalSeconds / 5 * 100, "%", $"{title}: of a core, while four wait");

        Play(() =>
        {
            backend.Control.AdvanceClock(TimeSpan.FromSeconds(0.5));
            return ArePlaying;
        });
        var frames = Play(seconds: 6).Order().ToArray();
        Report.AtMost(1000.0 / 60, frames[frames.Length / 2], "ms", $"{title}: a frame while four play");
    }
}
