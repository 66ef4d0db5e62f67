namespace Vyx2.MiniGames;

/// <summary>The player has been idle, and is sent off unless he answers.</summary>
public sealed class KickWarningPayload;
