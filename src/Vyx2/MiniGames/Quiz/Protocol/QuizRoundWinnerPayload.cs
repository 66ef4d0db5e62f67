using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="PlayerRoundScores">The scores of the round, one for each player.</param>
/// <param name="RewardParts">The rewards, in the order in which correct answers earn them.</param>
/// <param name="IsDayPaid">Whether they are empty because the player has been paid for as many games today as a day allows.</param>
public sealed record QuizRoundWinnerPayload(PlayerRoundScore[]? PlayerRoundScores, QuizRoundReward[]? RewardParts, bool IsDayPaid = false) : SocketPayload;
