/*
 * Passes the server's inactivity warning to a callback and lets the client answer that the player
 * is still active.
 */
using Vyx2.MiniGames;
using Zephra.Net;
using static Vyx2.Rooms.VYXMultiplayerMessageType;

namespace Vyx2.Rooms;

public sealed class MultiplayerKickWarning(Action<KickWarningPayload> callback)
    : SocketMessageHandlerFromJsonString<KickWarningPayload>(InactiveWarning, callback)
{
    /// <summary>
    /// Does not read rawData, so the warning arrives even if that is null or not JSON.
    /// </summary>
    public override void Process(string? rawData) => OnSuccess?.Invoke(new KickWarningPayload());
}

public sealed class MultiplayerActiveMessage()
    : MultiplayerSocketMessageTyped<MultiplayerActivePayload>(StillHere, new());

public sealed record MultiplayerActivePayload : SocketPayload;
