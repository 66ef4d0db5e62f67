using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>The reward for one correct answer in a round.</summary>
public sealed record QuizRoundReward(float Xp, int SoftCurrency) : SocketPayload;
