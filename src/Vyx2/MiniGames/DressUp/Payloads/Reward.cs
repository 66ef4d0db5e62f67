using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Xp">The amount of fame.</param>
/// <param name="SoftCurrency">The number of coins.</param>
public sealed record Reward(int Xp, int SoftCurrency) : SocketPayload;
