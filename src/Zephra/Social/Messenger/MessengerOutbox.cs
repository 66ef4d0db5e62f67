using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Sends the player's messages one after the other, and keeps the texts that failed. It goes on when the messenger is closed.</summary>
public sealed class MessengerOutbox
{
    /// <summary>
    /// How many of the newest messages are searched for one whose answer was lost. More than 1, because the partner may have written meanwhile.
    /// </summary>
    private const int RecentMessages = 20;

    private static readonly StaticState<MessengerOutbox> Current = new(() => new MessengerOutbox());

    private readonly SimpleLock turn = new();
    private readonly List<(string? PartnerId, UnsentText Text)> unsent = [];

    public static MessengerOutbox Instance => Current.Value;

    /// <summary>Sends a message. If it is the first one to this partner, the conversation is created first.</summary>
    /// <returns>The message as the server has stored it.</returns>
    public async Task<MessengerMessage> Send(MessengerConversation conversation, MessengerMessage message)
    {
        var session = DataModels.Get<UserSession>().CancellationToken;
        using var held = await turn.Hold(session);
        message.ConversationId = conversation.Id ??= await Create(conversation, session);

        var stored = await Send(message, session) ?? throw new SendMessageException(message, null);
        MessengerCache.UpdateCache(stored.ConversationId, stored);
        EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.MESSAGE_SENT, message));
        return stored;
    }

    public void KeepUnsent(string? partnerId, UnsentText text)
    {
        if (!string.IsNullOrWhiteSpace(text.Text))
            unsent.Add((partnerId, text));
    }

    /// <summary>Removes and gives the oldest text that could not be sent to this partner, or null.</summary>
    public UnsentText? TakeUnsent(string? partnerId)
    {
        var index = unsent.FindIndex(entry => entry.PartnerId == partnerId);
        if (index < 0)
            return null;

        var text = unsent[index].Text;
        unsent.RemoveAt(index);
        return text;
    }

    public void Reset() => unsent.Clear();

    private static async Task<MessengerMessage?> Send(MessengerMessage message, CancellationToken ct)
    {
        var request = Services.MessengerService.SendMessage(message);
        try
        {
            return (await request.Send(ct)).ProcessedMessage;
        }
        catch (SendMessageException) when (request.MayHaveArrived)
        {
            if (await FindStored(message, ct) is { } stored)
                return stored;
            throw;
        }
    }

    /// <summary>After a lost answer, looks in the conversation whether the message has arrived anyway.</summary>
    private static async Task<MessengerMessage?> FindStored(MessengerMessage message, CancellationToken ct)
    {
        var newest = await Services.MessengerService.GetMessages(message.ConversationId, RecentMessages, cursor: null).TrySend(ct);
        return newest?.Value?.Messages.Find(known => known.SendingId is not null && known.SendingId == message.SendingId);
    }

    private static async Task<string> Create(MessengerConversation conversation, CancellationToken ct)
    {
        var answer = await Services.MessengerService.CreateConversationRequest(conversation.OtherMembers).TrySend(ct);
        if (answer is { Success: true, Conversation.Id: { } id })
            return id;

        var failure = $"Couldn't create conversation! Response: {answer?.ResponseData.StatusCode}";
        Report.Error(failure);
        throw new ServiceException(failure);
    }
}
