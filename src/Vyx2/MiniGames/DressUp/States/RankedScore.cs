namespace Vyx2.MiniGames;

/// <summary>The place of a player at the end of a game.</summary>
public sealed record RankedScore(string ProfileId, int Score, int Rank);
