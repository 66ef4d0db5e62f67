using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>Somebody wants to play on.</summary>
public sealed record QuizGameWinContinueHandlerPayload(int SessionId) : SocketPayload;
