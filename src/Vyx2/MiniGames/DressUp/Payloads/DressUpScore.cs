using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>The stars that a player received in a round.</summary>
public sealed record DressUpScore(string? ProfileId, int RoundScore) : SocketPayload;
