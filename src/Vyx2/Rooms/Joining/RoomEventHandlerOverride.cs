using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.MiniGames;
using Vyx2.Quests;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Rooms;
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Rooms;

/// <summary>Takes an invited player to his friend's room, home or mini-game.</summary>
public sealed class RoomEventHandlerOverride : RoomEventHandler
{
    public const string NAME_OF_CHATROOM_SCENE = "ChatRoom";
    public const string HOME_SCENE_NAME = "MyHome";

    protected override void HandleJoinSpecificRoom(IRoomPayload? payload) =>
        Join((RoomJoinSpecificPayload)payload!).Detach("The player did not get where he was invited");

    protected override void HandleProfileNotAllowed(MatchMakerError? error, IRoomPayload? payload) =>
        EventBus.Instance.Publish(new VIPGatingEvent(VIPGatingEventType.BECOME_VIP_TO_ENTER_CHATROOM));

    /// <summary>A home that is still there opens a new room for whoever comes. So one without a room is closed to the player, or gone.</summary>
    protected override void HandleRoomNotFound(MatchMakerError? error, IRoomPayload? payload)
    {
        if (payload is RoomJoinSpecificPayload { RoomParameters.LoadMode: nameof(LoadMode.UGC) })
            ShowShutOut();
        else
            base.HandleRoomNotFound(error, payload);
    }

    protected override void HandleRoomInviteReceived(IRoomPayload? payload) =>
        Show((RoomInviteReceivedPayload)payload!).Detach("An invitation was not shown");

    /// <summary>If the invited friend is already in the same room, the camera also moves to his avatar.</summary>
    protected override void HandleTargetUserAlreadyPresent(IRoomPayload payload)
    {
        var friend = ((RoomInvitePayload)payload).TargetProfile;
        if (CurrentMultiplayerChatRoom.Value?.GetAvatarTransformIfExistFromProfileId(friend.Id) is { } avatar)
            EventBus.Instance.Publish(new OffScreenIndicatorEvent(OffScreenIndicatorEventType.Clicked, avatar));
        base.HandleTargetUserAlreadyPresent(payload);
    }

    private static async Task Show(RoomInviteReceivedPayload invitation) => ShowInvitation(invitation, await GetChatRoomTitle(invitation.RoomParameters));

    private static async Task<string> GetChatRoomTitle(MatchMakerChatRoomParameters room) => room.LoadMode switch
    {
        nameof(LoadMode.UGC) => MyHomeManager.NameOf((await GetHome(room))?.Title),
        nameof(LoadMode.Asset) => Array.Find(WorldMapLoader.Config?.Buttons ?? [], button => button.RoomId == room.RoomName) is { } place
            ? Managers.LocalizationManager.Translate(place.Name)
            : "",
        _ => "",
    };

    private static Task<PGCDownloadingInfoBase?> GetHome(MatchMakerChatRoomParameters room) =>
        Services.UgcService!.GetUgcInfoAsync(room.RoomName!, CancellationToken.None);

    /// <summary>
    /// Reserves a place in any room that shows the same home or part of the town. A room closes when everybody has left it, so the friend may be
    /// back in a new one. Returns null if the home is gone or closed to the player, or if he has gone elsewhere meanwhile: the match-maker drops the older
    /// of two requests, which would be the one for where he goes now.
    /// </summary>
    private static async Task<MatchMakerReservationResponse?> ReserveSamePlace(RoomJoinSpecificPayload room, Func<bool> isStillWanted)
    {
        var (place, matchMaker) = (room.RoomParameters, Services.MatchMakerService);
        if (place.LoadMode != nameof(LoadMode.UGC))
            return await matchMaker.GetReservationForAssetRoom(room.RoomType!, place.RoomName!, place.Version ?? "", CancellationToken.None);

        return await GetHome(place) is { } home && isStillWanted() && UgcManager.TryGetGenericBinaryId(home, out var document)
            ? await matchMaker.GetReservationForUGCRoom(home.Id!, document!, room.RoomType!, CancellationToken.None)
            : null;
    }

    private async Task Join(RoomJoinSpecificPayload room)
    {
        if (!await UnsavedWork.MayLeave())
            return;

        var rooms = ChatRoomManager.Instance;
        var number = rooms.BeginRequest();
        var reservation = await RoomController.OnlyMakeReservationForSpecificRoom(room.RoomId!, room.RoomType!);
        var game = MiniGameHelper.FindByRoom(room.RoomType);
        if (game is null && IsStillWanted() && reservation is { Error.ReasonPhrase: MatchMakerReasonPhrase.RoomNotFound })
            reservation = await ReserveSamePlace(room, IsStillWanted) ?? reservation;
        if (!IsStillWanted())
            return;

        if (reservation is not { Success: true })
        {
            HandleMatchmakerError(reservation?.Error, room);
            return;
        }

        if (game is not null)
        {
            await ServiceLocator.GetInstance<IMiniGameManager>().JoinGame(game.Type, reservation, CancellationToken.None);
            return;
        }

        var isSeasonOver = RunningSeason.BeginsInNextRoom;
        var request = new JoinChatRoomRequest { Scene = NAME_OF_CHATROOM_SCENE, ResourceName = room.RoomParameters.RoomName };
        if (room.RoomParameters.LoadMode == nameof(LoadMode.UGC))
        {
            if (await GetHome(room.RoomParameters) is not { } home)
            {
                if (IsStillWanted())
                    HandleRoomNotFound(null, room);
                return;
            }

            var owner = await ProfileManager.Instance.GetProfileFromCacheOrService(home.Owner, CancellationToken.None);
            if (!IsStillWanted())
                return;

            request = MyHomeManager.Instance.CreateUgcJoinRequest(home);
            CurrentMyHomeProfile.Value = owner;
            EventBus.Instance.Publish(DailyQuestClientProgressEvent.VisitTo(home));
        }

        LastChatRoomRequest.Value = request;
        await ServiceLocator.GetInstance<IChatRoomManager>().JoinRoom(request.ToResponse(reservation, isSeasonOver), CancellationToken.None);

        bool IsStillWanted() => rooms.Requests == number;
    }
}
