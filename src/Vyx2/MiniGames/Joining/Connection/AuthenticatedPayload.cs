/*
 * Carries the server's verdict on the player's token; the reason is read only when authentication
 * failed.
 */
using Zephra.Net;

namespace Vyx2.MiniGames;

public sealed record AuthenticatedPayload(bool IsAuthenticated, AuthenticationErrorReason ErrorReason) : SocketPayload;
