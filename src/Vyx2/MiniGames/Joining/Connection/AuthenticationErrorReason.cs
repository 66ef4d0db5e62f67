/*
 * Names why a server refused a token; the name appears in the failed join's message.
 */
namespace Vyx2.MiniGames;

public enum AuthenticationErrorReason
{
    None = 0,
    ServerNotReady = 1,
    TokenExpired = 2,
    TokenInvalid = 3,
}
