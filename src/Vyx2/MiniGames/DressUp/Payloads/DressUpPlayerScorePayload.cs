using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>What a player has reached in a whole game.</summary>
public sealed record DressUpPlayerScorePayload(string? ProfileId, int Score) : SocketPayload;
