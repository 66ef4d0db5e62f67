namespace Vyx2.MiniGames;

/// <summary>Takes the player out of a game, back to where he came from.</summary>
/// <param name="requester">Who asks, for the log.</param>
public sealed class GoToLastChatroomEvent(string requester) : EventBase
{
    public string Requester { get; } = requester;
}
