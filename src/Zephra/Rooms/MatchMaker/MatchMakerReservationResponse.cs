using Zephra.Net;

namespace Zephra.Rooms;

/// <summary>A place in a room, or the reason why there is none.</summary>
public sealed class MatchMakerReservationResponse
{
    public required MatchMakerReservationRequestPayload ReservationRequestPayload { get; init; }

    public bool Success { get; init; }

    /// <summary>Where the room is; null where there is no place.</summary>
    public MultiplayerConnectionInfo? ConnectionInfo { get; init; }

    /// <summary>Null also where the refusal says nothing.</summary>
    public MatchMakerError? Error { get; init; }

    /// <summary>The status of the answer. Of refusals only rooms of the game have it.</summary>
    public long ResponseCode { get; set; }
}
