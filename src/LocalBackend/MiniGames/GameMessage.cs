namespace LocalBackend.MiniGames;

/// <summary>What all games say beside those messages that they share with other rooms.</summary>
internal static class GameMessage
{
    public const string State = "game:state";
    public const string StillHere = "client:active";
}
