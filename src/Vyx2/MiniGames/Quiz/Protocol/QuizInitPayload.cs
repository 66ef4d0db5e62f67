using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>The state of the game, sent to a player who has just joined.</summary>
public sealed record QuizInitPayload(
    string? State,
    string? Question,
    string[]? Answers,
    int CurrentTurn,
    int CurrentRound,
    PlayerGameScore[]? PlayerScores,
    int TurnsPerRound,
    int RoundsPerGame,
    float TimeToAnswerInSeconds,
    float GameEndStateDurationSeconds) : SocketPayload;
