using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Rewards;
using LocalBackend.Social;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>Stores which creations players love. A player's first reaction to a creation rewards both the player and the author.</summary>
internal sealed class ProfileReactions(Backend backend) : IService
{
    public const string LoveIt = "loveit";

    private const string Given = "Reaction to content";
    private const string Received = "LoveReceived";
    private const string Creation = "/reactions/sources/profilegeneratedcontent/entities/{id}";

    public string Id => "profilereactions";

    public void Map(Routes routes)
    {
        routes.Get("/v1" + Creation, Access.Player, call => Reply.Json(Of(call, Find(call))));
        routes.Get("/v1" + Creation + "/reactors", Access.Player, call => call.Page(ReactorsOf(call.Db, Find(call)), id => id));
        routes.Post("/v1/profiles/{profileId}" + Creation, Access.Self, React);
        routes.Put("/v1/profiles/{profileId}" + Creation, Access.Self, React);
        routes.Delete("/v1/profiles/{profileId}" + Creation, Access.Self, TakeBack);
        new CommentReactions(backend).Map(routes);
    }

    /// <summary>Refuses unknown reactions. Any text would otherwise be stored and sent to others with each list.</summary>
    public static void DemandKnown(Call call)
    {
        if (call.Json<JObject>()["reactionTypeId"].AsText() != LoveIt)
            throw Refusal.BadRequest("unknownReaction");
    }

    /// <summary>The players who have reacted to a creation, the latest first.</summary>
    public static List<string> ReactorsOf(Transaction db, string creationId) =>
        db.All($"select profile_id from reactions where creation_id = {creationId} order by given desc, profile_id", row => row.GetString(0));

    /// <summary>Number of reactions of each kind, and whether the sender of the request is among the players.</summary>
    public static JArray Of(Call call, string creationId) => new(call.Db.All(
        $"""
        select type, count(*), max(profile_id = {call.Player.ProfileId}) from reactions where creation_id = {creationId}
        group by type order by type
        """,
        Write));

    /// <summary>Converts a database row with a reaction's type, its number, and whether the sender of the request is among the players.</summary>
    public static JObject Write(SqliteDataReader row) =>
        new() { ["reactionTypeId"] = row.GetString(0), ["count"] = row.GetInt32(1), ["reacted"] = row.GetBoolean(2) };

    /// <summary>Leaves a reward for the author of a creation that has got a heart.</summary>
    public static void RewardAuthor(Backend backend, IChange change, string giver, Creation creation)
    {
        var type = $"reaction_{creation.Type}";
        if (backend.Grants.AmountsOf(type) is var amounts && amounts != default && backend.Grants.Count(change, creation.Owner, Received))
            backend.Collects.Add(change, creation.Owner, new Collect(type, amounts, giver, creation.Id));
    }

    private static string Find(Call call) => CreationStore.GetVisible(call.Db, call.Route("id"), call.Player.ProfileId).Id;

    private Reply React(Call call)
    {
        DemandKnown(call);
        var creation = CreationStore.GetVisible(call.Db, call.Route("id"), call.ProfileId);

        // The author would see the name and face of somebody who reacts, so blocked players cannot.
        if (Friendships.IsBlocked(call.Db, creation.Owner, call.ProfileId))
            throw Refusal.NotFound("contentNotFound");

        call.Db.Execute($"insert or replace into reactions values ({creation.Id}, {call.ProfileId}, {LoveIt}, {backend.Clock.Now})");
        if (creation.Owner == call.ProfileId)
            return Reply.Empty();

        backend.Quests.Count(call, call.ProfileId, "love " + creation.Type, creation.Id);
        if (backend.Grants.IsFirst(call, call.ProfileId, Given, creation.Id))
        {
            backend.Grants.Earn(call, call.ProfileId, Given);
            RewardAuthor(backend, call, call.ProfileId, creation);
        }

        return Reply.Empty();
    }

    private static Reply TakeBack(Call call)
    {
        call.Db.Execute($"delete from reactions where creation_id = {Find(call)} and profile_id = {call.ProfileId}");
        return Reply.Empty();
    }
}
