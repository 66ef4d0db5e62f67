/*
 * Selects which change of state a GameStateEvent reports to its handler.
 */
namespace Zephra.Core;

public enum GameStateEventType
{
    FRIEND_INVITE_ENABLED = 0,
}
