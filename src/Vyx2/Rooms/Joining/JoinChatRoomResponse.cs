using Zephra.Creations;
using Zephra.Net;
using Zephra.Rooms;

namespace Vyx2.Rooms;

/// <summary>The match-maker's answer to a request for a place in a room.</summary>
public sealed class JoinChatRoomResponse
{
    public long ResponseCode { get; init; }

    public MatchMakerError? Error { get; init; }

    public MultiplayerConnectionInfo? ConnectionInfo { get; init; }

    public LoadMode LoadMode { get; init; }

    public string Scene { get; init; } = "ChatRoom";

    /// <summary>Name of the room's asset, or id of the creation from which the room is built.</summary>
    public string? ResourceName { get; init; }

    /// <summary>Details of the creation. Null unless the room was made by a player.</summary>
    public PGCDownloadingInfoBase? UgcInfo { get; init; }

    /// <inheritdoc cref="JoinChatRoomRequest.IsVisit"/>
    public bool IsVisit { get; init; }

    /// <summary>Whether the player's season had ended when the answer arrived. Getting a place in a room starts the next season for him.</summary>
    public bool IsSeasonOver { get; init; }

    /// <summary>Whether the match-maker has answered at all. A refusal by a home has no response code, only a reason.</summary>
    public bool IsAnswered => ResponseCode > 0 || Error is { ReasonPhrase: not MatchMakerReasonPhrase.None };

    public bool Suceeded => ResponseCode == 200;

    /// <summary>Whether the match-maker was only busy, so that the request can be repeated.</summary>
    public bool ShouldRetry => ResponseCode is 409 or 429 or 502 or 503 or 504;

    /// <summary>Whether the room is for members only.</summary>
    public bool ProfileNotAllowed => ResponseCode == 400 && Error?.ReasonPhrase == MatchMakerReasonPhrase.ProfileNotAllowed;

    /// <summary>Whether repeating the request is useless: the home is gone or closed to the player, or the room is for members only.</summary>
    public bool IsFinal => ProfileNotAllowed || Error?.ReasonPhrase == MatchMakerReasonPhrase.RoomNotFound;

    public bool TooManyRequests => ResponseCode == 409 && Error?.ReasonPhrase == MatchMakerReasonPhrase.TooManyRequests;

    /// <summary>A request that leads back to the same room.</summary>
    public JoinChatRoomRequest ToRequest() => new() { LoadMode = LoadMode, Scene = Scene, ResourceName = ResourceName, UgcInfo = UgcInfo };
}
