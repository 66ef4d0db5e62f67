using Zephra.Rooms;

namespace Vyx2.MiniGames;

/// <summary>Lets the player join mini-games. If that fails, he is told and taken back to a room.</summary>
public interface IMiniGameManager
{
    Task JoinGame(MiniGameType type, CancellationToken ct);

    /// <summary>Joins a game in which a place may already be reserved for the player.</summary>
    Task JoinGame(MiniGameType type, MatchMakerReservationResponse? roomReservation, CancellationToken ct);

    /// <summary>Reconnects a player. A new stage opens as soon as he has a place again; if he gets none, nothing changes.</summary>
    Task ReturnToGame(MiniGameType type, CancellationToken ct);
}
