/*
 * Extends the handling of messenger events; each override calls the base method, but OpenChat does
 * so only after a check of the partner. Incoming messages and status updates refresh the counter
 * of unread conversations, and a message that was sent counts for the daily quest.
 */
using Vyx2.Assets;
using Vyx2.Hud;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Plays the sounds of messages, and updates the number of unread conversations.</summary>
public sealed class MessengerEventHandlerOverride : MessengerEventHandler
{
    protected override void HandleMessageReceived(MessengerEvent e)
    {
        base.HandleMessageReceived(e);
        UpdateConversationCounter();
        // An incoming message sounds only if it comes from a user whose conversation is open.
        if (e.Message is MessengerUserMessageV2 { SenderProfileId: var sender } && Zephra.Social.Messenger.IsOpenWith(sender))
            PlaySound();
    }

    protected override void HandleMessageSendAttempt(MessengerEvent e)
    {
        base.HandleMessageSendAttempt(e);
        // Sounds at the attempt, without waiting for the message to be sent; the quest counts only
        // in HandleMessageSent.
        PlaySound();
    }

    protected override void HandleMessageSent(MessengerEvent e)
    {
        base.HandleMessageSent(e);
        EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyPrivateMessage));
    }

    protected override void HandleConversationStatusUpdated()
    {
        base.HandleConversationStatusUpdated();
        UpdateConversationCounter();
    }

    protected override void OpenChat(Profile partner) => OpenWithReader(partner).Detach("A conversation could not be opened");

    private static void PlaySound() => AudioMappingController.Instance.PlaySound(SoundConstants.SendMessage);

    /// <summary>
    /// Does nothing while there is no main bar.
    /// </summary>
    private static void UpdateConversationCounter() => MainUiTop.Instance?.CheckUnreadConversationNotifications(CancellationToken.None);

    private async Task OpenWithReader(Profile partner)
    {
        // No message is needed for a refusal, because CanChatOrExplain has already told the player
        // where an explanation is due.
        if (await MessageReaders.CanChatOrExplain(partner, DataModels.Get<UserSession>().CancellationToken))
            base.OpenChat(partner);
    }
}
