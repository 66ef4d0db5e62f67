namespace Vyx2.MiniGames;

/// <param name="MultiplayerSessionId">Holds for this visit only.</param>
/// <param name="ProfileId">Who it is.</param>
public sealed record MiniGameUser(int MultiplayerSessionId, string? ProfileId);
