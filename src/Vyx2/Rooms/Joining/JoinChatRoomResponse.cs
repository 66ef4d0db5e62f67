using Zephra.Creations;
using Zephra.Net;
using Zephra.Rooms;

namespace Vyx2.Rooms;

/// <summary>The player's place in a room.</summary>
public sealed class JoinChatRoomResponse
{
    public long ResponseCode { get; init; }

    public MatchMakerError? Error { get; init; }

    public MultiplayerConnectionInfo? ConnectionInfo { get; init; }

    public LoadMode LoadMode { get; init; }

    public string Scene { get; init; } = "ChatRoom";

    /// <summary>The room's resource, or the id of the creation that it is built from.</summary>
    public string? ResourceName { get; init; }

    /// <summary>Only for a room that a player has made.</summary>
    public PGCDownloadingInfoBase? UgcInfo { get; init; }
}
