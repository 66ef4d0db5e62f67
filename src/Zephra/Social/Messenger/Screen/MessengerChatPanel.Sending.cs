using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Sends the typed text, and puts it back into the field if that fails.</summary>
public sealed partial class MessengerChatPanel
{
    private readonly ChatInput input;
    private bool isChecking;

    /// <summary>The text that was put back into the field: it could not be sent, or the player had left the chat before he sent it.</summary>
    private UnsentText? returned;

    /// <summary>
    /// The panel that now shows the chat with this player, or null. The messenger may have been reopened since the message was typed.
    /// </summary>
    private static MessengerChatPanel? OpenWith(Profile? partner) => Messenger.IsOpenWith(partner) ? Messenger.Instance!.ChatPanel : null;

    private static async Task SendMessage(Chat typedIn, UnsentText text)
    {
        EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.MESSAGE_SEND_ATTEMPT));
        var message = MessengerUserMessageV2.CreateFrom(typedIn.Conversation.Id, Player, text);
        OpenWith(typedIn.Partner)?.chat!.History.Add(message).Detach("A message is not shown while it is on its way");

        MessengerMessage stored;
        try
        {
            stored = await MessengerOutbox.Instance.Send(typedIn.Conversation, message, text);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            await TakeBack(message, OpenWith(typedIn.Partner), (e as SendMessageException)?.ErrorData?.ReasonPhrase);
            return;
        }

        if (OpenWith(typedIn.Partner) is not { chat: { } open } panel)
            return;

        open.Conversation.Id ??= stored.ConversationId;
        panel.OfferUnsent();
        await open.History.Replace(message, stored);
    }

    /// <summary>Tells the player that his message was not sent, even if he has left the chat. His text appears again when he reopens it.</summary>
    private static Task TakeBack(MessengerMessage message, MessengerChatPanel? panel, string? reason)
    {
        panel?.OfferUnsent();
        if (reason == SendMessageResponseError.REASON_UNPROCESSABLE_TEXT)
            ShowCodeDetected().Detach("The player was not told that his message was refused");
        else if (reason == SendMessageResponseError.REASON_QUOTA_EXCEEDED_TEXT && panel is not null)
            panel.input.ShowSpammerNotice(panel.Token).Detach("The notice for fast writers stays");
        else
            EventBus.Instance.Publish(new GenericErrorPopupEvent { Title = "ZEP_CODE_DETECTED_TITLE", Body = "ZEP_MESSENGER_NOT_SENT" });
        return panel?.chat!.History.Remove(message) ?? Task.CompletedTask;
    }

    private static async Task ShowCodeDetected()
    {
        var popup = await Managers.ViewManager.OpenGenericPopupAsync(nameof(UIConfig.FixedLayers.Front), persistent: false, CancellationToken.None);
        popup?.ViewModel = ViewModelFactory.Create<MessengerCodeDetectedPopupViewModel>();
    }

    private async Task OnSendMessage()
    {
        if (isChecking || chat is not { } typedIn)
            return;

        isChecking = true;
        try
        {
            await CheckAndSend(typedIn, input.Text);
        }
        finally
        {
            isChecking = false;
        }
    }

    private async Task CheckAndSend(Chat typedIn, string typed)
    {
        input.KeepTyping();
        if (!await AccountGate.Pass(Wish.Chat, CancellationToken.None))
        {
            if (chat == typedIn)
                input.Show(ChatInput.Obstacle.Sender);
            return;
        }

        var text = EmojiSymbolTranslator.Instance.CheckTextForSmile(typed, checkLastWord: true);
        if (string.IsNullOrWhiteSpace(text))
            return;

        if (CheckForPassword.Instance.HasPasswordIn(text))
        {
            input.StopTyping();
            CheckForPassword.Instance.OpenPasswordWarningPopup(text, OnConfirmationResult);
        }
        else
        {
            OnConfirmationResult(true, text);
        }

        void OnConfirmationResult(bool send, string confirmed)
        {
            if (!send)
                return;

            var message = new UnsentText(confirmed);
            if (chat == typedIn)
            {
                if (returned?.Text == confirmed)
                    message = returned;
                returned = null;
                input.TakeOut(typed);
            }

            SendMessage(typedIn, message).Detach("What became of a message is not shown");
        }
    }

    private void OfferUnsent()
    {
        while (input.Text.Length == 0 && MessengerOutbox.Instance.TakeUnsent(chat?.Partner?.Id) is { } text)
        {
            // It may have arrived although the game ended before the answer.
            if (chat?.History.Has(text) != true)
                input.Text = (returned = text).Text;
        }
    }

    /// <summary>Keeps the text in the field for the next time this chat opens, unless it is just being sent.</summary>
    private void KeepTyped(Chat left)
    {
        if (!isChecking)
        {
            var isDraft = returned?.Text != input.Text;
            MessengerOutbox.Instance.KeepUnsent(left.Partner?.Id, isDraft ? new UnsentText(input.Text) : returned!, isDraft);
        }

        returned = null;
    }
}
