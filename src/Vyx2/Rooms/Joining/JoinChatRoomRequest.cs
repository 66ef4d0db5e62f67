using Vyx2.Core;
using Vyx2.Quests;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Rooms;

namespace Vyx2.Rooms;

/// <summary>Describes the room that the player wants to enter.</summary>
public sealed class JoinChatRoomRequest
{
    private const string RoomType = "chatroom";

    public LoadMode LoadMode { get; set; }

    public string Scene { get; set; } = "ChatRoom";

    /// <summary>Name of the room's asset, or id of the creation from which the room is built.</summary>
    public string? ResourceName { get; set; }

    /// <summary>Details of the creation. Null unless the room was made by a player.</summary>
    public PGCDownloadingInfoBase? UgcInfo { get; set; }

    /// <summary>Whether the player has chosen to go to this home, and is not led back there.</summary>
    public bool IsVisit { get; init; }

    /// <summary>The build whose content the room shows. Null for the player's own.</summary>
    public string? Version { get; init; }

    /// <summary>Asks the match-maker once for a place in the room.</summary>
    /// <exception cref="ServiceException">The match-maker has not answered.</exception>
    public async Task<JoinChatRoomResponse> Send(CancellationToken token)
    {
        var matchMaker = Services.MatchMakerService;
        var reservation = LoadMode switch
        {
            LoadMode.Asset => await matchMaker.GetReservationForAssetRoom(
                RoomType, ResourceName!, Version ?? await GameConfig.Instance.AssetManager!.GetRepository("Raw")!.GetBuildIdAsync(token), token),
            LoadMode.UGC => await matchMaker.GetReservationForUGCRoom(UgcInfo!.Id!, ResourceName!, RoomType, token),
            _ => throw new ServiceException($"LoadModeUnknown: {LoadMode}"),
        } ?? throw new ServiceException($"No place in {ResourceName} was given or refused.");

        return ToResponse(reservation, RunningSeason.BeginsInNextRoom);
    }

    /// <summary>Adds to the match-maker's answer which room it is about.</summary>
    internal JoinChatRoomResponse ToResponse(MatchMakerReservationResponse reservation, bool isSeasonOver) => new()
    {
        ResponseCode = reservation.ResponseCode,
        ConnectionInfo = reservation.ConnectionInfo,
        Error = reservation.Error,
        LoadMode = LoadMode,
        Scene = Scene,
        ResourceName = ResourceName,
        UgcInfo = UgcInfo,
        IsVisit = IsVisit,
        IsSeasonOver = isSeasonOver,
    };
}
