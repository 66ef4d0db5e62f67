using LocalBackend.Core;
using Microsoft.Data.Sqlite;

namespace LocalBackend.Creations;

/// <summary>
/// Stores the comments on creations and news. A player does not get the comments of somebody who has blocked that player. But a player who has
/// blocked somebody does get that person's comments, in order to delete them from own works; the client hides their text.
/// </summary>
internal static class Comments
{
    public static Comment? Find(Transaction db, string id) => db.First(
        $"select id, comment_id, entity_type, thread_id, author, text, created, deleted from comments where comment_id = {id}", Read);

    /// <summary>The latest comments that a reader may see, the newest first.</summary>
    public static List<Comment> Latest(Transaction db, CommentThread thread, string reader, int count, long beforeRow) => db.All(
        $"""
        select id, comment_id, entity_type, thread_id, author, text, created, deleted from comments
        where entity_type = {thread.EntityType} and thread_id = {thread.Id} and id < {beforeRow}
            and {ShowsTo(reader)}
        order by id desc limit {count}
        """,
        Read);

    public static int Count(Transaction db, CommentThread thread, string reader) => (int)db.Number($"""
        select count(*) from comments
        where entity_type = {thread.EntityType} and thread_id = {thread.Id} and not deleted
            and {ShowsTo(reader)}
        """);

    /// <summary>What a player has written last there; null if he has written nothing.</summary>
    public static Comment? LatestOf(Transaction db, CommentThread thread, string author) => db.First(
        $"""
        select id, comment_id, entity_type, thread_id, author, text, created, deleted from comments
        where entity_type = {thread.EntityType} and thread_id = {thread.Id} and author = {author} order by id desc limit 1
        """,
        Read);

    public static Comment Add(Transaction db, CommentThread thread, string author, string text, DateTimeOffset now)
    {
        var id = Ids.New();
        db.Execute($"""
            insert into comments (comment_id, entity_type, thread_id, author, text, created)
            values ({id}, {thread.EntityType}, {thread.Id}, {author}, {text}, {now})
            """);
        return Find(db, id)!;
    }

    /// <summary>Deletes the text of a comment. An empty comment remains, so that the answers to it can still be understood.</summary>
    public static void Delete(Transaction db, Comment comment) => db.Execute($"update comments set deleted = 1, text = '' where comment_id = {comment.Id}");

    /// <summary>Deletes everything that one player has written about the creations of another.</summary>
    public static void DeleteAll(Transaction db, string author, string owner) => db.Execute($"""
        update comments set deleted = 1, text = ''
        where author = {author} and entity_type = {CommentThread.OfCreation} and thread_id in (select id from creations where owner = {owner})
        """);

    private static FormattableString ShowsTo(string reader) => $"""
        not exists (select 1 from blocks where blocker = author and blocked = {reader})
            and not exists (select 1 from closed_profiles where id = author) and not exists (select 1 from locked_profiles where id = author)
        """;

    private static Comment Read(SqliteDataReader row) => new(
        row.GetInt64(0), row.GetString(1), new CommentThread(row.GetString(2), row.GetString(3)), row.GetString(4), row.GetString(5), row.Time(6), row.GetBoolean(7));
}
