using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Answer">From 1 to 3.</param>
public sealed record QuizAnswerPayload(int Answer) : SocketPayload;
