using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Theme">The localization key of the round's theme, or the text itself.</param>
public sealed record DressUpChallengePayload(string? Theme) : SocketPayload;
