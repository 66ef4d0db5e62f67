using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>Somebody has answered; what, remains his secret until the reveal.</summary>
public sealed record QuizOtherPlayerAnswerPayload(int SessionId) : SocketPayload;
