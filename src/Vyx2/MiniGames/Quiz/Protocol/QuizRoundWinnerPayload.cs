using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="PlayerRoundScores">One for each player.</param>
/// <param name="RewardParts">In the order in which right answers earn them.</param>
public sealed record QuizRoundWinnerPayload(PlayerRoundScore[]? PlayerRoundScores, QuizRoundReward[]? RewardParts) : SocketPayload;
