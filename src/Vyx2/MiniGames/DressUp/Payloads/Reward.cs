using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Xp">The amount of fame.</param>
/// <param name="SoftCurrency">The number of coins.</param>
/// <param name="IsDayPaid">Whether there is nothing because the player has been paid for as many games today as a day allows.</param>
public sealed record Reward(int Xp, int SoftCurrency, bool IsDayPaid = false) : SocketPayload;
