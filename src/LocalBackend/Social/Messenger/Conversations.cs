/*
 * Keeps conversations and their messages in the database. A pair is stored in sorted order, so the
 * same row is found whoever asks. Messages carry a number from the database, which serves as their
 * order, as the limit for paging and as the measure of the latest conversation. Callers look up a
 * Conversation first and pass it to the message methods, which do not check whether a player
 * belongs to it.
 */
using LocalBackend.Account;
using LocalBackend.Core;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;

namespace LocalBackend.Social;

/// <summary>Stores the messages between pairs of players.</summary>
internal static class Conversations
{
    /// <summary>
    /// Finds a conversation for anybody who knows its id; the caller has to check membership.
    /// </summary>
    public static Conversation? Find(Transaction db, string id) =>
        db.First($"select id, one, other, created from conversations where id = {id}", ReadConversation);

    /// <summary>
    /// Sorts the two ids as Begin does: for "b" and "a" both look at one = "a" and other = "b".
    /// </summary>
    public static Conversation? Between(Transaction db, string one, string other) => db.First(
        $"select id, one, other, created from conversations where one = min({one}, {other}) and other = max({one}, {other})", ReadConversation);

    /// <summary>Finds the conversation of two players, or starts one.</summary>
    public static Conversation Begin(Transaction db, string one, string other, DateTimeOffset now)
    {
        // If the pair already has a row, the insert is ignored and the new id is dropped. This
        // relies on the table keeping pairs unique.
        db.Execute($"insert or ignore into conversations values ({Ids.New()}, min({one}, {other}), max({one}, {other}), {now})");
        // Reads the row again instead of building it, because an older one has its own id and
        // time.
        return Between(db, one, other)!;
    }

    /// <summary>A player's conversations with messages, the latest first. Those with players whom this player has blocked are left out.</summary>
    public static List<Conversation> Of(Transaction db, string profileId) => db.All($"""
        select id, one, other, created, (select max(number) from messages where conversation_id = id) as latest from conversations
        where (one = {profileId} or other = {profileId}) and latest is not null
            and not exists (select 1 from blocks where blocker = {profileId} and blocked in (one, other))
        order by latest desc
        """, ReadConversation);

    /// <summary>
    /// Stores a text that the caller has already checked. The whole CheckedText is kept as JSON, so
    /// that ReadMessage can restore it with its filtering details.
    /// </summary>
    public static Message Add(Transaction db, Conversation conversation, string author, CheckedText text, DateTimeOffset now, string? sendingId = null)
    {
        // The database assigns the number, and "returning" hands it back within the same
        // statement.
        var number = db.Number($"""
            insert into messages (conversation_id, author, text, sent, sending_id)
            values ({conversation.Id}, {author}, {JsonConvert.SerializeObject(text)}, {now}, {sendingId})
            returning number
            """);
        return new Message(number, conversation.Id, author, text, now, sendingId);
    }

    /// <summary>Finds the message from an earlier attempt of the same request.</summary>
    public static Message? Sent(Transaction db, Conversation conversation, string author, string sendingId) => db.First(
        $"select number, author, text, sent, sending_id from messages where conversation_id = {conversation.Id} and author = {author} and sending_id = {sendingId}",
        row => ReadMessage(row, conversation));

    /// <summary>The latest messages of a conversation, the newest first.</summary>
    public static List<Message> Latest(Transaction db, Conversation conversation, int count, long before = long.MaxValue) => db.All(
        $"select number, author, text, sent, sending_id from messages where conversation_id = {conversation.Id} and number < {before} order by number desc limit {count}",
        row => ReadMessage(row, conversation));

    /// <summary>Whether a player has ever written to another one.</summary>
    public static bool HasWritten(Transaction db, string author, string other) => Between(db, author, other) is { } conversation
        && db.Text($"select author from messages where conversation_id = {conversation.Id} and author = {author} limit 1") is not null;

    /// <summary>
    /// Counts only what the partner has written, since a player's own messages are not unread for
    /// him. MarkRead uses the same condition; change both together, or the count would not fall to
    /// 0.
    /// </summary>
    public static long Unread(Transaction db, Conversation conversation, string readerId) =>
        db.Number($"select count(*) from messages where conversation_id = {conversation.Id} and author <> {readerId} and not is_read");

    public static void MarkRead(Transaction db, Conversation conversation, string readerId) =>
        db.Execute($"update messages set is_read = 1 where conversation_id = {conversation.Id} and author <> {readerId} and not is_read");

    /// <summary>
    /// Reads columns by position: number, author, text, sent, sending_id. Each query that uses it
    /// must select them in this order.
    /// </summary>
    private static Message ReadMessage(SqliteDataReader row, Conversation conversation) => new(
        row.GetInt64(0), conversation.Id, row.GetString(1), JsonConvert.DeserializeObject<CheckedText>(row.GetString(2))!, row.Time(3),
        row.IsDBNull(4) ? null : row.GetString(4));

    /// <summary>
    /// Expects id, one, other and created first. Further columns, such as the one that Of sorts by,
    /// are ignored.
    /// </summary>
    private static Conversation ReadConversation(SqliteDataReader row) => new(row.GetString(0), row.GetString(1), row.GetString(2), row.Time(3));
}
