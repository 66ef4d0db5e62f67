using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>What a player has reached in the game that is running.</summary>
public sealed record PlayerGameScore : SocketPayload
{
    public string? ProfileId { get; init; }

    public int Score { get; set; }
}
