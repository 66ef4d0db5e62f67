using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Xp">Fame.</param>
/// <param name="SoftCurrency">Coins.</param>
public sealed record Reward(int Xp, int SoftCurrency) : SocketPayload;
