namespace Zephra.Rooms;

/// <summary>Tells the match-maker which rooms a player can share with others.</summary>
public class MatchMakerReservationParameters
{
    public string? Culture { get; set; }
}
