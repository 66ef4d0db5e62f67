/*
 * Connects the presence connection and the event bus to the messenger's static state. A received
 * message goes into MessengerCache first, then out as MESSAGE_RECEIVED, and only then is its
 * sender's profile loaded for the notification. A successful authentication empties the cache and
 * reloads an existing messenger; a logout clears the cache and the notifications.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Handles messages sent to the player, and reloads the messenger after a lost connection.</summary>
public static class MessengerPresenceSetup
{
    public static void Initialize()
    {
        PresenceConnection.Instance.RegisterToNotification<PresenceNotificationChatPayload>(NotificationName.ChatMessageReceived, OnMessageReceived);
        EventBus.Instance.BindToEvent<PresenceEvent>(OnPresence);
        EventBus.Instance.BindToEvent<LogoutEvent>(OnLogout);
    }

    /// <summary>Publishes the message without awaiting anything, because messages could otherwise overtake each other.</summary>
    private static void OnMessageReceived(PresenceNotificationChatPayload news)
    {
        // A system message of an unknown or unregistered type gives null and is dropped here.
        if (MessengerMessage.FromJson(news.RawMessage) is not { } message)
            return;

        // IsPrivate is true by default, so a group message must be marked before Announce reads
        // the flag.
        message.IsPrivate = news.IsOneToOne;
        MessengerCache.UpdateCache(message.ConversationId, message);
        EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.MESSAGE_RECEIVED, message));
        Announce(news.Author, message).Detach("A message was not announced");
    }

    private static async Task Announce(string? senderId, MessengerMessage message)
    {
        // The message is remembered even if its chat is open. The check below runs after the
        // profile has loaded, so a chat opened meanwhile suppresses the activity bar entry.
        MessengerNotificationManager.SetNotificationFromProfile(await Profile.LoadProfileAsync(senderId, DataModels.Get<UserSession>().CancellationToken), message);
        if (message.IsPrivate && !Messenger.IsOpenWith(senderId))
            EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.SHOW_ACTIVITY, new ActivityBarMessagePayload(senderId, message.GetMessageContent())));
    }

    private static void OnPresence(PresenceEvent e)
    {
        if (e.Type != PresenceEventType.AUTHENTICATION_SUCCESS)
            return;

        // The cache is emptied before the reload, so that the messenger does not get entries from
        // before the connection was lost.
        MessengerCache.Reset();
        Messenger.Instance?.Reload();
        EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.CONVERSATION_STATUS_UPDATED));
    }

    private static void OnLogout(LogoutEvent e)
    {
        if (e.Type != LogoutEventType.LOGGED_OUT)
            return;

        MessengerCache.Reset();
        MessengerNotificationManager.Reset();
    }
}
