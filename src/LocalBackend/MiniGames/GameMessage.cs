namespace LocalBackend.MiniGames;

/// <summary>Messages of all mini-games, apart from those that other rooms use, too.</summary>
internal static class GameMessage
{
    public const string State = "game:state";
    public const string StillHere = "client:active";
}
