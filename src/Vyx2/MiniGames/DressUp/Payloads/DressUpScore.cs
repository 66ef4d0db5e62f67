using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>The stars that a player was given in a round.</summary>
public sealed record DressUpScore(string? ProfileId, int RoundScore) : SocketPayload;
