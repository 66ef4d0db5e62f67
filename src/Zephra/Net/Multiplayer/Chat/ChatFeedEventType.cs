/*
 * Names the kinds of chat feed event; its one value is for appended messages.
 */
namespace Zephra.Net;

public enum ChatFeedEventType
{
    APPEND_MESSAGE = 0,
}
