/*
 * Drives the shared RelationshipManager from two sides: presence events pushed in through
 * PresenceNews.Receive, and listings that the fake servers return to UpdateRelationships. The
 * constructor creates ben and connects the manager to presence, so each test can start with Load,
 * Blocks or a raw event. An answer is normally queued before the call that uses it, and Finish or
 * RunFrames then moves the work on. Results are read from the Profile object as well as from the
 * manager's queries, because a change has to reach both. The player's own id is "me" throughout.
 */
using Newtonsoft.Json.Linq;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Social;
using Zephra.Tests.Net;

namespace Vyx2.Tests.Social;

public sealed class RelationshipRuleTests : FlowFixture
{
    /// <summary>
    /// The empty "blocked" list matters: it states that nobody is blocked, so this listing
    /// contradicts a block that arrives after it was made.
    /// </summary>
    private const string BenIsFriend = """{ "relationships": { "nodes": [{ "profileId": "ben", "labels": ["bestFriends"] }] }, "blocked": { "nodes": [] } }""";

    private readonly Profile ben;

    public RelationshipRuleTests()
    {
        ben = Known("ben");
        Relationships.HookUpPresence();
    }

    private static RelationshipManager Relationships => Managers.RelationshipManager;

    /// <summary>
    /// Flattens the labels to text such as "bestFriends:RequestIn sweetHearts:None". A null list
    /// and an empty one both give "", so a test can't tell them apart here.
    /// </summary>
    private string Labels => string.Join(' ', (ben.LabelRelationObjects ?? []).Select(label => $"{label.Label}:{label.SpecialRelationRequestState}"));

    /// <summary>
    /// The two answers differ when ben is the blocker: his profile says BlockedByOther, while
    /// GetRelationshipState gives Undefined.
    /// </summary>
    [Theory]
    [InlineData("me", "ben", RelationshipState.BlockedBySelf, RelationshipState.BlockedBySelf)]
    [InlineData("ben", "me", RelationshipState.BlockedByOther, RelationshipState.Undefined)]
    public void A_block_in_either_direction_ends_all_else(string blocker, string blocked, RelationshipState onProfile, RelationshipState told)
    {
        // Ben starts as a friend with one label and one open label request, so the block has a
        // state, a label and a request to clear.
        Load(BenIsFriend);
        PresenceNews.Receive("relationshipLabelRequestCreatedEvent", """{ "profileId": "ben", "labelResourceIdentifier": "sweetHearts" }""");

        Blocks(blocker, blocked);

        Assert.Equal((onProfile, told, ""), (ben.RelationshipState, Relationships.GetRelationshipState("ben"), Labels));
        Assert.Empty(Relationships.GetFriendsList()!);
        // The two zeros do not empty the result by themselves: the same call returns ben in the
        // test with two label requests.
        Assert.Empty(Relationships.GetKnownProfilesLabel(SpecialRelationRequest.RequestIn, 0, 0)!);
    }

    [Fact]
    public void Nothing_that_the_blocked_player_does_lifts_the_block_and_the_next_player_does_not_inherit_it()
    {
        // The player's own block comes first. Ben's block and unblock that follow concern only his
        // side, so the state has to stay BlockedBySelf and not turn into BlockedByOther or
        // Undefined.
        Blocks("me", "ben");

        Blocks("ben", "me");
        PresenceNews.Receive("profileUnblockedEvent", """{ "profileIdOfUnBlocker": "ben", "profileIdOfUnBlocked": "me" }""");
        // One payload carries the ids under three property names, so it can serve all three kinds
        // of news.
        foreach (var news in (string[])["relationshipRequestCreatedEvent", "relationshipRequestAcceptedEvent", "relationshipDeletedEvent"])
            PresenceNews.Receive(news, """{ "requesterProfileId": "ben", "profileId": "me", "profileIdOfRelation": "ben" }""");
        // The count of 0 shows that the request from the blocked player did not get into the list
        // of those waiting for approval either.
        Assert.Equal((RelationshipState.BlockedBySelf, 0), (ben.RelationshipState, Relationships.GetProfileCount(RelationshipState.WaitingForOwnApproval)));

        Relationships.Reset();
        Assert.False(Relationships.IsBlockedBySelf("ben"));
    }

    [Fact]
    public void A_listing_that_a_block_has_overtaken_is_asked_for_again()
    {
        // Two updates start together, and the Assert.Single below proves that they share one
        // request. The three frames let that request go out before the block arrives, which makes
        // its listing out of date.
        var updates = Task.WhenAll(Relationships.UpdateRelationships(default), Relationships.UpdateRelationships(default));
        RunFrames(3);
        Blocks("me", "ben");

        // Queued for the follow-up request. The next line then answers the request that is already
        // open with the outdated listing, in which ben is a friend and nobody is blocked.
        Servers.Answer(200, """{ "data": { "relationships": { "nodes": [] }, "blocked": { "nodes": [{ "profileId": "ben" }] } } }""");
        Assert.Single(Servers.Sent).Answer(200, $$"""{ "data": {{BenIsFriend}} }""", []);
        // The limit of 20 frames keeps a hanging update from looping forever. The block is checked
        // after each frame, so the outdated listing may not show through even briefly, and a
        // further answer is queued in case another request goes out.
        for (var frame = 0; frame < 20 && !updates.IsCompleted; frame++)
        {
            RunFrames(1);
            Assert.True(Relationships.IsBlockedBySelf("ben"));
            Servers.Answer(200, """{ "data": { "blocked": { "nodes": [{ "profileId": "ben" }] } } }""");
        }

        Assert.True(updates.IsCompletedSuccessfully);
        Assert.Equal(RelationshipState.BlockedBySelf, ben.RelationshipState);
    }

    [Fact]
    public void What_the_service_refuses_changes_nothing()
    {
        // BlockProfile is not awaited, so five frames give the refusal time to come back.
        // UnblockProfile below returns a task instead, whose result is false on a refusal.
        Servers.Answer(403);
        Relationships.BlockProfile("ben");
        RunFrames(5);
        Assert.False(Relationships.IsBlockedBySelf("ben"));

        Blocks("me", "ben");
        Servers.Answer(403);
        Assert.False(Finish(Relationships.UnblockProfile("ben")));
        Assert.True(Relationships.IsBlockedBySelf("ben"));
    }

    [Fact]
    public void Who_is_missing_in_a_list_loses_his_state_and_a_list_that_is_missing_changes_nothing()
    {
        var clara = Known("clara");
        Load(BenIsFriend);
        Blocks("me", "clara");

        // The "relationships" list is present but empty, so ben loses his state and labels. The
        // "blocked" list is absent, which says nothing about clara, and her block stays.
        Load("""{ "relationships": { "nodes": [] } }""");

        Assert.Equal((RelationshipState.Undefined, "", RelationshipState.BlockedBySelf), (ben.RelationshipState, Labels, clara.RelationshipState));
        Assert.Empty(Relationships.GetFriendsList()!);
    }

    [Fact]
    public void Friends_stand_by_name_on_each_page_whenever_they_came_and_whatever_they_were_called_then()
    {
        // Zoe, ben and clara come with the listing, ben is renamed afterwards and anna is accepted
        // last. With two friends to a page the order is anna, clara, Yvo, zoe: by current name and
        // not by id, since "ben" would stand second, and without regard to case, since an ordinal
        // sort would put "Yvo" first.
        string[] ids = ["zoe", "clara", "anna"];
        Array.ForEach(ids, id => Known(id));
        Load("""{ "relationships": { "nodes": [{ "profileId": "zoe" }, { "profileId": "ben" }, { "profileId": "clara" }] } }""");
        ben.SetName("Yvo");
        Servers.Answer(204);
        Assert.True(Finish(Relationships.AcceptFriendRequest("anna")));

        Assert.Equal(["anna clara", "Yvo zoe"], new[] { 0, 1 }.Select(page =>
            string.Join(' ', Finish(Relationships.GetKnownProfilesWithState(RelationshipState.Approved, 2, page, default)).Select(friend => friend.Name))));
    }

    [Fact]
    public void Of_two_requests_for_labels_each_is_answered_by_itself()
    {
        // Ben has two open label requests at once. The third comes from a profile that is neither
        // created with Known nor among the relationships, and it does not appear in the result
        // below.
        Load("""
            { "relationships": { "nodes": [{ "profileId": "ben" }] },
              "labelRequestsIn": { "nodes": [{ "profileId": "ben", "label": "bestFriends" }, { "profileId": "ben", "label": "sweetHearts" }, { "profileId": "stranger", "label": "sweetHearts" }] } }
            """);
        // Counting starts after the listing is loaded, so only the acceptance can add to it.
        var changes = 0;
        ben.PropertyChanged += (_, e) => changes += e.PropertyName == nameof(ben.LabelRelationObjects) ? 1 : 0;

        Servers.Answer(204);
        Finish(Relationships.AcceptSpecialFriendRequest("ben", "sweetHearts", "7", default));

        // The request id "7" ends the address. The accepted label moves to None while the other
        // stays at RequestIn, and one acceptance raises one change notification.
        Assert.EndsWith("/v3/profiles/ben/relationships/me/labels/requests/7", Servers.Urls.Last());
        Assert.Equal(("bestFriends:RequestIn sweetHearts:None", 1), (Labels, changes));
        Assert.Equal("bestFriends", Assert.Single(Relationships.GetKnownProfilesLabel(SpecialRelationRequest.RequestIn, 0, 0)!).LabelRelationObjects![0].Label);
    }

    [Fact]
    public void A_roster_is_whole_and_an_empty_status_says_nothing()
    {
        // Read only for its effect: the roster manager has to exist before the packet arrives.
        _ = Managers.RosterManager;
        Profile[] others = [ben, Known("clara"), Known("dora")];
        Array.ForEach(others, other => other.UpdateOnlineStatus("game"));

        // All three are online beforehand. Ben's empty status leaves him online, clara is named as
        // disconnected, and dora goes offline because the roster does not mention her.
        var roster = JObject.Parse("""{ "messageType": 41, "messageContent": [{ "profileId": "ben", "status": "" }, { "profileId": "clara", "status": "DISCONNECTED" }] }""");
        PresenceConnection.Instance.OnPackageReceived(new SocketPacket("message", new JArray("message", roster).ToString()));

        Assert.Equal([true, false, false], others.Select(other => other.IsOnline));
    }

    [Fact]
    public void Seventy_requests_come_on_two_pages_however_often_they_are_asked_for()
    {
        Register<ExperienceController>();
        Environments.Discover("edgerelationships", "experience");
        // The profiles are created while the nodes are built, so all 70 are known before the
        // listing arrives.
        var nodes = new JArray(Enumerable.Range(0, 70).Select(number => new JObject { ["profileId"] = Known("player" + number).Id }));
        Load($$"""{ "requestsIn": { "nodes": {{nodes}} } }""");
        Servers.Answer(200, "[]").Answer(200, "[]");
        var provider = new FriendBrowserDataProviderWaitingForOwn();

        // The three calls overlap, yet each has to get a page of its own: 50 of the 70, then the
        // remaining 20, then null because nothing is left.
        var pages = Finish(Task.WhenAll(provider.RequestPage(default), provider.RequestPage(default), provider.RequestPage(default)));

        Assert.Equal([50, 20, null], pages.Select(page => page?.Count));
    }

    /// <summary>
    /// The name is set to the id, so expected lists sorted by name can be read as ids.
    /// </summary>
    private static Profile Known(string id)
    {
        var profile = ProfileManager.Instance.GetOrCreateProfile(id)!;
        profile.SetName(id);
        return profile;
    }

    private static void Blocks(string blocker, string blocked) =>
        PresenceNews.Receive("profileBlockedEvent", $$"""{ "profileIdOfBlocker": "{{blocker}}", "profileIdOfBlocked": "{{blocked}}" }""");

    /// <summary>
    /// Wraps the listing in "data" and queues it before the update asks for it. A list left out of
    /// the listing stays absent in the answer, which is not the same as an empty one.
    /// </summary>
    private void Load(string listing)
    {
        Servers.Answer(200, $$"""{ "data": {{listing}} }""");
        Finish(Relationships.UpdateRelationships(default));
    }
}
