using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Theme">The key of its text, or the text itself.</param>
public sealed record DressUpChallengePayload(string? Theme) : SocketPayload;
