using System.Globalization;
using LocalBackend.Account;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <param name="Number">Number in the order of all stored messages, across conversations.</param>
/// <param name="SendingId">Id by which the author's client recognises the message.</param>
internal sealed record Message(long Number, string ConversationId, string Author, CheckedText Text, DateTimeOffset Sent, string? SendingId = null)
{
    public const string ArrivalEvent = PresenceNews.MessageSent;

    public string Id => Number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Describes the message for a client, which expects exactly these member names.</summary>
    public JObject ToJson(string readerId) => new()
    {
        ["messageId"] = Id,
        ["timestamp"] = Sent.UtcDateTime,
        ["conversationId"] = ConversationId,
        ["filteringInfo"] = Text.IsFiltered ? Text.FilteringInfo(forAuthor: readerId == Author) : null,
        ["MessageType"] = "ChatMessageV2",
        ["MessageBody"] = Text.Shown,
        ["SenderProfileId"] = Author,
        ["SendingId"] = readerId == Author ? SendingId : null,
    };

    public JObject ToNews(string receiverId) => new(ToJson(receiverId)) { ["Author"] = Author, ["ConversationType"] = Conversation.Type };
}
