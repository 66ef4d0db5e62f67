using Crowd;
using Engine;
using LocalBackend;
using Vyx2.MiniGames;
using Zephra.Core;
using Zephra.Net;

namespace Benchmarks;

/// <summary>How soon a player stands on the stage of the quiz, and what the stage costs while all wait and while all think.</summary>
internal sealed class QuizBenchmark : GameBenchmark
{
    /// <summary>Slow enough for each phase to be measured; the clock takes the game from one to the next.</summary>
    private const double Pace = 0.1;

    public static void ThroughOpenGl() => Run(Surfaces.ThroughOpenGl, "quiz through OpenGL");

    public static void InMemory() => Run(Surfaces.InMemory, "quiz in memory");

    private static void Run(Action<string, RuntimeOptions, Action<Runtime, string>> surface, string title)
    {
        var data = Directory.CreateTempSubdirectory("quiz-").FullName;
        var settings = new BackendSettings { HasResidents = true, GamePace = Pace };
        var backend = Aside(() => LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = Path.Combine(data, "backend"), Settings = settings }));
        var player = Aside(() => Resident.SignUp(backend.Address, 0));
        surface(title, OptionsIn(data), (_, _) => new QuizBenchmark().Measure(title, backend, player));
        Task.Run(() => backend.DisposeAsync().AsTask()).Wait();
        Directory.Delete(data, recursive: true);
    }

    private void Measure(string title, LocalBackendServer backend, Resident player)
    {
        SignIn(backend.Address, player);
        Report.AtMost(2, Join(), "s", $"{title}: from a reserved place to the stage");

        var stage = App.Scenes.Find<Contestants>()!;
        Play(() =>
        {
            backend.Control.AdvanceClock(TimeSpan.FromSeconds(1));
            return Enumerable.Range(0, 4).All(seat => stage.GetAvatarModelInPodium(seat) is not null);
        });
        Play(seconds: 8);
        var before = Environment.CpuUsage.TotalTime;
        Play(seconds: 5);
        if (title.EndsWith("memory", StringComparison.Ordinal))
            Report.AtMost(50, (Environment.CpuUsage.TotalTime - before).TotalSeconds / 5 * 100, "%", $"{title}: of a core, while four wait");

        Play(() =>
        {
            backend.Control.AdvanceClock(TimeSpan.FromSeconds(0.5));
            return App.Scenes.Find<ChallengeUI>() is { Visible: true, AnswerButtons: [{ Visible: true }, ..] };
        });
        var frames = Play(seconds: 6).Order().ToArray();
        Report.AtMost(1000.0 / 60, frames[frames.Length / 2], "ms", $"{title}: a frame while four think");
    }

    private double Join()
    {
        var matchMaker = Services.MatchMakerService;
        var reserving = matchMaker.GetReservationForAssetRoom("quiz", "", "1", CancellationToken.None);
        Play(() => reserving.IsCompleted);
        return Stopwatches.Time(() =>
        {
            var joining = ServiceLocator.GetInstance<IMiniGameManager>().JoinGame(MiniGameType.Quiz, reserving.Result, CancellationToken.None);
            Play(() => joining.IsCompleted && App.Scenes.Find<Contestants>()?.GetAvatarModelInPodium(0) is not null);
        }) / 1000;
    }
}
