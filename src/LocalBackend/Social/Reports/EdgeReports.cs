/*
 * Answers three GraphQL operations with one method: Run goes through the requested fields, and
 * Answer picks the action by the field's name, not by the operation's. Reports end in Store, which
 * checks the limits and hands over to PlayerReports. Blocking and unfriending go through PartFrom,
 * and deletions of comments go to EdgeComments or Comments. An action that cannot be done gives
 * false, while a wrong sender or an unknown field refuses the request.
 */
using LocalBackend.Account;
using LocalBackend.Creations;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>
/// Stores reports about players. The same request can block the other player or end a friendship. Guests and muted players may use it, too.
/// </summary>
internal sealed class EdgeReports(Backend backend) : IService
{
    private const int LongestReason = 40;
    private const int LongestExplanation = 1000;
    private const int MostInADay = 100;

    public string Id => "edgereports";

    public void Map(Routes routes) => routes.GraphQl(
        new Operations(backend.Settings).Add("SendProfileReport", Access.Player, Run).Add("SendContentReport", Access.Player, Run).Add("ReportComment", Access.Player, Run),
        path: "");

    /// <summary>
    /// Gives null for an unknown profile and also for the sender's own, so callers need only one
    /// check to keep players from reporting, blocking or unfriending themselves.
    /// </summary>
    private static string? OtherPlayer(GraphQlCall call, string variable) =>
        Profiles.Find(call.Http.Db, call.Text(variable))?.Id is { } id && id != call.Http.Player.ProfileId ? id : null;

    /// <summary>
    /// The sender must name himself in profileId, or the request is refused with 403. If the other
    /// player is unknown or the sender himself, the action does not run and the answer is false.
    /// </summary>
    private static bool PartFrom(GraphQlCall call, string variable, Action<string> part)
    {
        if (call.Text("profileId") != call.Http.Player.ProfileId)
            throw new Refusal(403, "forbidden");
        if (OtherPlayer(call, variable) is not { } other)
            return false;

        part(other);
        return true;
    }

    /// <summary>
    /// Each requested field becomes a property of the same name, worked out in the order of the
    /// request.
    /// </summary>
    private JObject Run(GraphQlCall call) => new(call.Fields.Select(field => new JProperty(field, Answer(call, field))));

    private JToken Answer(GraphQlCall call, string field) => field switch
    {
        "reportProfile" => OtherPlayer(call, "profileIdToReport") is { } reported && Store(call, reported),
        "reportContent" => CreationStore.FindVisible(call.Http.Db, call.Text("contentId"), call.Http.Player.ProfileId) is { } creation && Store(call, creation.Owner, creation.Id, creation.Title ?? ""),
        "blockProfile" => PartFrom(call, "profileIdToBlock", other => call.Http.Block(backend, other)),
        "unfriendProfile" => PartFrom(call, "profileIdToUnfriend", other => call.Http.Unfriend(backend, other)),
        "reportComment" => Success(Comments.Find(call.Http.Db, call.TextOrNull("commentId") ?? "") is { IsDeleted: false } comment && Store(call, comment)),
        "deleteComment" => Success(EdgeComments.TryDelete(call, call.TextOrNull("commentId") ?? "")),
        "deleteAllComments" => Success(TryDeleteAll(call)),
        _ => throw Refusal.BadRequest("unknownField"),
    };

    private static JObject Success(bool value) => new() { ["success"] = value };

    /// <summary>Deletes the comments of a player, but only those about creations of the sender.</summary>
    private static bool TryDeleteAll(GraphQlCall call)
    {
        if (OtherPlayer(call, "profileIdToHaveCommentsDeleted") is not { } author)
            return false;

        Comments.DeleteAll(call.Http.Db, author, call.Http.Player.ProfileId);
        return true;
    }

    /// <summary>
    /// A comment can be reported only by someone its thread is open to. The text is stored with the
    /// report, so it stays readable there if the comment is deleted later.
    /// </summary>
    private bool Store(GraphQlCall call, Comment comment) => comment.Thread.IsOpenTo(backend, call.Http)
        && Store(call, comment.Author, comment.Id, comment.Text);

    private bool Store(GraphQlCall call, string reported, string contentId = "", string content = "")
    {
        var report = new PlayerReport(call.Http.Player.ProfileId, reported, call.Text("reason"), call.TextOrNull("explanation") ?? "", contentId, content);
        // The limits themselves are allowed for texts: a reason of 40 characters passes, one of 41
        // does not. With 100 reports stored in the last 24 hours, the next one gives false.
        // Repetitions that PlayerReports skips add no row and so do not use up the limit.
        if (report.Reason.Length > LongestReason || report.Explanation.Length > LongestExplanation
            || PlayerReports.Since(call.Http.Db, report.Reporter, backend.Clock.Now - TimeSpan.FromDays(1)).Count >= MostInADay)
            return false;

        PlayerReports.Store(call.Http.Db, report, backend.Clock.Now);
        return true;
    }
}
