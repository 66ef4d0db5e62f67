namespace Vyx2.MiniGames;

/// <summary>Sent to a player who is idle. If he does not answer, the server ends his connection.</summary>
public sealed class KickWarningPayload;
