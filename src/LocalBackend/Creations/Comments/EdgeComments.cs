/*
 * Serves the GraphQL operations that page through, count, send and delete comments. Each request
 * names a thread by entity type and id, and IsOpen decides whether the player may use it: reading
 * a closed thread gives no comments and a count of 0, writing to it is refused. Sending passes
 * through a fixed order of checks before the comment is stored, its news told and quests counted.
 * Comments are sent to clients in the one form that Write gives them.
 */
using System.Globalization;
using LocalBackend.Account;
using LocalBackend.Net;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>
/// Answers requests about comments. They have the same rules as the chat: filter, sanctions and blocks count, and guests may not write.
/// </summary>
internal sealed class EdgeComments(Backend backend, PlayerTexts texts, CreationQueries queries) : IService
{
    /// <summary>
    /// Counted in UTF-16 units, after the text has been made one line.
    /// </summary>
    private const int LongestComment = 140;
    private const int LargestPage = 100;

    /// <summary>The time within which a writer who has not got the answer to a comment sends it once more.</summary>
    private static readonly TimeSpan LongestDoubt = TimeSpan.FromMinutes(5);

    public string Id => "edgecomments";

    public void Map(Routes routes) => routes.GraphQl(new Operations(backend.Settings)
        .Add("GetComments", Access.Player, Page)
        .Add("GetCommentsCount", Access.Player, call => new JObject { ["count"] = Count(call, call.Text("threadId")) })
        .Add("GetMultipleCommentsCount", Access.Player, call => new JObject { ["counts"] = new JArray(call.Variables["threadIds"].AsNames(LargestPage).Select(id => Count(call, id))) })
        .Add("SendComment", Access.Player, call => new JObject { ["postComment"] = Post(call) })
        .Add("DeleteComment", Access.Player, call => new JObject { ["deleteComment"] = new JObject { ["success"] = TryDelete(call, call.Text("commentId")) } }));

    /// <summary>Deletes a comment if the sender of the request has written it, or owns the creation that it is about.</summary>
    public static bool TryDelete(GraphQlCall call, string commentId)
    {
        var (db, own) = (call.Http.Db, call.Http.Player.ProfileId);
        // News has no owner, so there only the author can delete. A comment that is already
        // deleted is still found, and deleting it again also returns true.
        if (Comments.Find(db, commentId) is not { } comment || (comment.Author != own && comment.Thread.OwnerOf(db) != own))
            return false;

        Comments.Delete(db, comment);
        return true;
    }

    private static CommentThread ThreadOf(GraphQlCall call, string id) => new(call.Text("entityType"), id);

    /// <summary>
    /// Reports a failure within a normal answer, whereas a thrown Refusal ends the whole request.
    /// </summary>
    private static JObject Refused(string error) => new() { ["success"] = false, ["error"] = error, ["comment"] = null };

    private bool IsOpen(GraphQlCall call, CommentThread thread) => thread.IsOpenTo(backend, call.Http);

    private JObject Count(GraphQlCall call, string threadId)
    {
        var thread = ThreadOf(call, threadId);
        return new JObject
        {
            ["threadId"] = threadId,
            ["entityType"] = thread.EntityType,
            ["count"] = IsOpen(call, thread) ? Comments.Count(call.Http.Db, thread, call.Http.Player.ProfileId) : 0,
        };
    }

    private JObject Page(GraphQlCall call)
    {
        // A page size of 0 becomes 1, and 500 becomes 100.
        var (thread, size) = (ThreadOf(call, call.Text("threadId")), Math.Clamp(call.Number("pageSize"), 1, LargestPage));
        // The cursor is the row number of the last comment that the client has got. Without one,
        // the page starts at the newest comment.
        var before = call.TextOrNull("cursor") is not { Length: > 0 } cursor ? long.MaxValue
            : long.TryParse(cursor, CultureInfo.InvariantCulture, out var row) ? row
            : throw Refusal.BadRequest("badCursor");
        // Asks for one comment more than the page holds, to learn whether older ones follow. With
        // a size of 20, a 21st comment is not sent, but makes the cursor the row of the 20th; the
        // next page then begins below it. With 20 or fewer found, the cursor is null.
        var found = IsOpen(call, thread) ? Comments.Latest(call.Http.Db, thread, call.Http.Player.ProfileId, size + 1, before) : [];
        var obstacle = ObstacleOf(call, thread);
        // An owner who cannot read yet makes areRead false but areReadLater true. Having left or
        // reading nothing makes both false.
        var areRead = IsOpen(call, thread) && obstacle is not (Obstacle.HasLeft or Obstacle.ReadsNothing or Obstacle.CannotReadYet);
        return new JObject
        {
            ["comments"] = new JObject
            {
                ["comments"] = new JArray(found.Take(size).Select(comment => Write(call, comment))),
                ["cursor"] = found.Count > size ? found[size - 1].Row.ToString(CultureInfo.InvariantCulture) : null,
                ["areRead"] = areRead,
                ["areReadLater"] = !areRead && obstacle is not (Obstacle.HasLeft or Obstacle.ReadsNothing),
            },
        };
    }

    /// <summary>What keeps a comment of this player from the owner of the creation, if it is for him alone.</summary>
    private Obstacle ObstacleOf(GraphQlCall call, CommentThread thread) => thread.ReaderOf(call.Http.Db, call.Http.Player.ProfileId) is { } reader
        ? Reach.OfWords(call.Http.Db, call.Http.Player.ProfileId, backend.Clock.Now, reader)
        : Obstacle.None;

    /// <summary>
    /// The order matters: nothing is taken from the allowance until the text has passed its checks
    /// and is known not to be a repetition.
    /// </summary>
    private JObject Post(GraphQlCall call)
    {
        var (thread, author, now) = (ThreadOf(call, call.Text("threadId")), call.Http.Player.ProfileId, backend.Clock.Now);
        var text = PlayerTexts.AsOneLine(call.Text("text"));
        if (text.Length is 0 or > LongestComment)
            throw Refusal.BadRequest("badLength");
        // The author that the client names must be the signed-in player. A check that yields no
        // text refuses the comment altogether, while a filtered text gets its own error below.
        if (call.Text("author") != author || !IsOpen(call, thread) || texts.Check(call.Http.Db, author, text, now, thread.ReaderOf(call.Http.Db, author)).Text is not { } checkedText)
            return Refused("Forbidden");
        if (checkedText.IsFiltered)
            return Refused(checkedText.Risk == Risk.Safety ? "Rejected for safety" : "Rejected by moderation");
        // A repetition gets the stored comment as its answer, so it adds no second comment, tells
        // no news and uses no allowance. Only the author's latest comment in the thread is
        // compared: the same text after 4 minutes counts as a repetition, after 5 minutes as a new
        // comment.
        if (Comments.LatestOf(call.Http.Db, thread, author) is { IsDeleted: false } latest && latest.Text == text && now - latest.Created < LongestDoubt)
            return Accepted(call, latest);
        // Must run before the comment is added, because MayReachOwner looks for an earlier comment
        // by this author and would otherwise find the new one. If the allowance is used up,
        // MayReachOwner is not asked.
        if (!backend.Allowances.TryTake(author, Deed.Comment) || !MayReachOwner(call.Http, thread))
            throw new Refusal(429, "too many requests");

        var comment = Comments.Add(call.Http.Db, thread, author, text, now);
        CommentNews.Tell(backend, call.Http, comment, now);
        // News has no type and therefore counts for no quest, nor do comments on one's own
        // creations.
        if (thread.TypeOf(call.Http.Db) is { } type && thread.OwnerOf(call.Http.Db) != author)
            backend.Quests.Count(call.Http, author, "comment " + type, thread.Id);
        return Accepted(call, comment);
    }

    private JObject Accepted(GraphQlCall call, Comment comment) => new() { ["success"] = true, ["error"] = null, ["comment"] = Write(call, comment) };

    /// <summary>Only a player's first comment on a work counts as reaching its owner, so that strangers can talk there as long as they like.</summary>
    private bool MayReachOwner(Call call, CommentThread thread) => thread.ReaderOf(call.Db, call.Player.ProfileId) is not { } owner
        || Comments.LatestOf(call.Db, thread, call.Player.ProfileId) is not null || call.MayReach(backend, owner);

    /// <summary>
    /// Deleted comments are written too, with the empty text that deletion leaves, so clients have
    /// to look at the deleted flag.
    /// </summary>
    private JObject Write(GraphQlCall call, Comment comment) => new()
    {
        ["commentId"] = comment.Id,
        ["author"] = comment.Author,
        ["text"] = comment.Text,
        ["created"] = comment.Created.UtcDateTime,
        ["deleted"] = comment.IsDeleted,
        ["profile"] = queries.Player(call.Http.Db, comment.Author),
        ["reactions"] = CommentReactions.Of(call.Http, comment.Id),
    };
}
