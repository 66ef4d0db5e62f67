namespace Vyx2.MiniGames;

/// <summary>Thrown when the player could not join a game.</summary>
public sealed class MiniGameConnectionException : Exception
{
    public MiniGameConnectionException()
    {
    }

    public MiniGameConnectionException(string message)
        : base(message)
    {
    }
}
