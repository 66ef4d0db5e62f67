using LocalBackend.Core;
using Microsoft.Data.Sqlite;

namespace LocalBackend.Creations;

/// <summary>
/// What players have written below creations and news. Whom somebody has blocked sees none of his comments. The one who has blocked gets those
/// of the other, since he may own what they are about and want to delete them; his client covers them.
/// </summary>
internal static class Comments
{
    public static Comment? Find(Transaction db, string id) => db.First(
        $"select id, comment_id, entity_type, thread_id, author, text, created, deleted from comments where comment_id = {id}", Read);

    /// <summary>Newest first.</summary>
    public static List<Comment> Latest(Transaction db, CommentThread thread, string reader, int count, long beforeRow) => db.All(
        $"""
        select id, comment_id, entity_type, thread_id, author, text, created, deleted from comments
        where entity_type = {thread.EntityType} and thread_id = {thread.Id} and id < {beforeRow}
            and not exists (select 1 from blocks where blocker = author and blocked = {reader})
            and author not in closed_profiles
        order by id desc limit {count}
        """,
        Read);

    public static int Count(Transaction db, CommentThread thread, string reader) => (int)db.Number($"""
        select count(*) from comments
        where entity_type = {thread.EntityType} and thread_id = {thread.Id} and not deleted
            and not exists (select 1 from blocks where blocker = author and blocked = {reader})
            and author not in closed_profiles
        """);

    public static Comment Add(Transaction db, CommentThread thread, string author, string text, DateTimeOffset now)
    {
        var id = Ids.New();
        db.Execute($"""
            insert into comments (comment_id, entity_type, thread_id, author, text, created)
            values ({id}, {thread.EntityType}, {thread.Id}, {author}, {text}, {now})
            """);
        return Find(db, id)!;
    }

    /// <summary>The place in the thread stays, so that answers to it can still be understood.</summary>
    public static void Delete(Transaction db, Comment comment) => db.Execute($"update comments set deleted = 1, text = '' where comment_id = {comment.Id}");

    /// <summary>All that one player has written below the creations of another.</summary>
    public static void DeleteAll(Transaction db, string author, string owner) => db.Execute($"""
        update comments set deleted = 1, text = ''
        where author = {author} and entity_type = {CommentThread.OfCreation} and thread_id in (select id from creations where owner = {owner})
        """);

    private static Comment Read(SqliteDataReader row) => new(
        row.GetInt64(0), row.GetString(1), new CommentThread(row.GetString(2), row.GetString(3)), row.GetString(4), row.GetString(5), row.Time(6), row.GetBoolean(7));
}
