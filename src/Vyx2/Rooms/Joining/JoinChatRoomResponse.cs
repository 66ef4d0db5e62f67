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

    /// <summary>Whether the player's season was over when the answer came. With a place in a room the service begins the next one for him.</summary>
    public bool IsSeasonOver { get; init; }

    /// <summary>False without a line. Of a refused home only the reason tells.</summary>
    public bool IsAnswered => ResponseCode > 0 || Error is { ReasonPhrase: not MatchMakerReasonPhrase.None };

    public bool Suceeded => ResponseCode == 200;

    /// <summary>Whether the match-maker is only busy.</summary>
    public bool ShouldRetry => ResponseCode is 409 or 429 or 502 or 503 or 504;

    /// <summary>Whether the room is for members only.</summary>
    public bool ProfileNotAllowed => ResponseCode == 400 && Error?.ReasonPhrase == MatchMakerReasonPhrase.ProfileNotAllowed;

    /// <summary>Whether to ask again for the same room changes nothing: the home is gone or closed to the player, or he is no member.</summary>
    public bool IsFinal => ProfileNotAllowed || Error?.ReasonPhrase == MatchMakerReasonPhrase.RoomNotFound;

    public bool TooManyRequests => ResponseCode == 409 && Error?.ReasonPhrase == MatchMakerReasonPhrase.TooManyRequests;

    /// <summary>What asks for the same room again.</summary>
    public JoinChatRoomRequest ToRequest() => new() { LoadMode = LoadMode, Scene = Scene, ResourceName = ResourceName, UgcInfo = UgcInfo };
}
