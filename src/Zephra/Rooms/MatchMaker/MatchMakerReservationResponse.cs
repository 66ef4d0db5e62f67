using Zephra.Net;

namespace Zephra.Rooms;

/// <summary>A reserved place in a room, or the reason why there is none.</summary>
public sealed class MatchMakerReservationResponse
{
    public required MatchMakerReservationRequestPayload ReservationRequestPayload { get; init; }

    public bool Success { get; init; }

    /// <summary>The address of the room; null if no place was reserved.</summary>
    public MultiplayerConnectionInfo? ConnectionInfo { get; init; }

    /// <summary>The reason for a refusal. Also null if the refusal gives no reason.</summary>
    public MatchMakerError? Error { get; init; }

    /// <summary>The HTTP status. After a refusal only <see cref="MatchMakerService.GetReservationForAssetRoom"/> sets it.</summary>
    public long ResponseCode { get; set; }
}
