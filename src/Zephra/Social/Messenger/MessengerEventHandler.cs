/*
 * Turns each MessengerEvent into a call on the messenger. Execute picks one overridable handler by
 * the event's type, and that handler reads the payload belonging to the type. Both ways of opening
 * a chat with a partner end in OpenChat; the one that has only an id loads the profile first.
 * Three handlers are empty and merely give subclasses a place to react.
 */
namespace Zephra.Social;

/// <summary>Opens and closes the messenger, and passes received messages on to it.</summary>
public class MessengerEventHandler : IEventHandler<MessengerEvent>
{
    private const string Layer = nameof(UIConfig.FixedLayers.Back);

    public void Execute(MessengerEvent e)
    {
        // A type without a case is ignored.
        switch (e.Type)
        {
            case MessengerEventType.OPEN_MESSENGER_WITH_PROFILE:
                HandleOpenMessengerWithProfile(e);
                break;
            case MessengerEventType.OPEN_MESSENGER:
                HandleOpenMessenger(e);
                break;
            case MessengerEventType.CLOSE_MESSENGER:
                HandleCloseMessenger();
                break;
            case MessengerEventType.OPEN_MESSENGER_WITH_PROFILE_ID:
                HandleOpenMessengerWithProfileId(e);
                break;
            case MessengerEventType.MESSAGE_RECEIVED:
                HandleMessageReceived(e);
                break;
            case MessengerEventType.MESSAGE_SEND_ATTEMPT:
                HandleMessageSendAttempt(e);
                break;
            case MessengerEventType.MESSAGE_SENT:
                HandleMessageSent(e);
                break;
            case MessengerEventType.CONVERSATION_STATUS_UPDATED:
                HandleConversationStatusUpdated();
                break;
        }
    }

    /// <summary>
    /// Starts the loading and returns at once, so the chat opens some time after Execute has
    /// finished.
    /// </summary>
    protected virtual void HandleOpenMessengerWithProfileId(MessengerEvent e)
    {
        if (e.TargetProfileId is { } profileId)
            OpenMessengerWithProfileId(profileId).Detach("A conversation could not be opened");
        else
            Report.Error("Trying to open conversation without profileId");
    }

    protected virtual void HandleOpenMessengerWithProfile(MessengerEvent e)
    {
        if (e.TargetProfile is { } profile)
            OpenChat(profile);
        else
            Report.Error("Trying to open conversation without a profile");
    }

    protected virtual void HandleOpenMessenger(MessengerEvent e) => Messenger.Open();

    protected virtual void HandleCloseMessenger()
    {
        // Without an instance there is nothing to close, and ConversationUsage.End is skipped as
        // well.
        if (Messenger.Instance is not { } messenger)
            return;

        messenger.Close();
        ConversationUsage.End();
    }

    protected virtual void HandleMessageReceived(MessengerEvent e) => Messenger.AppendMessage(e.Message);

    protected virtual void HandleMessageSendAttempt(MessengerEvent e)
    {
    }

    protected virtual void HandleMessageSent(MessengerEvent e)
    {
    }

    protected virtual void HandleConversationStatusUpdated()
    {
    }

    protected virtual void OpenChat(Profile partner) => Messenger.Open(partner, Layer);

    private async Task OpenMessengerWithProfileId(string profileId)
    {
        // Nothing cancels this loading, since it gets no token from a session or screen. If it
        // gives null, no chat opens.
        if (await ProfileManager.Instance.GetProfileFromCacheOrService(profileId, CancellationToken.None) is { } profile)
            OpenChat(profile);
    }
}
