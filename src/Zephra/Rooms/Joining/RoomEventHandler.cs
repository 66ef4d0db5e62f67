/*
 * Takes each room event to an overridable handler. The handlers for joining start a reservation
 * through RoomController and give it to Continue, which waits for the answer and then runs either
 * the join step or HandleMatchmakerError. The steps that depend on the game throw
 * CommandNotImplementedException here, so a game has to override those that its events can reach.
 * Invitations go the other way: they are sent to a friend, or shown in the activity bar when one
 * arrives.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Rooms;

/// <summary>Sends invitations to friends, and reserves places in rooms for the player. A game adds how he enters the room.</summary>
public class RoomEventHandler : IEventHandler<RoomEvent>
{
    private const string ErrorTitle = "ZEP_ERROR_TITLE";
    private const float NotificationSeconds = 3f;

    protected static RoomController RoomController => Controllers.Get<RoomController>();

    /// <summary>
    /// The handlers cast the payload to the type that belongs to the event, so JOIN_ROOM needs a
    /// RoomJoinPayload and JOIN_SPECIFIC_ROOM a RoomJoinSpecificPayload. Requests are only started
    /// here; their results come after this method has returned.
    /// </summary>
    public void Execute(RoomEvent e)
    {
        switch (e.Type)
        {
            case RoomEventType.INVITE_FRIEND_TO_ROOM:
                HandleInviteFriendToRoom(e.Payload);
                break;
            case RoomEventType.JOIN_SPECIFIC_ROOM:
                HandleJoinSpecificRoom(e.Payload);
                break;
            case RoomEventType.JOIN_ROOM:
                HandleJoinRoom(e.Payload);
                break;
            case RoomEventType.JOIN_ROOM_FAILED:
                HandleJoinRoomFailed(e.Payload);
                break;
            case RoomEventType.ROOM_INVITE_RECEIVED:
                HandleRoomInviteReceived(e.Payload);
                break;
        }
    }

    protected virtual void HandleJoinRoom(IRoomPayload? payload)
    {
        var room = (RoomJoinPayload)payload!;
        // The version is part of what the match-maker compares: a game that overrides this and
        // sends "2" would not bring its players together with those who send "1".
        Continue(RoomController.MakeReservationForAssetRoom(room.RoomType, room.GetRoomName(), "1"), room, HandleRoomReservationSuccess);
    }

    protected virtual void HandleJoinSpecificRoom(IRoomPayload? payload)
    {
        // RoomId and RoomType have to be set, although their types allow null: an invitation
        // without a RoomId leads to no room that the player can enter.
        var room = (RoomJoinSpecificPayload)payload!;
        Continue(
            RoomController.MakeReservationForSpecificRoom(room.RoomId!, room.RoomType!, room.GetRoomName()), room, HandleSpecificRoomReservationSuccess);
    }

    /// <summary>
    /// Reads nothing from the payload, because RoomController remembers what to reserve. A new
    /// place is joined at once, without HandleRoomReservationSuccess. If there was no earlier
    /// reservation, the null answer leads to HandleMatchmakerError.
    /// </summary>
    protected virtual void HandleJoinRoomFailed(IRoomPayload? payload) =>
        Continue(RoomController.RetryReservation(), payload, static (answer, _) => RoomController.JoinRoom(answer));

    /// <summary>
    /// Runs only after a successful reservation, so ConnectionInfo is set. An override takes the
    /// player into the room, for which RoomController.JoinRoom makes the connection.
    /// </summary>
    protected virtual void HandleRoomReservationSuccess(MatchMakerReservationResponse reservation, IRoomPayload? payload) =>
        throw new CommandNotImplementedException(nameof(HandleRoomReservationSuccess));

    protected virtual void HandleSpecificRoomReservationSuccess(MatchMakerReservationResponse reservation, IRoomPayload? payload) =>
        throw new CommandNotImplementedException(nameof(HandleSpecificRoomReservationSuccess));

    protected virtual void HandleMatchmakerError(MatchMakerError? error, IRoomPayload? payload)
    {
        // The error is null if no answer came or the refusal gave no reason; the switch then takes
        // the default case.
        switch (error?.ReasonPhrase)
        {
            case MatchMakerReasonPhrase.ProfileNotAllowed:
                HandleProfileNotAllowed(error, payload);
                break;
            case MatchMakerReasonPhrase.RoomNotFound:
                HandleRoomNotFound(error, payload);
                break;
            case MatchMakerReasonPhrase.ShutOut:
                ShowShutOut();
                break;
            case MatchMakerReasonPhrase.RoomFull:
                HandleRoomFull(error, payload);
                break;
            // Also takes reasons without a case of their own, such as TooManyRequests or
            // FailedToFindRoom, and None, which stands for an error text that was not readable
            // JSON.
            default:
                HandleReservationFailed(error, payload);
                break;
        }
    }

    protected virtual void HandleRoomFull(MatchMakerError? error, IRoomPayload? payload) => ShowError("ZEP_ROOM_FULL");

    protected virtual void HandleProfileNotAllowed(MatchMakerError? error, IRoomPayload? payload) =>
        throw new CommandNotImplementedException(nameof(HandleProfileNotAllowed));

    protected virtual void HandleRoomNotFound(MatchMakerError? error, IRoomPayload? payload) => ShowError("ZEP_INVITE_EXPIRED");

    /// <summary>
    /// The player sees only a general text; an override that wants to say more finds the details in
    /// the error, which may be null.
    /// </summary>
    protected virtual void HandleReservationFailed(MatchMakerError? error, IRoomPayload? payload) => GenericPopupBuilder.Create()
        .WithAcceptButton("OK")
        .WithHeader(ErrorTitle)
        .WithBody("ZEP_CHATROOM_ERROR_GENERIC")
        .WithCloseOnOverlayClick()
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, DataModels.Get<UserSession>().CancellationToken)
        .Detach("The player was not told that he got no place in a room");

    protected virtual void HandleInviteFriendToRoom(IRoomPayload? payload)
    {
        // An invitation leads to the room where the player is, so without an active connection
        // there is nothing to invite to.
        if (MultiplayerConnections.Instance.GetFirstActive() is not { } connection)
        {
            Report.Error("A friend cannot be invited: the player is in no room");
            return;
        }

        var invitation = (RoomInvitePayload)payload!;
        // A friend who is already in the room gets no invitation, and no request is sent.
        if (connection.ContainsUser(invitation.TargetProfile.Id))
            HandleTargetUserAlreadyPresent(invitation);
        else
            Invite(invitation).Detach("A friend could not be invited");
    }

    protected virtual void HandleRoomInviteReceived(IRoomPayload? payload)
    {
        var invitation = (RoomInviteReceivedPayload)payload!;
        var activity = new ActivityBarRoomInviteReceivedPayload(
            invitation.InviterProfileId, GetChatRoomLabelText(payload), invitation.RoomId, invitation.RoomType, invitation.RoomParameters);
        // A repeated invitation moves the entry that the first one made. If a friend invites the
        // player and then changes rooms, the first event shows an activity and the second only
        // gives it the new room, whose id may be null.
        if (invitation.IsRepeated)
            Controllers.Get<ActivityBarController>().MoveInvitation(activity);
        else
            EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.SHOW_ACTIVITY, activity));
    }

    /// <summary>
    /// Needed for each received invitation, repeated ones included, so a game that gets
    /// ROOM_INVITE_RECEIVED has to override this.
    /// </summary>
    protected virtual string GetChatRoomLabelText(IRoomPayload? payload) => throw new CommandNotImplementedException(nameof(GetChatRoomLabelText));

    protected virtual void HandleInviteSent(IRoomPayload payload) => Notify("ZEP_INVITE_SENT_TO_{0}", payload);

    protected virtual void HandleInviteFailed(IRoomPayload payload, MatchMakerFriendInviteResponse response)
    {
        // Only status 422 carries a reason that counts. With 422 and "vipOnly" the player reads
        // that the room is for members; with 429, or when no answer came, the reason is null and
        // the default text appears.
        var reason = response.StatusCode == MatchMakerFriendInviteResponse.FRIEND_NOT_ALLOWED ? response.InviteErrorReason?.ReasonPhrase : null;
        switch (reason)
        {
            case MatchMakerFriendInviteResponse.VIP_ONLY:
                Notify("ZEP_INVITE_VIP_ONLY");
                break;
            case MatchMakerFriendInviteResponse.PRIVATE_ROOM:
                Notify("ZEP_INVITE_PRIVATE");
                break;
            case MatchMakerFriendInviteResponse.FRIEND_NOT_FOUND:
                Notify("ZEP_INVITE_NON_FRIEND{0}", payload);
                break;
            case MatchMakerFriendInviteResponse.SHUT_OUT:
                // Names only the invited friend and does not mention a block, as SHUT_OUT demands.
                Notify("ZEP_INVITE_SHUT_OUT_{0}", payload);
                break;
            default:
                Notify("ZEP_INVITE_NOT_SENT{0}", payload);
                break;
        }
    }

    protected virtual void HandleTargetUserAlreadyPresent(IRoomPayload payload) => Notify("ZEP_FRIEND_ALREADY_HERE{0}", payload);

    /// <summary>Tells a player who stands where his friend has invited him that she is not in sight. Mostly she has only opened something else for a while.</summary>
    protected static void ShowNotHere(RoomInvitePayload friend) => Notify("ZEP_FRIEND_NOT_HERE{0}", friend);

    /// <summary>Tells the player that a place is closed to him, but not why, since the reason may be a block.</summary>
    protected static void ShowShutOut() => ShowError("ZEP_INVITE_SHUT_OUT");

    private static void ShowError(string body) =>
        GenericPopupHelper.ShowPopup(ErrorTitle, body, "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);

    /// <summary>
    /// The friend's name fills {0} in the text, so keys with a {0} need a RoomInvitePayload. Other
    /// payloads, or none, give no arguments. Open may return null, and then there is nothing to
    /// move.
    /// </summary>
    private static void Notify(string key, IRoomPayload? about = null) => GenericNotificationPopup.Open(
        key, about is RoomInvitePayload { TargetProfile.Name: var name } ? [name] : null, NotificationSeconds, closeOnClickOutside: true)?.MoveBelowFriends();

    private async Task Invite(RoomInvitePayload invitation)
    {
        // The answer is never null: the service turns a missing one into a response without
        // success, which goes to HandleInviteFailed.
        var answer = await RoomController.InviteFriendToRoom(invitation.TargetProfile.Id!);
        if (answer.Success)
            HandleInviteSent(invitation);
        else
            HandleInviteFailed(invitation, answer);
    }

    /// <summary>
    /// The reservation is already running when it is passed in. A null answer counts as a failure,
    /// just like a refusal.
    /// </summary>
    private void Continue(Task<MatchMakerReservationResponse?> reservation, IRoomPayload? payload, Action<MatchMakerReservationResponse, IRoomPayload?> join)
    {
        // The join step and the error handler run inside Run, so what they throw,
        // CommandNotImplementedException included, ends in Detach and does not reach Execute.
        Run().Detach("The player got no place in a room");

        async Task Run()
        {
            var answer = await reservation;
            if (answer is { Success: true })
                join(answer, payload);
            else
                HandleMatchmakerError(answer?.Error, payload);
        }
    }
}
