/*
 * Tells the shared stage benchmark when the quiz has reached each of its phases. The base class
 * plays frames until these properties turn true, so they are asked again and again and must cope
 * with a scene that is not there yet.
 */
using Engine;
using Vyx2.MiniGames;

namespace Benchmarks;

/// <summary>The stage of the quiz.</summary>
internal sealed class QuizBenchmark : StageBenchmark
{
    protected override MiniGameType Game => MiniGameType.Quiz;

    protected override bool IsThere => Stands(0);

    protected override bool AreAllThere => Enumerable.Range(0, 4).All(Stands);

    /// <summary>
    /// An empty list of buttons does not match, so this stays false until the first answer can be
    /// seen.
    /// </summary>
    protected override bool ArePlaying => App.Scenes.Find<ChallengeUI>() is { Visible: true, AnswerButtons: [{ Visible: true }, ..] };

    public static void ThroughOpenGl() => new QuizBenchmark().Run(Surfaces.ThroughOpenGl, "quiz through OpenGL");

    public static void InMemory() => new QuizBenchmark().Run(Surfaces.InMemory, "quiz in memory");

    private static bool Stands(int seat) => App.Scenes.Find<Contestants>()?.GetAvatarModelInPodium(seat) is not null;
}
