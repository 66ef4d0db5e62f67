/*
 * Selects the action that PushNotificationEventHandler runs; only SEND_TOKEN_TO_BACKEND needs a
 * payload.
 */
namespace Zephra.Account;

public enum PushNotificationEventType
{
    INITIALIZE = 0,
    SEND_TOKEN_TO_BACKEND = 1,
    OPEN_CONVERSATION_PANEL = 2,
}
