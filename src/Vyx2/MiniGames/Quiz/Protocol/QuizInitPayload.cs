using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>How the game stands for somebody who has just come.</summary>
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
