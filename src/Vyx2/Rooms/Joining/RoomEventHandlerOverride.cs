/*
 * Answers an invitation by bringing the player to the room where his friend is, and shows why when
 * that is impossible. Join first settles the cases that need no move, then reserves a place in the
 * friend's very room. From there it goes on to a mini-game, or finds out what the room is built
 * from and joins it through ChatRoomManager. The overridden handlers choose the message or camera
 * move for each outcome, and Join calls some of them directly.
 */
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

    /// <summary>Gives nothing for a home or a mini-game, whose card finds the name itself.</summary>
    protected override string GetChatRoomLabelText(IRoomPayload? payload) => WorldMapLoader.NameOf(payload?.GetRoomName());

    /// <summary>If the invited friend is already in the same room, the camera also moves to his avatar.</summary>
    protected override void HandleTargetUserAlreadyPresent(IRoomPayload payload)
    {
        // The payload must be a RoomInvitePayload, which is why Join builds one for the friend.
        MoveCameraTo(((RoomInvitePayload)payload).TargetProfile.Id);
        base.HandleTargetUserAlreadyPresent(payload);
    }

    private static void MoveCameraTo(string? profileId)
    {
        // Acts as if the player had clicked the friend's off-screen indicator. Without a current
        // room or an avatar for this profile, nothing happens.
        if (CurrentMultiplayerChatRoom.Value?.GetAvatarTransformIfExistFromProfileId(profileId) is { } avatar)
            EventBus.Instance.Publish(new OffScreenIndicatorEvent(OffScreenIndicatorEventType.Clicked, avatar));
    }

    /// <inheritdoc cref="MyHomeManager.FindVisit"/>
    private static async Task<JoinChatRoomRequest?> FindPlace(MatchMakerChatRoomParameters room) => room.LoadMode == nameof(LoadMode.UGC)
        ? await MyHomeManager.Instance.FindVisit(room.RoomName!, CancellationToken.None)
        : new JoinChatRoomRequest { Scene = NAME_OF_CHATROOM_SCENE, ResourceName = room.RoomName, Version = room.Version };

    private async Task Join(RoomJoinSpecificPayload room)
    {
        if (room.RoomId is null)
        {
            ShowShutOut();
            return;
        }

        var friend = new RoomInvitePayload(ProfileManager.Instance.GetOrCreateProfile(room.ProfileId)!);
        var here = MultiplayerConnections.Instance.GetFirstActive();
        if (here?.ContainsUser(room.ProfileId) == true)
        {
            HandleTargetUserAlreadyPresent(friend);
            return;
        }

        // The friend was not found in the player's room above, so a matching id means that he has
        // left it. Joining again would not help.
        if (here is MultiplayerConnection { ConnectionInfo.RoomId: var hereId } && hereId == room.RoomId)
        {
            ShowNotHere(friend);
            return;
        }

        // Asked only now, as the cases above leave the player where he is. If he stays, no request
        // has been begun.
        if (!await UnsavedWork.MayLeave())
            return;

        var rooms = ChatRoomManager.Instance;
        // Identifies this invitation. If Requests differs after one of the waits below, the player
        // has since asked for another room, and this attempt ends without a message.
        var number = rooms.BeginRequest();
        var reservation = await RoomController.OnlyMakeReservationForSpecificRoom(room.RoomId, room.RoomType!);
        if (rooms.Requests != number)
            return;

        // A room closes when everybody has left it, so the friend may be back in a new one of the same place.
        var game = MiniGameHelper.FindByRoom(room.RoomType);
        // For a chat room or home, a missing room is no failure yet: RequestRoom asks for a new
        // one below. A mini-game has no such second way, so there it counts as an error.
        var isClosed = game is null && reservation is { Error.ReasonPhrase: MatchMakerReasonPhrase.RoomNotFound };
        // Also true when there is no reservation at all, in which case the error passed on is
        // null.
        if (reservation is not { Success: true } && !isClosed)
        {
            HandleMatchmakerError(reservation?.Error, room);
            return;
        }

        if (game is not null)
        {
            // The reservation has succeeded here, since isClosed is never true for a mini-game.
            await ServiceLocator.GetInstance<IMiniGameManager>().JoinGame(game.Type, reservation, CancellationToken.None);
            return;
        }

        // Read before FindPlace waits, because the season counts as it stood when the place was
        // given. One that ends during the search must not be taken for over already.
        var isSeasonOver = RunningSeason.BeginsInNextRoom;
        JoinChatRoomRequest? request;
        try
        {
            request = await FindPlace(room.RoomParameters);
        }
        catch (ServiceException)
        {
            if (rooms.Requests == number)
                HandleReservationFailed(null, room);
            return;
        }

        if (rooms.Requests != number)
            return;

        // Only the search for a home can give null, so this ends in ShowShutOut.
        if (request is null)
        {
            HandleRoomNotFound(null, room);
            return;
        }

        // A place already reserved is used as it is. Otherwise the room has closed, and a new
        // place is requested by the room's name or creation.
        var entry = await (reservation is { Success: true }
            ? rooms.JoinRoom(request.ToResponse(reservation, isSeasonOver), CancellationToken.None)
            : rooms.RequestRoom(request, CancellationToken.None, forceConnect: true));
        // Compared with false, so that a missing connection does not count as the friend's
        // absence. It leads to MoveCameraTo, which then finds no avatar.
        if (entry && MultiplayerConnections.Instance.GetFirstActive()?.ContainsUser(room.ProfileId) == false)
            ShowNotHere(friend);
        else if (entry)
            MoveCameraTo(room.ProfileId);
        // A refusal by a room for members is left out, as the player has already been told of it.
        if (entry.Refusal is { ProfileNotAllowed: false } refusal)
            HandleMatchmakerError(refusal.Error, room);
    }
}
