namespace Zephra.Account;

public interface IPushNotificationPayload
{
    /// <summary>Names this device to the service that delivers the messages.</summary>
    string GetPushMessagingToken();
}
