/*
 * Turns reservations from MatchMakerService into connections. The Make methods send a reservation
 * and hand the answer to Keep, which stores it and prepares the connection that JoinRoom later
 * uses, so one of them has to succeed before JoinRoom. If connecting fails, a JOIN_ROOM_FAILED
 * event goes out, which RoomEventHandler answers with RetryReservation and another JoinRoom.
 */
using Zephra.Net;

namespace Zephra.Rooms;

/// <summary>Reserves places in rooms for the player, and remembers the last reservation for another attempt.</summary>
public sealed class RoomController : BaseController
{
    /// <summary>
    /// Refusals are kept too, since they carry the payload that RetryReservation sends again. Keep
    /// sets this to null if no answer came.
    /// </summary>
    private MatchMakerReservationResponse? reservation;
    private MultiplayerConnection? connection;

    private static MatchMakerService MatchMaker => Services.MatchMakerService;

    public async Task<MatchMakerReservationResponse?> MakeReservationForAssetRoom(string roomType, string roomName, string version) =>
        Keep(await MatchMaker.GetReservationForAssetRoom(roomType, roomName, version, CancellationToken.None), roomName);

    /// <summary>
    /// The creation's id also serves as the name of the connection.
    /// </summary>
    public async Task<MatchMakerReservationResponse?> MakeReservationForUgcRoom(string ugcId, string ugcPath, string roomType) =>
        Keep(await MatchMaker.GetReservationForUGCRoom(ugcId, ugcPath, roomType, CancellationToken.None), ugcId);

    /// <summary>
    /// The scene name only names the connection; the match-maker finds the room by its id.
    /// </summary>
    public async Task<MatchMakerReservationResponse?> MakeReservationForSpecificRoom(string roomId, string roomType, string sceneName) =>
        Keep(await MatchMaker.GetReservationForSpecificRoom(roomId, roomType, CancellationToken.None), sceneName);

    /// <summary>Only reserves a place; the caller has to connect to the room himself.</summary>
    public async Task<MatchMakerReservationResponse?> OnlyMakeReservationForSpecificRoom(string roomId, string roomType) =>
        reservation = await MatchMaker.GetReservationForSpecificRoom(roomId, roomType, CancellationToken.None);

    public void InitMultiplayerConnection(MultiplayerConnectionInfo? connectionInfo, string connectionName)
    {
        // A refused reservation has no connection info and ends here, which leaves an earlier
        // connection as it was.
        if (connectionInfo is null)
        {
            Log.Info("Connection info is null. Make a roomReservation before initializing a MultiplayerConnection.");
            return;
        }

        connection = MultiplayerConnections.Instance.GetOrCreate<MultiplayerConnection>(connectionName);
        connection.ConnectionInfo = connectionInfo;
    }

    /// <summary>Repeats the last reservation. Gives null if there was none or no answer came.</summary>
    public async Task<MatchMakerReservationResponse?> RetryReservation()
    {
        if (reservation is null)
            return null;

        var answer = await MatchMaker.GetRoomReservation(reservation.ReservationRequestPayload, CancellationToken.None);
        // Without an answer the earlier reservation stays, so that a further retry still has a
        // payload to send.
        reservation = answer ?? reservation;
        return answer;
    }

    public void JoinRoom(MatchMakerReservationResponse roomReservation) => Join(roomReservation).Detach("The player could not join a room");

    public Task<MatchMakerFriendInviteResponse> InviteFriendToRoom(string profileId) =>
        MatchMaker.InviteFriendToRoom(profileId, CancellationToken.None);

    private async Task Join(MatchMakerReservationResponse roomReservation)
    {
        try
        {
            // The address comes from the reservation passed in, not from the connection's own
            // info, so a retried reservation works without another InitMultiplayerConnection.
            await connection!.ConnectAndJoin(roomReservation.ConnectionInfo!);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Exception(e, "The connection to a room failed");
            // Cancellation does not come here, so it starts no retry.
            EventBus.Instance.Publish(new RoomEvent(RoomEventType.JOIN_ROOM_FAILED, new RoomJoinFailedPayload(roomReservation.ConnectionInfo, "")));
        }
    }

    private MatchMakerReservationResponse? Keep(MatchMakerReservationResponse? answer, string connectionName)
    {
        reservation = answer;
        InitMultiplayerConnection(answer?.ConnectionInfo, connectionName);
        return answer;
    }
}
