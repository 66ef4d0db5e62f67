/*
 * Builds the payload for each way to reserve a place and sends it to the match-maker. Every
 * reservation is created by GetMatchMakerReservationRequest, which cancels the source in newest
 * and puts a new one there. Only the reservation of an asset room listens to that source, so a
 * later reservation of whatever kind ends it. Invitations leave it alone.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Rooms;

/// <summary>The client of the service that finds rooms for players.</summary>
public sealed class MatchMakerService : ServiceBase
{
    /// <summary>
    /// Belongs to the latest reservation and is replaced with each new one.
    /// </summary>
    private CancellationTokenSource newest = new();

    /// <summary>
    /// Part of the parameters that must be equal for players to share a room; null while the
    /// session has no profile.
    /// </summary>
    private static string? Culture => DataModels.Get<UserSession>().Profile?.Culture;

    /// <summary>Reserves a place in a room of the game. A later reservation cancels this one, which then gives null.</summary>
    public async Task<MatchMakerReservationResponse?> GetReservationForAssetRoom(string roomType, string roomName, string version, CancellationToken ct)
    {
        var request = GetMatchMakerReservationRequest(new MatchMakerReservationRequestPayload
        {
            JoinType = JoinType.FindRoomByType,
            RoomType = roomType,
            Parameters = new MatchMakerChatRoomParameters { LoadMode = "Asset", RoomName = roomName, Version = version, Culture = Culture },
        });
        // The token has to be read after the request was created, since creating it replaces
        // newest. Read earlier, it would be the one that this very reservation cancels.
        using var either = CancellationTokenSource.CreateLinkedTokenSource(ct, newest.Token);
        try
        {
            var response = await request.TrySend(either.Token);
            // Set here because a refusal leaves the request without a status in its response.
            if (response is not null)
                response.ResponseCode = request.GetResponseCode();
            return response;
        }
        catch (OperationCanceledException) when (!ct.CanBeCanceled)
        {
            // A caller who passes CancellationToken.None, as RoomController does, gets null when a
            // newer reservation takes over. A caller with a token that can be cancelled gets the
            // exception, whichever of the two tokens caused it.
            return null;
        }
    }

    public Task<MatchMakerReservationResponse?> GetReservationForUGCRoom(string ugcId, string ugcPath, string roomType, CancellationToken ct) =>
        GetRoomReservation(
            new MatchMakerReservationRequestPayload
            {
                JoinType = JoinType.FindRoomByType,
                RoomType = roomType,
                Parameters = new MatchMakerUgcRoomParameters { UgcId = ugcId, UgcPath = ugcPath, Culture = Culture },
            },
            ct);

    /// <summary>
    /// The id alone picks the room, so no parameters are sent.
    /// </summary>
    public Task<MatchMakerReservationResponse?> GetReservationForSpecificRoom(string roomId, string roomType, CancellationToken ct) =>
        GetRoomReservation(
            new MatchMakerReservationRequestPayload { JoinType = JoinType.JoinInstance, RoomType = roomType, RoomInstanceId = roomId }, ct);

    /// <summary>Sends a reservation, such as an earlier one once more.</summary>
    public Task<MatchMakerReservationResponse?> GetRoomReservation(MatchMakerReservationRequestPayload payload, CancellationToken ct) =>
        GetMatchMakerReservationRequest(payload).TrySend(ct);

    /// <summary>
    /// Creating a request is enough to cancel the one before, even if the new one is never sent.
    /// </summary>
    public MatchMakerReservationRequest GetMatchMakerReservationRequest(MatchMakerReservationRequestPayload payload)
    {
        var older = newest;
        // The new source is in place before the old one is cancelled, because Cancel can run
        // waiting code at once, and that code must not find the old source here. Dispose comes
        // last, as a disposed source cannot be cancelled.
        newest = new CancellationTokenSource();
        older.Cancel();
        older.Dispose();
        return new MatchMakerReservationRequest(payload);
    }

    /// <summary>If the service refused or did not answer, the result is without success.</summary>
    public async Task<MatchMakerFriendInviteResponse> InviteFriendToRoom(string friendId, CancellationToken ct) =>
        await new MatchMakerInvite(friendId).TrySend(ct) ?? new MatchMakerFriendInviteResponse();
}
