using System.Globalization;
using LocalBackend.Account;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <param name="Number">Counts the messages of all conversations in the order in which they were stored.</param>
/// <param name="SendingId">By which its author's program knows it again.</param>
internal sealed record Message(long Number, string ConversationId, string Author, CheckedText Text, DateTimeOffset Sent, string? SendingId = null)
{
    public const string ArrivalEvent = PresenceNews.MessageSent;

    public string Id => Number.ToString(CultureInfo.InvariantCulture);

    /// <summary>The keys are the client's, letter by letter.</summary>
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
