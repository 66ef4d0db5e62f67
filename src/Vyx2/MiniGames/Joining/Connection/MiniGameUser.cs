namespace Vyx2.MiniGames;

/// <param name="MultiplayerSessionId">The id of the player's connection. It is different each time he joins.</param>
/// <param name="ProfileId">The id of the player's profile.</param>
public sealed record MiniGameUser(int MultiplayerSessionId, string? ProfileId);
