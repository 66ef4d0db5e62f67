using System.Text;
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>
/// Sends the player's messages one after the other. It goes on when the messenger is closed. What has not arrived is kept on this machine until the player logs
/// out, so that he finds it again after the game was closed or has ended otherwise.
/// </summary>
public sealed class MessengerOutbox
{
    /// <summary>
    /// How many of the newest messages are searched for one whose answer was lost. More than 1, because the partner may have written meanwhile.
    /// </summary>
    private const int RecentMessages = 20;

    private const string Record = "unsent-messages";

    private static readonly StaticState<MessengerOutbox> Current = new(() => new MessengerOutbox());

    private readonly SimpleLock turn = new();
    private List<Entry> unsent = [];
    private string? owner;

    public static MessengerOutbox Instance => Current.Value;

    /// <summary>The present player's texts, the oldest first.</summary>
    private List<Entry> Unsent
    {
        get
        {
            if (DataModels.Get<UserSession>().Id is { } id && id != owner)
                (owner, unsent) = (id, Read(id));
            return unsent;
        }
    }

    /// <summary>Sends a message. If it is the first one to this partner, the conversation is created first.</summary>
    /// <returns>The message as the server has stored it.</returns>
    public async Task<MessengerMessage> Send(MessengerConversation conversation, MessengerMessage message, UnsentText text)
    {
        var session = DataModels.Get<UserSession>().CancellationToken;
        var entry = new Entry(conversation.OtherMembers.FirstOrDefault(), text) { IsUnderWay = true };
        Unsent.Add(entry);
        Save();
        try
        {
            using var held = await turn.Hold(session);
            var former = conversation.Id is { } id ? MessengerCache.TryGetConversation(id)?.Value?.Messages.ToArray() : [];
            message.ConversationId = conversation.Id ??= await Create(conversation, session);

            var stored = await Send(message, former, session) ?? throw new SendMessageException(message, null);
            Unsent.Remove(entry);
            Save();
            MessengerCache.UpdateCache(stored.ConversationId, stored);
            EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.MESSAGE_SENT, message));
            return stored;
        }
        finally
        {
            entry.IsUnderWay = false;
        }
    }

    /// <summary>Keeps what stands in the field of a chat that is left.</summary>
    /// <param name="partnerId">The other player.</param>
    /// <param name="text">The text.</param>
    /// <param name="isDraft">Whether the player has never sent it. Then it does not go onto the disk, since nobody has checked it for his password.</param>
    public void KeepUnsent(string? partnerId, UnsentText text, bool isDraft)
    {
        // The screen may close only after he has logged out.
        if (DataModels.Get<UserSession>().Id is null)
            return;

        if (!string.IsNullOrWhiteSpace(text.Text))
            Unsent.Add(new Entry(partnerId, text) { IsDraft = isDraft });
        Save();
    }

    /// <summary>
    /// Removes and gives the oldest text that could not be sent to this partner, or null. It stays on the disk until it is sent or its field is left, because the
    /// game may end before.
    /// </summary>
    public UnsentText? TakeUnsent(string? partnerId)
    {
        if (Unsent.Find(entry => entry.PartnerId == partnerId && !entry.IsUnderWay) is not { } entry)
            return null;

        unsent.Remove(entry);
        return entry.Text;
    }

    /// <summary>Deletes the player's texts, because he logs out and somebody else may play here next.</summary>
    public void Forget()
    {
        Unsent.Clear();
        Save();
    }

    private static List<Entry> Read(string profileId)
    {
        try
        {
            return Managers.LocalStorageManager.LoadByProfile(profileId, Record) is { } file ? JsonConvert.DeserializeObject<List<Entry>>(Encoding.UTF8.GetString(file)) ?? [] : [];
        }
        catch (JsonException e)
        {
            Log.Exception(e, "Unsent messages could not be read");
            return [];
        }
    }

    private static async Task<MessengerMessage?> Send(MessengerMessage message, MessengerMessage[]? former, CancellationToken ct)
    {
        var request = Services.MessengerService.SendMessage(message);
        try
        {
            return (await request.Send(ct)).ProcessedMessage;
        }
        catch (SendMessageException) when (request.MayHaveArrived)
        {
            if (await FindStored(message, former, ct) is { } stored)
                return stored;
            throw;
        }
    }

    /// <summary>After a lost answer, looks in the conversation whether the message has arrived anyway.</summary>
    /// <param name="message">The message.</param>
    /// <param name="former">Those before it. Without them, only a backend that knows the message's <see cref="MessengerMessage.SendingId"/> can tell.</param>
    /// <param name="ct">Ends the search.</param>
    private static async Task<MessengerMessage?> FindStored(MessengerMessage message, MessengerMessage[]? former, CancellationToken ct)
    {
        var newest = await Services.MessengerService.GetMessages(message.ConversationId, RecentMessages, cursor: null).TrySend(ct);
        return newest?.Value?.Messages.FindLast(stored => DataModels.Get<DiscoveryDataModel>().KnowsAdditions
            ? stored.SendingId is not null && stored.SendingId == message.SendingId
            : former is not null && stored.RelatedProfileId == message.RelatedProfileId && !Array.Exists(former, stored.IsSameAs));
    }

    private static async Task<string> Create(MessengerConversation conversation, CancellationToken ct)
    {
        var request = Services.MessengerService.CreateConversationRequest(conversation.OtherMembers);
        var answer = await request.TrySend(ct);
        if (answer is { Success: true, Conversation.Id: { } id })
            return id;
        if (request.HasToBeLookedFor
            && await Services.MessengerService.GetConversationByPartecipantsRequest(conversation.OtherMembers.FirstOrDefault()).TrySend(ct) is { Conversation.Id: { } found })
            return found;

        var failure = $"Couldn't create conversation! Response: {answer?.ResponseData.StatusCode}";
        Report.Error(failure);
        throw new ServiceException(failure);
    }

    private void Save()
    {
        if (unsent.FindAll(entry => !entry.IsDraft) is { Count: > 0 } sent)
            Managers.LocalStorageManager.SaveForProfile(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(sent)), Record, owner);
        else if (owner is not null)
            Managers.LocalStorageManager.DeleteByProfile(owner, Record);
    }

    private sealed record Entry(string? PartnerId, UnsentText Text)
    {
        /// <summary>Whether it is just being sent, so that it must not be offered to the player.</summary>
        [JsonIgnore]
        public bool IsUnderWay { get; set; }

        /// <inheritdoc cref="KeepUnsent" path="/param[@name='isDraft']"/>
        [JsonIgnore]
        public bool IsDraft { get; init; }
    }
}
