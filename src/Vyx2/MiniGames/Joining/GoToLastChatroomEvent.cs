namespace Vyx2.MiniGames;

/// <summary>Takes the player from a game back to the room from which he came.</summary>
/// <param name="requester">The name of the class that publishes the event, for the log.</param>
public sealed class GoToLastChatroomEvent(string requester) : EventBase
{
    public string Requester { get; } = requester;
}
