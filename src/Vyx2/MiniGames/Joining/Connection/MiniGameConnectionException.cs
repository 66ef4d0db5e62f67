namespace Vyx2.MiniGames;

/// <summary>The player did not get into a game.</summary>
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
