/*
 * Holds the quiz as the client knows it: QuizService fills it from the init message, and
 * QuizController keeps a copy that later messages update. Assignment copies the struct but shares
 * the score objects in its lists.
 */
namespace Vyx2.MiniGames;

/// <summary>The state of a quiz game.</summary>
public record struct QuizState
{
    public GameState GameState { get; set; }

    public string? Question { get; set; }

    public IReadOnlyList<string> Answers { get; set; }

    public IReadOnlyList<PlayerRoundScore> PlayerRoundScores { get; set; }

    public IReadOnlyList<QuizRoundReward> QuizRoundRewards { get; set; }

    public IReadOnlyList<PlayerGameScore> PlayerGameScores { get; set; }

    public int CorrectAnswer { get; set; }

    public IReadOnlyList<string> Winners { get; set; }

    public bool IsInitialized { get; set; }

    public int TurnsPerRound { get; set; }

    public int RoundsPerGame { get; set; }

    public float TimeToAnswerInSeconds { get; set; }

    public float GameEndStateDurationSeconds { get; set; }

    /// <summary>
    /// QuizController adds 1 at each round_start and goes back to 0 when a game starts or ends.
    /// </summary>
    public int CurrentRound { get; set; }

    /// <summary>
    /// Runs from 1 to TurnsPerRound as questions arrive, and is 0 after a round has ended.
    /// </summary>
    public int CurrentTurn { get; set; }
}
