using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>What one right answer of a round brings.</summary>
public sealed record QuizRoundReward(float Xp, int SoftCurrency) : SocketPayload;
