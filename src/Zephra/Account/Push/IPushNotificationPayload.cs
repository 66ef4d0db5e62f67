namespace Zephra.Account;

public interface IPushNotificationPayload
{
    /// <summary>The token with which the push service addresses this device.</summary>
    string GetPushMessagingToken();
}
