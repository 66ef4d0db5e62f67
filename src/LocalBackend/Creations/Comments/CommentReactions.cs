/*
 * Lets players love a comment, take that back, and see the reactions to it. All three requests
 * look the comment up through Find first, so they share one rule about which comments can be
 * reached. EdgeComments uses Of as well, to add the reactions to each comment it sends.
 */
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>Stores which comments players love.</summary>
internal sealed class CommentReactions(Backend backend)
{
    private const string Comment = "/reactions/sources/comments/entities/{id}";

    public void Map(Routes routes)
    {
        routes.Get("/v1" + Comment, Access.Player, call => Reply.Json(Of(call, Find(call).Id)));
        routes.Post("/v1/profiles/{profileId}" + Comment, Access.Self, React);
        routes.Delete("/v1/profiles/{profileId}" + Comment, Access.Self, TakeBack);
    }

    /// <summary>
    /// Gives one entry per reaction type. The max is 1 if the asking player is among those who
    /// reacted: three lovers including the player give a count of 3 and a 1.
    /// </summary>
    public static JArray Of(Call call, string commentId) => new(call.Db.All(
        $"""
        select type, count(*), max(profile_id = {call.Player.ProfileId}) from comment_reactions where comment_id = {commentId}
        group by type order by type
        """,
        ProfileReactions.Write));

    /// <summary>
    /// A missing, a deleted and an inaccessible comment all get the same refusal.
    /// </summary>
    private Comment Find(Call call) =>
        Comments.Find(call.Db, call.Route("id")) is { IsDeleted: false } comment && comment.Thread.IsOpenTo(backend, call)
            ? comment
            : throw Refusal.NotFound("commentNotFound");

    private Reply React(Call call)
    {
        ProfileReactions.DemandKnown(call);
        var comment = Find(call);
        if (comment.Author == call.ProfileId)
            throw new Refusal(403, "ownComment");

        call.Db.Execute($"insert or replace into comment_reactions values ({comment.Id}, {call.ProfileId}, {ProfileReactions.LoveIt})");
        return Reply.Empty();
    }

    private Reply TakeBack(Call call)
    {
        // Taking back a reaction that does not exist deletes no row and still succeeds.
        call.Db.Execute($"delete from comment_reactions where comment_id = {Find(call).Id} and profile_id = {call.ProfileId}");
        return Reply.Empty();
    }
}
