namespace Zephra.Rooms;

/// <summary>Describes a room that a player has made.</summary>
public sealed class MatchMakerUgcRoomParameters : MatchMakerReservationParameters
{
    public string LoadMode { get; init; } = "UGC";

    public string? UgcId { get; init; }

    public string? UgcPath { get; init; }

    public override string ToString() => $"UgcId: {UgcId}, UGCPath: {UgcPath}, LoadMode: {LoadMode}, Culture: {Culture}";
}
