/*
 * Routes a PushNotificationEvent by its type to a method that calls PushNotificationController.
 * The methods are virtual, so a subclass can change one reaction and keep the dispatch.
 */
namespace Zephra.Account;

public class PushNotificationEventHandler : IEventHandler<PushNotificationEvent>
{
    private static PushNotificationController Controller => Controllers.Get<PushNotificationController>();

    public void Execute(PushNotificationEvent e)
    {
        switch (e.Type)
        {
            case PushNotificationEventType.INITIALIZE:
                HandleInitialize();
                break;
            case PushNotificationEventType.SEND_TOKEN_TO_BACKEND:
                HandleSendTokenToBackend(e);
                break;
            case PushNotificationEventType.OPEN_CONVERSATION_PANEL:
                HandleOpenConversationPanel();
                break;
        }
    }

    protected virtual void HandleInitialize()
    {
        // On other platforms the backend is not asked, so this event leaves
        // ProfileHasPushNotificationPermission as it was.
        if (Platform.IsMobile)
            Controller.InitializePushCloudMessaging();
    }

    /// <summary>
    /// The event must carry a payload here, although its constructor lets one be omitted: the
    /// controller reads the token from it at once.
    /// </summary>
    protected virtual void HandleSendTokenToBackend(PushNotificationEvent e) => Controller.SetupPushMessagingWithBackend(e.Payload!);

    protected virtual void HandleOpenConversationPanel() => Controller.OpenConversationPanel();
}
