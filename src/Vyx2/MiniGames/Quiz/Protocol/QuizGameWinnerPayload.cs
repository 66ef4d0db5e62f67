using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="PlayerScores">The scores of all players, the best first.</param>
public sealed record QuizGameWinnerPayload(PlayerGameScore[]? PlayerScores) : SocketPayload;
