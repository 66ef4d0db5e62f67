using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>A player's score in the current game.</summary>
public sealed record PlayerGameScore : SocketPayload
{
    public string? ProfileId { get; init; }

    public int Score { get; set; }
}
