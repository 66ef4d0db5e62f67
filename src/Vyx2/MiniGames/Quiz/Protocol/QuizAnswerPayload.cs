using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Answer">The number of the answer, from 1 to 3.</param>
public sealed record QuizAnswerPayload(int Answer) : SocketPayload;
