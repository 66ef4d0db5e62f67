/*
 * Carries one player's result of a round; QuizController picks the local player's entry by
 * ProfileId.
 */
using Zephra.Net;

namespace Vyx2.MiniGames;

public sealed record PlayerRoundScore(string? ProfileId, int TotalScore, int RoundScore, int CorrectAnswersThisRound) : SocketPayload;
