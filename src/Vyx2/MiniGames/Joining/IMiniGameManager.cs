using Zephra.Rooms;

namespace Vyx2.MiniGames;

/// <summary>Brings the player into games with others. Where that fails he is told, and led back.</summary>
public interface IMiniGameManager
{
    Task JoinGame(MiniGameType type, CancellationToken ct);

    /// <summary>For a player who has a place already.</summary>
    Task JoinGame(MiniGameType type, MatchMakerReservationResponse? roomReservation, CancellationToken ct);

    /// <summary>For a player whose line has broken: opens the stage anew as soon as he has a place again. Where he gets none, nothing changes.</summary>
    Task ReturnToGame(MiniGameType type, CancellationToken ct);
}
