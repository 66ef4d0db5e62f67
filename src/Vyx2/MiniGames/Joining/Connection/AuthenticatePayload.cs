using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>Proves to a game's server who the player is.</summary>
public sealed record AuthenticatePayload(string? Jwt, string? Culture) : SocketPayload
{
    /// <summary>Keeps the token out of logs.</summary>
    public override string ToString() => "Authentication for " + Culture;
}
