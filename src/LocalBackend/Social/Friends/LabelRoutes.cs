/*
 * Lets two friends ask for, accept, refuse, take back, end and list labels. Map ties each route to
 * a handler, which reads the labels between the two players through Between, checks them, changes
 * the rows through FriendLabels and notifies the other side in the same call. One row serves as
 * both request and label: Ask inserts it with IsAgreed false, Agree sets the flag, and Reject,
 * Withdraw and Remove delete it. Agree and Reject take an IChange instead of a Call, so they also
 * work where no player's request is being handled.
 */
using LocalBackend.Account;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Handles requests for labels between friends, and tells the other player about them.</summary>
internal sealed class LabelRoutes(Backend backend)
{
    private const string Relationships = "/v3/profiles/{profileId}/relationships";

    public void Map(Routes routes)
    {
        routes.Post(Relationships + "/{other}/labels/requests", Access.Self, Ask);
        // The profiles swap places in this route: {other} is the one who asked, and {profileId} is
        // the one who answers.
        routes.Put("/v3/profiles/{other}/relationships/{profileId}/labels/requests/{requestId}", Access.Self, Answer);
        routes.Delete(Relationships + "/{other}/labels/requests/{requestId}", Access.Self, Withdraw);
        routes.Delete(Relationships + "/{other}/labels", Access.Self, Remove);
        routes.Get(Relationships + "/{other}/labels/requests", Access.Self, Requests);
        routes.Get(Relationships + "/labels/requests", Access.Self, Requests);
        routes.Get(Relationships + "/labels/{gameId}", Access.Player, Labeled);
    }

    /// <summary>
    /// The event names the person opposite the one it is sent to, so the same request needs a
    /// different forWhom for each recipient. If A asked B, profileId is B in the news for A, and A
    /// in the news for B.
    /// </summary>
    public static JObject News(FriendLabel request, string forWhom) => new()
    {
        ["profileId"] = request.OtherThan(forWhom),
        ["fromProfile"] = request.Sender,
        ["toProfile"] = request.Receiver,
        ["requestId"] = request.Id,
        ["labelResourceIdentifier"] = request.Label,
    };

    /// <summary>
    /// Checks no slot, so the caller must have done that for the player who agrees. The sender
    /// needs no check here, because HasSlot already counts an open request against its sender.
    /// Agreeing also overwrites the creation time, which from then on is the time of the agreement.
    /// </summary>
    public static void Agree(IChange change, Backend backend, FriendLabel request)
    {
        FriendLabels.Agree(change.Db, request, backend.Clock.Now);
        change.Notify(request.Sender, PresenceNews.LabelRequestAccepted, News(request, request.Sender));
        GrantedWishes.Tell(change, request.Sender, request.Receiver, request.Label);
    }

    public static void Reject(IChange change, FriendLabel request)
    {
        FriendLabels.Remove(change.Db, request);
        change.Notify(request.Sender, PresenceNews.LabelRequestRejected, News(request, request.Sender));
    }

    /// <summary>
    /// Handles a wish for a label, which ends in a new request, an accepted one, or no change when
    /// the same request is still open. Only friends with an account that can sign in may be asked.
    /// </summary>
    private Reply Ask(Call call)
    {
        call.RequireRegistration(backend.Clock.Now);
        var (own, other) = (call.ProfileId, call.Route("other"));
        var label = call.Json<JObject>()["labelResourceIdentifier"].AsText() ?? "";
        if (FriendLabels.Slots(label) == 0)
            throw Refusal.BadRequest("unknownLabel");
        ProfileRelationships.DemandOpenAccount(call, backend, other);
        if (!Friendships.AreFriends(call.Db, own, other))
            throw new Refusal(403, "notFriends");

        // Between finds rows in both directions, so this can be an agreed label, the player's own
        // open request, or one from the friend. The steps below tell these cases apart in that
        // order.
        var existing = Between(call).Find(known => known.Label == label);
        if (existing is { IsAgreed: true })
            throw new Refusal(409, "labelExists");

        // If the client repeats its request, the label request already exists.
        if (existing?.Sender == own)
            return Reply.Empty();

        // This comes after the check for a repeated request, because the player's own open request
        // already takes a slot. With the single slot for sweetHearts, repeating the request would
        // otherwise be refused with noFreeSlot.
        RequireSlot(call, label);

        // The friend has already asked for the same, so this request counts as an acceptance.
        if (existing is not null)
        {
            // Agree tells only the friend, who is the sender of the stored request. This player
            // has asked too, so the same two pieces of news are sent to him separately.
            call.Notify(own, PresenceNews.LabelRequestAccepted, News(existing, own));
            Agree(call, backend, existing);
            GrantedWishes.Tell(call, own, other, label);
            return Reply.Empty();
        }

        // Only a new request gets this far, so accepting the friend's request or repeating one's
        // own does not draw on the allowance.
        backend.Allowances.Demand(call, own, Deed.AskForFriendship);
        var request = FriendLabels.Ask(call.Db, own, other, label, backend.Clock.Now);
        ProfileRelationships.Ring(call, backend, own, other, PresenceNews.RelationshipLabelRequestCreated, News(request, other));
        // A resident's answer is started only once the request is stored, so that the request is
        // there to be found.
        if (Residents.Includes(call.Db, other))
            call.OnceStored(backend.ResidentAnswers.Begin);
        return Reply.Empty();
    }

    /// <summary>
    /// Accepting needs a registered player with a free slot, while rejecting needs neither. An
    /// unknown state is refused and leaves the request open.
    /// </summary>
    private Reply Answer(Call call)
    {
        var request = OpenRequest(call, sender: call.Route("other"));
        switch (call.Json<JObject>()["state"].AsText())
        {
            case "approved":
                call.RequireRegistration(backend.Clock.Now);
                RequireSlot(call, request.Label);
                Agree(call, backend, request);
                break;
            case "rejected":
                Reject(call, request);
                break;
            default:
                throw Refusal.BadRequest("unknownState");
        }

        return Reply.Empty();
    }

    /// <summary>
    /// The player must be the sender here, so a receiver cannot use this route to get rid of a
    /// request and has to reject it instead.
    /// </summary>
    private static Reply Withdraw(Call call)
    {
        var request = OpenRequest(call, sender: call.ProfileId);
        FriendLabels.Remove(call.Db, request);
        call.Notify(request.Receiver, PresenceNews.LabelRequestDeleted, News(request, request.Receiver));
        return Reply.Empty();
    }

    /// <summary>
    /// Either friend can end an agreed label, whoever asked for it first. Open requests do not
    /// match, and give labelNotFound.
    /// </summary>
    private static Reply Remove(Call call)
    {
        var label = Between(call).Find(known => known.IsAgreed && known.Label == call.Query("labelResourceIdentifier")) ?? throw Refusal.NotFound("labelNotFound");
        FriendLabels.Remove(call.Db, label);
        var other = call.Route("other");
        call.Notify(other, PresenceNews.LabelDeleted, new JObject { ["profileId"] = call.ProfileId, ["profileIdOfRelation"] = other, ["labelResourceId"] = label.Label });
        return Reply.Empty();
    }

    private static Reply Requests(Call call)
    {
        // Both list routes end here. The one without {other} gives an empty text, which turns the
        // filter off and lists the requests with all friends. A direction other than "incoming"
        // gives the sent requests.
        var (own, other) = (call.ProfileId, call.Route("other"));
        var requests = call.Query("direction") == "incoming" ? FriendLabels.RequestsTo(call.Db, own) : FriendLabels.RequestsFrom(call.Db, own);
        return Reply.Json(new JArray(requests.Where(request => other == "" || request.OtherThan(own) == other).Select(request => new JObject
        {
            ["id"] = request.Id,
            ["profileId"] = request.OtherThan(own),
            ["labelResourceIdentifier"] = request.Label,
            ["created"] = request.Created.UtcDateTime,
        })));
    }

    /// <summary>The labels between a player and his friends. A resident has room for everybody, so each player sees only himself there.</summary>
    private Reply Labeled(Call call) => Reply.Json(new JArray(FriendLabels.Of(call.Db, call.ProfileId)
        .Where(label => label.IsAgreed && (label.OtherThan(call.ProfileId) == call.Player.ProfileId || !Residents.Includes(call.Db, call.ProfileId)))
        .GroupBy(label => label.OtherThan(call.ProfileId))
        .Select(friend => new JObject
        {
            ["profileId"] = friend.Key,
            ["labels"] = new JArray(friend.Select(label => new JObject
            {
                ["labelResourceIdentifier"] = label.Label,
                ["created"] = label.Created.UtcDateTime,
                ["gameId"] = backend.Settings.GameId,
            })),
        })));

    private static List<FriendLabel> Between(Call call) =>
        FriendLabels.Of(call.Db, call.ProfileId).FindAll(label => label.OtherThan(call.ProfileId) == call.Route("other"));

    /// <summary>
    /// The id alone is not enough: the request must also be between the two players in the route,
    /// still be open, and come from the expected sender. Requests with a closed account are missing
    /// from FriendLabels.Of, so they are not found either.
    /// </summary>
    private static FriendLabel OpenRequest(Call call, string sender) =>
        Between(call).Find(label => label.Id == call.Route("requestId") && !label.IsAgreed && label.Sender == sender) ?? throw Refusal.NotFound("requestNotFound");

    /// <summary>
    /// Checks the player who makes the call, not the friend. For example, four agreed bestFriends
    /// labels and one sent request fill the five slots, but a received request takes none.
    /// </summary>
    private static void RequireSlot(Call call, string label)
    {
        if (!FriendLabels.HasSlot(call.Db, call.ProfileId, label))
            throw new Refusal(409, "noFreeSlot");
    }
}
