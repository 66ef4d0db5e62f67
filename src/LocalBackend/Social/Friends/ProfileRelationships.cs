/*
 * Runs the life of a friendship: asking, answering, taking back, ending, blocking and unblocking.
 * Handlers check the players first, then change rows through Friendships and notify the other side
 * within the same call. A friend request is a row that disappears when it is accepted, rejected or
 * withdrawn, and the deletion itself shows whether it existed. Befriend, Ask and Ring are static
 * and take an IChange, so they can be used without a player's request; Ring and DemandOpenAccount
 * also serve LabelRoutes. Blocking and unfriending go through Partings.
 */
using LocalBackend.Account;
using LocalBackend.Net;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Handles requests that make or end friendships and blocks, and tells the other player about them.</summary>
internal sealed class ProfileRelationships(Backend backend) : IService
{
    private const string Relationships = "/v2/profiles/{profileId}/relationships";
    private const int MostAsked = 5_000;

    public string Id => "profilerelationships";

    /// <summary>Makes two players friends. Both are told, and the one who has asked hears that the request was accepted.</summary>
    public static void Befriend(IChange change, Backend backend, string sender, string receiver)
    {
        // Stores the friendship in both directions. It does not delete the request, so callers end
        // that first.
        Friendships.Befriend(change.Db, sender, receiver, backend.Clock.Now);
        change.Notify(sender, PresenceNews.RelationshipRequestAccepted, RequestNews(sender, receiver));
        GrantedWishes.Tell(change, sender, receiver);
        foreach (var (player, friend) in new[] { (sender, receiver), (receiver, sender) })
        {
            // The friend is always given as the requester here, whoever really asked. If A asked
            // B, A gets requester B and profile A, and B gets requester A and profile B.
            change.Notify(player, PresenceNews.RelationshipCreated, RequestNews(friend, player));
            backend.Quests.Count(change, player, "friend", friend);
        }
    }

    /// <summary>Stores a friend request and tells its receiver. Gives false, and does nothing, if it is there already.</summary>
    public static bool Ask(IChange change, Backend backend, string sender, string receiver)
    {
        // The insert ignores a row that exists, so a repeated request changes nothing and rings
        // nobody.
        if (!Friendships.Ask(change.Db, sender, receiver, backend.Clock.Now))
            return false;

        Ring(change, backend, sender, receiver, PresenceNews.RelationshipRequestCreated, RequestNews(sender, receiver));
        return true;
    }

    /// <summary>
    /// Tells a player about a request. Only the first one from a player on a day makes a sound, so that nobody can annoy others by asking again.
    /// </summary>
    public static void Ring(IChange change, Backend backend, string sender, string receiver, string eventName, JObject news)
    {
        // The day's first use of this key gives isRepeated false, later ones true. The key holds
        // the event, label and sender, so a friend request and requests for two different labels
        // each ring once. A friend request has no label, which leaves that part empty. The flag is
        // written into the caller's news object.
        news["isRepeated"] = !backend.Clock.Today.Take(change.Db, receiver, $"{eventName} {news["labelResourceIdentifier"]} {sender}");
        change.Notify(receiver, eventName, news);
    }

    /// <summary>Refuses a request to a player who cannot sign in, and so could never answer it.</summary>
    public static void DemandOpenAccount(Call call, Backend backend, string other)
    {
        if (!Profiles.CanSignIn(call.Db, other, backend.Clock.Now))
            throw Refusal.NotFound("profileNotFound");
    }

    public void Map(Routes routes)
    {
        routes.Post(Relationships + "/requests", Access.Self, Ask);
        routes.Put("/v2/profiles/{sender}/relationships/requests/{profileId}", Access.Self, AnswerRequest);
        routes.Delete(Relationships + "/requests/{other}", Access.Self, Withdraw);
        routes.Delete(Relationships + "/{other}", Access.Self, Part);
        routes.Post("/v3/profiles/{profileId}/relationships/blocked", Access.Self, Block);
        routes.Delete(Relationships + "/blocked/{other}", Access.Self, Unblock);
        routes.Get(Relationships + "/blocked", Access.Self, call => Reply.Json(new JArray(Friendships.BlockedBy(call.Db, call.ProfileId))));
        routes.Post("/v3/profiles/{profileId}/relationships/batch", Access.Self, FriendsAmong);
        new LabelRoutes(backend).Map(routes);
    }

    /// <summary>
    /// Either stores a new request or, if the other player has already asked, makes the friendship
    /// at once.
    /// </summary>
    private Reply Ask(Call call)
    {
        call.RequireRegistration(backend.Clock.Now);
        var (own, other) = (call.ProfileId, OtherIn(call, "profileIdOfTarget"));
        DemandOpenAccount(call, backend, other);
        if (Friendships.IsBlocked(call.Db, own, other))
            throw new Refusal(403, "blocked");
        if (Friendships.AreFriends(call.Db, own, other))
            throw new Refusal(409, "alreadyFriends");
        // This is demanded before it is known whether the other player has asked already, so a
        // request that turns into an acceptance draws on the allowance as well.
        backend.Allowances.Demand(call, own, Deed.AskForFriendship);

        // The other player has already asked for the same, so this request counts as an acceptance.
        if (Friendships.EndRequest(call.Db, other, own))
        {
            // Befriend tells only the first asker that the request was accepted. Both have asked
            // here, so this player gets the same news and his own entry in GrantedWishes.
            call.Notify(own, PresenceNews.RelationshipRequestAccepted, RequestNews(other, own));
            Befriend(call, backend, sender: other, receiver: own);
            GrantedWishes.Tell(call, own, other);
        }
        else
        {
            // Only a new request has to pass the limit for strangers, as an acceptance answers
            // someone who has made contact already.
            call.DemandReach(backend, other);
            // If the request was there before, the player still gets an empty reply, but residents
            // are not set to work again.
            if (Ask(call, backend, own, other) && Residents.Includes(call.Db, other))
                call.OnceStored(backend.ResidentAnswers.Begin);
        }

        return Reply.Empty();
    }

    /// <summary>
    /// State and registration are checked before the request is deleted. A second answer to the
    /// same request finds no row and gets requestNotFound.
    /// </summary>
    private Reply AnswerRequest(Call call)
    {
        var (sender, own) = (call.Route("sender"), call.ProfileId);
        var state = call.Json<JObject>()["state"].AsText();
        if (state is not ("approved" or "rejected"))
            throw Refusal.BadRequest("unknownState");
        if (state == "approved")
            call.RequireRegistration(backend.Clock.Now);
        if (!Friendships.EndRequest(call.Db, sender, own))
            throw Refusal.NotFound("requestNotFound");

        if (state == "approved")
            Befriend(call, backend, sender, own);
        else
            call.Notify(sender, PresenceNews.RelationshipRequestRejected, RequestNews(sender, own));
        return Reply.Empty();
    }

    private Reply Withdraw(Call call)
    {
        var (own, other) = (call.ProfileId, call.Route("other"));
        if (!Friendships.EndRequest(call.Db, own, other))
            throw Refusal.NotFound("requestNotFound");

        // The key names both players, so taking back requests to one player does not use up the
        // allowance for another.
        backend.Allowances.Demand(call, $"{own} {other}", Deed.TakeRequestBack);
        call.Notify(other, PresenceNews.RelationshipRequestDeleted, RequestNews(own, other));
        return Reply.Empty();
    }

    private Reply Part(Call call) => call.Unfriend(backend, call.Route("other")) ? Reply.Empty() : throw Refusal.NotFound("relationshipNotFound");

    private Reply Block(Call call)
    {
        call.Block(backend, OtherIn(call, "profileId"));
        return Reply.Empty();
    }

    /// <summary>
    /// Removes only this player's own block. If the other has blocked him too, IsBlocked stays
    /// true, and the friendship that the block ended does not come back.
    /// </summary>
    private static Reply Unblock(Call call)
    {
        var (own, other) = (call.ProfileId, call.Route("other"));
        if (!Friendships.Unblock(call.Db, own, other))
            throw Refusal.NotFound("blockNotFound");

        call.Notify(other, PresenceNews.ProfileUnblocked, new JObject { ["profileIdOfUnBlocked"] = other, ["profileIdOfUnBlocker"] = own });
        return Reply.Empty();
    }

    private static Reply FriendsAmong(Call call)
    {
        var asked = call.Json<JArray>().AsNames(MostAsked);
        // Intersect keeps the order of the list sent and drops duplicates. If A, B, A is sent and
        // only A is a friend, the reply holds A once.
        return Reply.Json(new JArray(asked.Intersect(Friendships.FriendsOf(call.Db, call.ProfileId)).Select(id => new JObject { ["profileId"] = id })));
    }

    /// <summary>
    /// Reads the other player's id from the body and returns the id of the profile found. Naming
    /// oneself is refused, so that nobody can befriend or block himself.
    /// </summary>
    private static string OtherIn(Call call, string member)
    {
        var other = Profiles.Get(call.Db, call.Json<JObject>()[member].AsText() ?? "").Id;
        return other != call.ProfileId ? other : throw new Refusal(422, "ownProfile");
    }

    /// <summary>
    /// The order of the arguments matters: first the one who asks, then the one who is asked.
    /// </summary>
    private static JObject RequestNews(string sender, string receiver) => new() { ["requesterProfileId"] = sender, ["profileId"] = receiver };
}
