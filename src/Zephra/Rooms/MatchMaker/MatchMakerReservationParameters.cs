namespace Zephra.Rooms;

/// <summary>Describes a room to the match-maker. Only players with equal parameters can share a room.</summary>
public class MatchMakerReservationParameters
{
    public string? Culture { get; set; }
}
