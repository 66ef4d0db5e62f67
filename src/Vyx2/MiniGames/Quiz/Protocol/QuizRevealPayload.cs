/*
 * Carries the number of the correct answer, the profile ids of those who gave it, and the scores;
 * QuizService replaces null arrays with empty ones.
 */
using Zephra.Net;

namespace Vyx2.MiniGames;

public sealed record QuizRevealPayload(int CorrectAnswer, string[]? Winners, PlayerGameScore[]? PlayerScores) : SocketPayload;
