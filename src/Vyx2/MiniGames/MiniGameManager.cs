namespace Vyx2.MiniGames;

/// <summary>Brings the player into a game with others.</summary>
public sealed class MiniGameManager
{
    public Task JoinGame(MiniGameType type, CancellationToken token) => throw new NotImplementedException();
}
