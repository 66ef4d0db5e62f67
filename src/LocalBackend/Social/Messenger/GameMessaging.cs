/*
 * Offers conversations over HTTP: starting them, sending, paging through the history, marking as
 * read and asking for permission. Routes with a conversation id go through Own, which admits only
 * its two players. Send checks the text, takes from the allowance, stores the message and then
 * notifies the receiver. Refusals are thrown, and NameOf turns an obstacle into the reason that
 * the client gets.
 */
using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Handles private conversations between two players. Nobody else can find out that a conversation exists.</summary>
internal sealed class GameMessaging(Backend backend, PlayerTexts texts) : IService
{
    /// <summary>Longest message in characters. The game's text field takes a little less, but its last word may become an emoji.</summary>
    private const int LongestMessage = 320;
    /// <summary>
    /// A longer id is not refused but ignored, so the message is sent without protection against
    /// repeats.
    /// </summary>
    private const int LongestSendingId = 64;
    private const int LargestPage = 100;

    public string Id => "gamemessaging";

    public void Map(Routes routes)
    {
        routes.Post("/v1/conversations", Access.Player, Create);
        routes.Get("/v1/conversations/{conversationId}/history", Access.Player, History);
        routes.Post("/v1/conversations/{conversationId}/history", Access.Player, Send);
        routes.Get("/v1/conversations/{conversationId}/participants/{profileId}", Access.Self, call => Reply.Json(Write(call, Own(call))));
        routes.Put("/v1/conversations/{conversationId}/participants/{profileId}", Access.Self, MarkRead);
        routes.Get("/v1/participants/{profileId}/conversations", Access.Self, call =>
            call.Page(Conversations.Of(call.Db, call.ProfileId), conversation => Write(call, conversation)));
        routes.Get("/v1/participants/{profileId}/conversations/unread", Access.Self, Unread);
        routes.Get("/v1/profiles/{profileId}/conversations/profiles/{otherId}", Access.Self, call =>
            Reply.Json(Write(call, Conversations.Between(call.Db, call.ProfileId, call.Route("otherId")) ?? throw NoConversation())));
        routes.Get("/v1/legacy/profiles/{profileId}/conversations/profiles/{otherId}/permissions", Access.Self, Permission);
    }

    /// <summary>
    /// One refusal for both a missing conversation and somebody else's, so that the answer does not
    /// give away which it is.
    /// </summary>
    private static Refusal NoConversation() => Refusal.NotFound("conversationNotFound");

    private static Conversation Own(Call call) =>
        Conversations.Find(call.Db, call.Route("conversationId")) is { } found && found.Has(call.Player.ProfileId) ? found : throw NoConversation();

    private static Reply History(Call call)
    {
        // Keeps the page between 1 and 100 messages: 0 becomes 1, and 500 becomes 100.
        var size = Math.Clamp(call.Query("pageSize", 50), 1, LargestPage);
        // The cursor is the number of the last message already seen. Without one, the page starts
        // at the newest message.
        var before = call.Query("cursor") is not { } cursor ? long.MaxValue : long.TryParse(cursor, out var number) ? number : throw Refusal.BadRequest("badCursor");
        // Asks for one message more than the page holds, to learn whether older ones exist. With a
        // size of 50, a 51st message is not sent but causes a cursor with the id of the 50th, and
        // the next page starts just below that.
        var messages = Conversations.Latest(call.Db, Own(call), size + 1, before);
        var reply = Reply.Json(new JArray(messages.Take(size).Select(message => message.ToJson(call.Player.ProfileId))));
        return messages.Count > size ? reply.With("X-Cursor", messages[size - 1].Id) : reply;
    }

    private static Reply MarkRead(Call call)
    {
        // Only the number 0 is accepted, because messages can only be marked as read all together.
        // Json.NET reads whole numbers as long, hence 0L; a missing value or the text "0" is
        // refused.
        if (call.Json<JObject>()["numUnread"] is not JValue { Value: 0L })
            throw Refusal.BadRequest("onlyAllCanBeRead");

        Conversations.MarkRead(call.Db, Own(call), call.ProfileId);
        return Reply.Empty();
    }

    private static Reply Unread(Call call)
    {
        // Builds on the list of conversations, so messages from blocked players do not count.
        // Counts of 3, 0 and 2 give 5 messages in 2 conversations.
        long[] counts = [.. Conversations.Of(call.Db, call.ProfileId).Select(conversation => Conversations.Unread(call.Db, conversation, call.ProfileId))];
        return Reply.Json(new JObject { ["unreadMessages"] = counts.Sum(), ["unreadConversations"] = counts.Count(count => count > 0) });
    }

    /// <summary>
    /// Describes a conversation as the calling player sees it: the name is the partner's, and the
    /// unread messages are those the partner wrote. One without messages takes its creation as the
    /// latest activity.
    /// </summary>
    private static JObject Write(Call call, Conversation conversation)
    {
        var own = call.Player.ProfileId;
        var latest = Conversations.Latest(call.Db, conversation, 1).FirstOrDefault();
        var json = new JObject
        {
            ["conversationId"] = conversation.Id,
            ["conversationName"] = Profiles.Get(call.Db, conversation.PartnerOf(own)).Name,
            ["conversationType"] = Conversation.Type,
            ["conversationStatus"] = 1,
            ["created"] = conversation.Created.UtcDateTime,
            ["joinDate"] = conversation.Created.UtcDateTime,
            ["latestActivity"] = (latest?.Sent ?? conversation.Created).UtcDateTime,
            ["muted"] = false,
            ["numberOfUnreadMessages"] = Conversations.Unread(call.Db, conversation, own),
            ["participants"] = new JArray(conversation.One, conversation.Other),
        };
        // The message goes out as a string that contains JSON, not as a nested object.
        if (latest is not null)
            json["latestMessage"] = latest.ToJson(own).ToString(Formatting.None);
        return json;
    }

    /// <summary>Reads the text of a message. Older clients send it inside another object.</summary>
    private static string TextOf(JObject body) =>
        (body["MessageBody"] ?? Call.Optional(body["messageBody"])?["RawMessage"]) is JValue { Value: string text }
            ? PlayerTexts.AsOneLine(text)
            : throw Refusal.BadRequest("malformedBody");

    /// <summary>
    /// Obstacles without a name of their own share the last one. Callers deal with Obstacle.None
    /// beforehand, since it would end up there too.
    /// </summary>
    private static string NameOf(Obstacle obstacle) => obstacle switch
    {
        Obstacle.HasLeft => "receiverHasLeft",
        Obstacle.ReadsNothing => "receiverReadsNothing",
        Obstacle.NotRegistered => "senderNotAllowedChat",
        Obstacle.Muted => "senderMuted",
        _ => "receiverNotAllowedChat",
    };

    private Reply Create(Call call)
    {
        var own = call.Player.ProfileId;
        // The caller may list himself or leave himself out: Except removes his id and duplicates,
        // and exactly one other id has to remain. A list with only his own id is refused.
        if (call.Json<JObject>()["participants"].AsNames(most: 2).Except([own]).ToArray() is not [var partner])
            throw Refusal.BadRequest("onePartnerExpected");

        if (Reach.OfWords(call.Db, own, backend.Clock.Now, partner) is not Obstacle.None and var obstacle)
            throw new Refusal(403, NameOf(obstacle));

        // Returns the existing conversation if there is one, so repeating the request gives the
        // same id.
        var conversation = Conversations.Begin(call.Db, own, partner, backend.Clock.Now);
        return Reply.Json(new JObject
        {
            ["id"] = conversation.Id,
            ["conversationType"] = Conversation.Type,
            ["members"] = new JArray(conversation.One, conversation.Other),
        });
    }

    private Reply Send(Call call)
    {
        var (own, conversation, now) = (call.Player.ProfileId, Own(call), backend.Clock.Now);
        var body = call.Json<JObject>();
        // Without the setting, or with an id that is empty, too long or not a string, the message
        // counts as having none.
        var sendingId = backend.Settings.KnowsAdditions && body["SendingId"] is JValue { Value: string { Length: > 0 and <= LongestSendingId } id } ? id : null;
        // A repeat is answered with the stored message before any other check, so it uses up no
        // allowance and does not notify the receiver twice.
        if (sendingId is not null && Conversations.Sent(call.Db, conversation, own, sendingId) is { } sent)
            return Reply.Json(sent.ToJson(own));

        var (text, receiver) = (TextOf(body), conversation.PartnerOf(own));
        // The length is measured after the text was made into one line, so it is the form to be
        // checked and stored that counts.
        if (text.Length is 0 or > LongestMessage)
            throw new Refusal(422, "unprocessableText");
        var (passed, obstacle) = texts.Check(call.Db, own, text, now, receiver);
        if (passed is null)
            throw new Refusal(403, NameOf(obstacle));
        // Comes after the text check, so that a refused text costs no allowance. MayReach is asked
        // only if the allowance was granted.
        if (!backend.Allowances.TryTake(own, Deed.SendMessage) || !call.MayReach(backend, receiver))
            throw new Refusal(429, "quotaExceeded");

        var message = Conversations.Add(call.Db, conversation, own, passed, now, sendingId);
        // The receiver's version leaves out the sending id, which only the author's reply
        // contains.
        call.Notify(receiver, Message.ArrivalEvent, message.ToNews(receiver));
        return Reply.Json(message.ToJson(own));
    }

    /// <summary>
    /// Tells in advance whether the player may write to the other one. An obstacle is part of a
    /// normal reply here, with at most one reason, whereas Create throws it as a refusal.
    /// </summary>
    private Reply Permission(Call call)
    {
        var (reader, now) = (call.Route("otherId"), backend.Clock.Now);
        var reason = Reach.OfWords(call.Db, call.ProfileId, now, reader) switch
        {
            // This does not keep anybody from writing. The message waits until the reader comes back.
            Obstacle.None => Sanctions.Find(call.Db, reader, now) is { IsAlert: false } ? "receiverMuted" : null,
            var obstacle => NameOf(obstacle),
        };
        return Reply.Json(new JObject { ["allowed"] = reason is null, ["disallowedReasons"] = reason is null ? new JArray() : new JArray(reason) });
    }
}
