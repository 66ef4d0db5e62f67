using Vyx2.Core;
using Vyx2.Quests;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Rooms;

namespace Vyx2.Rooms;

/// <summary>The room that the player wants to enter.</summary>
public sealed class JoinChatRoomRequest
{
    private const string RoomType = "chatroom";

    public LoadMode LoadMode { get; set; }

    public string Scene { get; set; } = "ChatRoom";

    /// <summary>The room's resource, or the id of the creation that it is built from.</summary>
    public string? ResourceName { get; set; }

    /// <summary>Only for a room that a player has made.</summary>
    public PGCDownloadingInfoBase? UgcInfo { get; set; }

    /// <summary>Asks once for a place.</summary>
    /// <exception cref="ServiceException">The match-maker gave no answer.</exception>
    public async Task<JoinChatRoomResponse> Send(CancellationToken token)
    {
        var matchMaker = Services.MatchMakerService;
        var reservation = LoadMode switch
        {
            LoadMode.Asset => await matchMaker.GetReservationForAssetRoom(
                RoomType, ResourceName!, await GameConfig.Instance.AssetManager!.GetRepository("Raw")!.GetBuildIdAsync(token), token),
            LoadMode.UGC => await matchMaker.GetReservationForUGCRoom(UgcInfo!.Id!, ResourceName!, RoomType, token),
            _ => throw new ServiceException($"LoadModeUnknown: {LoadMode}"),
        } ?? throw new ServiceException($"No place in {ResourceName} was given or refused.");

        return new JoinChatRoomResponse
        {
            ResponseCode = reservation.ResponseCode,
            ConnectionInfo = reservation.ConnectionInfo,
            Error = reservation.Error,
            LoadMode = LoadMode,
            Scene = Scene,
            ResourceName = ResourceName,
            UgcInfo = UgcInfo,
            IsSeasonOver = RunningSeason.IsOver,
        };
    }
}
