using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>A player's total score in a game.</summary>
public sealed record DressUpPlayerScorePayload(string? ProfileId, int Score) : SocketPayload;
