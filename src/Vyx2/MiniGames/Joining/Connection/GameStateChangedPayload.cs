using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="NewState">The name of a <see cref="GameState"/>.</param>
public sealed record GameStateChangedPayload(string? NewState) : SocketPayload;
