using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>Sent when a player wants to play another game.</summary>
public sealed record QuizGameWinContinueHandlerPayload(int SessionId) : SocketPayload;
