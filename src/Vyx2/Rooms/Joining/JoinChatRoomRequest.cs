using Zephra.Creations;

namespace Vyx2.Rooms;

/// <summary>The room that the player wants to enter.</summary>
public sealed class JoinChatRoomRequest
{
    public LoadMode LoadMode { get; set; }

    public string Scene { get; set; } = "ChatRoom";

    /// <summary>The room's resource, or the id of the creation that it is built from.</summary>
    public string? ResourceName { get; set; }

    /// <summary>Only for a room that a player has made.</summary>
    public PGCDownloadingInfoBase? UgcInfo { get; set; }
}
