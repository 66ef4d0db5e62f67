using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>Sent when another player has answered. His answer remains secret until the correct one is revealed.</summary>
public sealed record QuizOtherPlayerAnswerPayload(int SessionId) : SocketPayload;
