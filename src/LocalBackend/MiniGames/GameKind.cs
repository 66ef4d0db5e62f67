namespace LocalBackend.MiniGames;

/// <summary>A game that players can ask for.</summary>
/// <param name="Type">Its name with the match-maker.</param>
/// <param name="Open">Lays out the game in a new room.</param>
internal sealed record GameKind(string Type, Func<GameRoom, MiniGame> Open);
