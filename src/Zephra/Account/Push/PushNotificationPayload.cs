/*
 * Wraps a token that the caller already has, so that a PushNotificationEvent can carry it.
 */
namespace Zephra.Account;

public sealed class PushNotificationPayload(string token) : IPushNotificationPayload
{
    public string GetPushMessagingToken() => token;
}
