namespace LocalBackend.MiniGames;

/// <summary>A kind of mini-game.</summary>
/// <param name="Type">Name by which clients ask for the game.</param>
/// <param name="Open">Creates the game in a new room.</param>
internal sealed record GameKind(string Type, Func<GameRoom, MiniGame> Open);
