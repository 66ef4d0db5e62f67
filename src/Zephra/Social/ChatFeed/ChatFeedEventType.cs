/*
 * Tells the handler of chat events what to do with the payload.
 */
namespace Zephra.Social;

public enum ChatFeedEventType
{
    APPEND_MESSAGE = 0,
}
