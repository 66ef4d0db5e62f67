using LocalBackend.Rewards;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>
/// Tells the owner of a creation what others write about it; of a stranger only the first comment on a day, so that nobody can annoy her by writing on.
/// If the owner is offline, friends' comments are told after the next sign-in.
/// </summary>
internal static class CommentNews
{
    private const string Received = "CommentReceived";

    /// <summary>The first comment of each player on a day also brings the owner a reward, which waits for who is offline.</summary>
    public static void Tell(Backend backend, IChange change, Comment comment, DateTimeOffset now)
    {
        var (db, author) = (change.Db, comment.Author);
        if (comment.Thread.OwnerOf(db) is not { } owner || owner == author)
            return;

        var isFirst = backend.Grants.IsFirst(change, owner, Received, $"{author} {now:yyyy-MM-dd}");
        if (Friendships.AreFriends(db, owner, author))
            db.Execute($"insert or replace into untold_comments values ({owner}, {author}, {comment.Id})");
        else if (!isFirst)
            return;

        var isDue = isFirst && backend.Grants.Count(change, owner, Received);
        var fame = backend.Grants.AmountsOf(Received);
        if (backend.Notifications.IsOnline(owner))
        {
            if (isDue)
                backend.Grants.Pay(change, owner, Received, fame);
            change.Notify(owner, PresenceNews.CommentCreated, News(owner, comment));
            return;
        }

        if (isDue)
            backend.Collects.Add(change, owner, new Collect(comment.Thread.TypeOf(db) + "_comment_reward", fame, author, comment.Thread.Id));
    }

    public static void TellMissed(Backend backend, string owner)
    {
        var missed = backend.Database.Run(db => db.All(
            $"""
            select comment_id from untold_comments
            where profile_id = {owner} and not exists (select 1 from closed_profiles where id = author) and not exists (select 1 from locked_profiles where id = author)
            """,
            row => row.GetString(0)).ConvertAll(id => Comments.Find(db, id)!));
        missed.FindAll(comment => !comment.IsDeleted).ForEach(comment => backend.Notifications.Send(owner, PresenceNews.CommentCreated, News(owner, comment)));
    }

    private static JObject News(string owner, Comment comment) => new()
    {
        ["entityType"] = comment.Thread.EntityType,
        ["ownerProfileId"] = owner,
        ["authorProfileId"] = comment.Author,
        ["threadId"] = comment.Thread.Id,
        ["commentText"] = comment.Text,
    };
}
