/*
 * Drives matchmaking and room sockets as players' clients would, and checks who gets into which
 * room, what the others there are told and who is turned away. A visit takes two steps: Reserve
 * posts to the matchmaker and hands back its answer, then Enter opens the socket named in it, logs
 * in and asks to come in. The verdict, message 2000, stays unread for the test to judge.
 * Invitations and changes of name arrive on a separate presence line, and time passes by moving
 * the backend's clock, so that reservations lapse without waiting.
 */
using LocalBackend.Tests.MiniGames;
using LocalBackend.Tests.Net;
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Rooms;

public sealed class RoomTests : BackendFixture
{
    private PlayerClient anna = null!;
    /// <summary>
    /// Registered under the name "bert", so that is what an answer with his name reads, not "ben".
    /// </summary>
    private PlayerClient ben = null!;

    public override async Task InitializeAsync()
    {
        // The base comes first, because the players are registered with the backend that the
        // fixture provides.
        await base.InitializeAsync();
        anna = await Registered("anna");
        ben = await Registered("bert");
    }

    [Fact]
    public async Task Two_players_who_want_the_same_place_meet_there()
    {
        var plaza = await Reserve(anna, "basic_plaza");
        Assert.Equal((string?)plaza["roomId"], (string?)(await Reserve(ben, "basic_plaza"))["roomId"]);
        // Another level must lead to another room, or the equal ids above would prove nothing.
        Assert.NotEqual((string?)plaza["roomId"], (string?)(await Reserve(ben, "beach"))["roomId"]);

        await using var annas = await Enter(anna, plaza);
        // The verdict also describes the room: the player's own profile, and the others present,
        // of whom there are none yet.
        var alone = annas.Expect("2000");
        Assert.Equal((true, "anna", 0), ((bool)alone["success"]!, (string?)alone["profileData"]!["name"], alone["otherUsers"]!.Count()));

        // Not bound to the end of the test by a using, because the test closes this socket itself
        // further down.
        var bens = await Enter(ben, plaza);
        Assert.Equal(anna.ProfileId, (string?)bens.Expect("2000")["otherUsers"]![0]!["profileId"]);
        var newcomer = annas.Expect("20000");
        Assert.Equal(ben.ProfileId, (string?)newcomer["profileId"]);

        // The socket is still open here, so the news of his leaving is owed to message 1009 and
        // not to a lost connection. It must carry the session id under which he was announced.
        await bens.Send("1009");
        Assert.Equal((int)newcomer["sessionId"]!, (int)annas.Expect("20090")["sessionId"]!);
        await bens.DisposeAsync();

        // Closing comes from the backend's side this time; the wait ends when her client notices
        // it.
        Control.DropSockets(anna.ProfileId);
        await annas.Disconnected;
    }

    [Fact]
    public async Task Nobody_enters_without_a_token_and_a_reservation()
    {
        var plaza = await Reserve(anna, "basic_plaza");

        await using var thief = await GameSocket.Open((string)plaza["hostUrl"]!);
        await thief.Send("1000", new { avatarVersion = "1" });
        // Ben's token is genuine but belongs to another profile, which gives reason 3, while an
        // unreadable one gives reason 2. Both attempts use the same socket, so a refused login
        // does not close it.
        await thief.Send("1007", new { profileId = anna.ProfileId, accessToken = ben.AccessToken });
        Assert.Equal(3, (int)thief.Expect("2007")["errorReason"]!);
        await thief.Send("1007", new { profileId = anna.ProfileId, accessToken = "nonsense" });
        Assert.Equal(2, (int)thief.Expect("2007")["errorReason"]!);

        // Ben logs in properly, as Enter asserts, and even uses the address from Anna's
        // reservation. He is still refused, because the reservation was made for her profile.
        await using var uninvited = await Enter(ben, plaza);
        var refusal = uninvited.Expect("2000");
        Assert.Equal((false, 1), ((bool)refusal["success"]!, (int)refusal["errorReason"]!));

        // Anna has not used her reservation so far. After two minutes it no longer admits her,
        // though her login still succeeds.
        Control.AdvanceClock(TimeSpan.FromMinutes(2));
        await using var late = await Enter(anna, plaza);
        Assert.False((bool)late.Expect("2000")["success"]!);
    }

    [Fact]
    public async Task Whoever_has_asked_twice_gets_in_although_his_first_way_was_already_under_way()
    {
        var first = await Reserve(anna, "basic_plaza");
        var second = await Reserve(anna, "basic_plaza");
        // The block closes this socket before the next one opens, so she has come and gone on one
        // reservation while the other is still unused.
        await using (var givenUp = await Enter(anna, first))
            Assert.True((bool)givenUp.Expect("2000")["success"]!);

        await using var wanted = await Enter(anna, second);
        Assert.True((bool)wanted.Expect("2000")["success"]!);
        // Two reservations have admitted her twice and are spent. A third entry must fail, or
        // asking twice would open the room for good.
        await using var uninvited = await Enter(anna, second);
        Assert.False((bool)uninvited.Expect("2000")["success"]!);
    }

    /// <summary>
    /// The cases differ in what is wrong: parameters that are null give 400, while an unknown type
    /// of room and an unknown instance give 404 with different reasons. The request is posted
    /// directly, since Reserve insists on status 200.
    /// </summary>
    [Theory]
    [InlineData("""{ "joinType": "FindRoomByType", "roomType": "chatroom", "parameters": null }""", 400, "failedToParseParameters")]
    [InlineData("""{ "joinType": "FindRoomByType", "roomType": "casino", "parameters": {} }""", 404, "failedToFindRoom")]
    [InlineData("""{ "joinType": "JoinInstance", "roomType": "chatroom", "roomInstanceId": "gone" }""", 404, "roomNotFound")]
    public async Task A_reservation_that_cannot_be_made_says_why(string request, int status, string reason)
    {
        var answer = await anna.Post("matchmaker", $"/v1/games/{Backend.Settings.GameId}/reservations/", JObject.Parse(request));

        Assert.Equal((status, reason), (answer.Status, (string?)answer.Json["reasonPhrase"]));
    }

    [Fact]
    public async Task Whoever_has_somebody_before_his_eyes_hears_of_the_new_name_and_who_comes_later_reads_it()
    {
        var guest = await Guest("SunnyOtter");
        var plaza = await Reserve(guest, "basic_plaza");
        await using var guests = await Enter(guest, plaza);
        guests.Expect("2000");
        await using var annas = await Enter(anna, await Reserve(anna, "basic_plaza"));
        annas.Expect("2000");
        // This request is Ben's one tie to the guest, as he is not in the room. Anna has no
        // request but stands beside the guest, so the two lines test two separate grounds for
        // being told.
        await FriendRequests.Ask(ben, guest);
        await using var near = await PresenceLine.Open(Backend, anna, "a");
        await using var far = await PresenceLine.Open(Backend, ben, "b");
        // Both lines must be up before the name changes, or the news could go out before anybody
        // listens.
        near.Expect("11");
        far.Expect("11");

        // One call gives the guest a new name and ends his time as a guest; the values travel in
        // the variables.
        await guest.Query("edgelogins", "mutation UpdateLogin($loginId: String!) {}", new JObject
        {
            ["loginId"] = guest.LoginId, ["profileId"] = guest.ProfileId, ["name"] = "Benny", ["currentPassword"] = "secret", ["newPassword"] = "secret", ["isGuest"] = false,
        });

        foreach (var socket in (GameSocket[])[near, far])
        {
            var news = socket.Expect("100");
            Assert.Equal(("profileUpdatedEvent", guest.ProfileId), ((string?)news["eventName"], (string?)news["profileId"]));
        }

        await using var bens = await Enter(ben, await Reserve(ben, "basic_plaza"));
        // Anna is in the room too, so the new name is looked for among the others and not at a
        // fixed index.
        Assert.Contains("Benny", bens.Expect("2000")["otherUsers"]!.Select(other => (string?)other["profileData"]!["name"]));
    }

    [Fact]
    public async Task Whoever_comes_back_finds_those_whom_he_has_just_left()
    {
        var keeper = await Guest("keeper");
        var first = await Reserve(keeper, "basic_plaza");
        await using var keepers = await Enter(keeper, first);
        // The keeper and 23 more, guestb to guestx, take 24 places and fill the room. The 23
        // merely hold reservations, which shows that a reserved place counts as taken.
        for (var others = 1; others < 24; others++)
        {
            var other = await Guest("guest" + (char)('a' + others));
            await Reserve(other, "basic_plaza");
        }

        var second = await Reserve(anna, "basic_plaza");
        Assert.NotEqual((string?)first["roomId"], (string?)second["roomId"]);
        // Ben is sent to the second room as well; the news of Anna's coming and going, which he
        // receives below, proves it.
        await using var bens = await Enter(ben, await Reserve(ben, "basic_plaza"));
        bens.Expect("2000");
        await using (var annas = await Enter(anna, second))
            annas.Expect("2000");
        bens.Expect("20000");
        bens.Expect("20090");
        // The 23 unused reservations lapse, so the first room has space again. Anna must
        // nevertheless be sent back to the second, where Ben still is.
        Control.AdvanceClock(TimeSpan.FromMinutes(2));

        Assert.Equal((string?)second["roomId"], (string?)(await Reserve(anna, "basic_plaza"))["roomId"]);
    }

    [Fact]
    public async Task Only_friends_can_be_invited_and_only_into_a_room()
    {
        await FriendRequests.Ask(anna, ben);
        // Being in no room is reported before the missing friendship: at this point both are true,
        // and the answer is roomNotFound.
        Assert.Equal((404, "roomNotFound"), await Invite(anna, ben));

        await using var annas = await Enter(anna, await Reserve(anna, "basic_plaza"));
        annas.Expect("2000");
        // A request that is still open does not count as friendship.
        Assert.Equal((422, "friendNotFound"), await Invite(anna, ben));

        await FriendRequests.Answer(ben, anna, "approved");
        Assert.Equal((204, ""), await Invite(anna, ben));
    }

    [Fact]
    public async Task Whom_somebody_blocks_in_her_home_is_out_at_once()
    {
        var home = new JObject { ["LoadMode"] = "UGC", ["UgcId"] = Control.AddCreation(anna.ProfileId, "MyHome", "Home", [1]) };
        await using var annas = await Enter(anna, (await Ask(anna)).Json);
        await using var bens = await Enter(ben, (await Ask(ben)).Json);
        bens.Expect("2000");

        Control.Block(anna.ProfileId, ben.ProfileId);

        // Waiting for Ben's end first gives the check on Anna its meaning; made at once, it could
        // pass merely because nothing had happened yet.
        await bens.Disconnected;
        Assert.Equal(404, (await Ask(ben)).Status);
        Assert.False(annas.Disconnected.IsCompleted);

        var clara = await Guest("clara");
        Control.Befriend(clara.ProfileId, ben.ProfileId);
        await using var claras = await Enter(clara, (await Ask(clara)).Json);
        claras.Expect("2000");
        // Clara is Ben's friend and stands in the room, so neither of the usual refusals applies.
        // What counts is the block by Anna, whose home it is.
        Assert.Equal((422, "shutOut"), await Invite(clara, ben));

        Task<Answer> Ask(PlayerClient player) => player.Post("matchmaker", $"/v1/games/{Backend.Settings.GameId}/reservations/", new JObject
        {
            ["joinType"] = "FindRoomByType",
            ["roomType"] = "chatroom",
            ["parameters"] = home,
        });
    }

    [Fact]
    public async Task A_full_party_moves_on_together_although_each_has_changed_his_mind()
    {
        const int Guests = 24;
        var visitors = await Task.WhenAll(Enumerable.Range(0, Guests).Select(number => Visitor.Enter(Backend, "guest" + (char)('a' + number), asGuest: true)));
        // These reservations are left unused. Everybody then goes to the forest instead, and the
        // places held at the beach must not split the party.
        await Task.WhenAll(visitors.Select(visitor => Visitor.Reserve(Backend, visitor.Client, "basic_beach")));

        var party = await Task.WhenAll(visitors.Select(visitor => Visitor.Enter(Backend, visitor.Client, "basic_forest")));

        // The list leaves out the one who asks, so 23 avatars mean that all 24 are in one room,
        // which is then full.
        Assert.Equal(Guests - 1, (await party[0].Ask("avt:getall"))["avatars"]!.Count());
        foreach (var visitor in visitors.Concat(party))
            await visitor.DisposeAsync();
    }

    [Fact]
    public async Task Who_deletes_himself_leaves_and_never_comes_back()
    {
        var guest = await Guest("gina");
        await using var annas = await Enter(anna, await Reserve(anna, "basic_plaza"));
        annas.Expect("2000");
        await using var guests = await Enter(guest, await Reserve(guest, "basic_plaza"));
        guests.Expect("2000");
        annas.Expect("20000");
        // A second socket that is logged in and has a reservation but has not asked to come in. It
        // tests whether a login made before the deletion still opens the room after it.
        await using var another = await GameSocket.Open((string)(await Reserve(guest, "basic_plaza"))["hostUrl"]!);
        await another.Send("1007", new { profileId = guest.ProfileId, accessToken = guest.AccessToken });
        another.Expect("2007");

        await guest.Query("edgelogins", "mutation DeleteLoginProfile($loginId: String!) {}", JObject.FromObject(new { loginId = guest.LoginId, profileId = guest.ProfileId, isForGood = true }));

        annas.Expect("20090");
        await another.Send("1000");
        Assert.False((bool)another.Expect("2000")["success"]!);
    }

    [Fact]
    public async Task Who_has_just_been_invited_several_times_is_left_in_peace()
    {
        Control.Befriend(anna.ProfileId, ben.ProfileId);
        await using var annas = await Enter(anna, await Reserve(anna, "basic_plaza"));
        annas.Expect("2000");
        await using var bens = await PresenceLine.Open(Backend, ben, "run");
        bens.Expect("11");
        await PresenceLine.Ping(bens);

        List<(int, string)> answers = [];
        while (answers.Count < 50)
            answers.Add(await Invite(anna, ben));
        // The grant sends news of another kind behind the invitations. It ends the loop below,
        // which would otherwise wait for an invitation that does not come.
        Control.Grant(ben.ProfileId, "soft", 1);

        var heard = 0;
        while ((string?)bens.Expect("100")["eventName"] == "invitedToRoomEvent")
            heard++;
        Assert.InRange(heard, 2, 5);
        // Each invitation is either delivered or refused: if 3 were heard, 3 answers must be 204
        // and the other 47 must be 429.
        Assert.Equal((heard, 50 - heard), (answers.Count(answer => answer == (204, "")), answers.Count(answer => answer == (429, "tooOften"))));
    }

    [Fact]
    public async Task An_invitation_follows_the_player_until_the_friendship_ends_or_ten_minutes_are_over()
    {
        Control.Befriend(anna.ProfileId, ben.ProfileId);
        // Membership lets Anna reserve the club below. Ben has none, so the news of her move there
        // names no level to him.
        Control.GrantVip(anna.ProfileId, TimeSpan.FromDays(1));
        await using var annas = await Enter(anna, await Reserve(anna, "basic_plaza"));
        annas.Expect("2000");
        await using var bens = await PresenceLine.Open(Backend, ben, "run");
        bens.Expect("11");
        await PresenceLine.Ping(bens);
        await Invite(anna, ben);
        Assert.Equal("basic_plaza", Place(isRepeated: false));

        // Her reservation alone sends Ben the news; she need not enter, nor invite him again.
        await Reserve(anna, "basic_beach");
        Assert.Equal("basic_beach", Place());
        await Reserve(anna, "basic_vip_club");
        Assert.Null(Place());
        await Contestant.Reserve(Backend, anna, "quiz");
        Assert.Equal("", Place());

        // A dead line may have swallowed all of them. Once a ping has proved that he knows of the invitation, he is only told where she is.
        await using var second = await PresenceLine.Open(Backend, ben, "run");
        second.Expect("11");
        // The last ping on the first line came before the invitation, so nothing proves that he
        // has seen it, and it is sent as new.
        Assert.Equal("", PlaceIn(second.Expect("100"), isRepeated: false));
        await PresenceLine.Ping(second);
        await using var again = await PresenceLine.Open(Backend, ben, "run");
        again.Expect("11");
        Assert.Equal("", PlaceIn(again.Expect("100")));

        Control.AdvanceClock(TimeSpan.FromMinutes(11));
        await using var back = await Enter(anna, await Reserve(anna, "basic_plaza"));
        back.Expect("2000");
        await Invite(anna, ben);
        // Had the old invitation still followed her, her reservation just above would have sent a
        // repeated one first, and this check would fail.
        Assert.Equal("basic_plaza", PlaceIn(again.Expect("100"), isRepeated: false));
        await PresenceLine.Ping(again);

        // A game that was started anew knows nothing of it. Once he has come to her, he is not invited there again.
        await using var restarted = await Restart("second run");
        Assert.Equal("basic_plaza", PlaceIn(restarted.Expect("100"), isRepeated: false));
        await Reserve(ben, "basic_plaza");
        await using var last = await Restart("third run");
        Assert.Equal("basic_plaza", PlaceIn(last.Expect("100")));

        await anna.Send(HttpMethod.Delete, "profilerelationships", $"/v2/profiles/{anna.ProfileId}/relationships/{ben.ProfileId}");
        await Reserve(anna, "basic_beach");
        Control.Grant(ben.ProfileId, "soft", 1);
        // The friendship's end is followed directly by the balance, so her move to the beach in
        // between told him nothing.
        Assert.Equal("relationshipDeletedEvent", (string?)last.Expect("100")["eventName"]);
        Assert.Equal("balanceChangedEvent", (string?)last.Expect("100")["eventName"]);

        // Opens a line under another run name, as a newly started game would, and reads both
        // messages 11 so that the caller goes on with what comes after them.
        async Task<GameSocket> Restart(string run)
        {
            var line = await PresenceLine.Open(Backend, ben, run);
            line.Expect("11");
            await line.Send("44", PresenceLine.Message("44", null));
            line.Expect("11");
            return line;
        }

        string? Place(bool isRepeated = true) => PlaceIn(bens.Expect("100"), isRepeated);

        // Checks sender and kind before returning the level. A missing isRepeated counts as false,
        // and a missing level comes back as null.
        string? PlaceIn(JToken news, bool isRepeated = true)
        {
            Assert.Equal(("invitedToRoomEvent", anna.ProfileId, isRepeated), ((string?)news["eventName"], (string?)news["InviterProfileId"], (bool?)news["isRepeated"] == true));
            return (string?)news["RoomParameters"]?["Level"];
        }
    }

    private async Task<(int Status, string Reason)> Invite(PlayerClient player, PlayerClient friend)
    {
        var answer = await player.Post("matchmaker", $"/v1/games/{Backend.Settings.GameId}/invite/", new JObject { ["profileIds"] = new JArray(friend.ProfileId) });
        // The reason is read from refusals alone; for 204 an empty text stands in, so that tests
        // can compare status and reason as one pair.
        return (answer.Status, answer.Status == 204 ? "" : (string)answer.Json["reasonPhrase"]!);
    }

    private async Task<JToken> Reserve(PlayerClient player, string level)
    {
        var answer = await player.Post("matchmaker", $"/v1/games/{Backend.Settings.GameId}/reservations/", new JObject
        {
            ["joinType"] = "FindRoomByType",
            ["roomType"] = "chatroom",
            ["roomInstanceId"] = null,
            ["parameters"] = new JObject { ["LoadMode"] = "Asset", ["Level"] = level, ["Version"] = "1", ["Culture"] = "en-GB" },
        });
        Assert.Equal(200, answer.Status);
        return answer.Json;
    }

    /// <summary>
    /// Asserts the login but not the admission, since several tests expect to be refused. Nothing
    /// but the address is taken from the reservation, and the caller must dispose of the socket.
    /// </summary>
    private static async Task<GameSocket> Enter(PlayerClient player, JToken reservation)
    {
        var socket = await GameSocket.Open((string)reservation["hostUrl"]!);
        await socket.Send("1007", new { profileId = player.ProfileId, accessToken = player.AccessToken, culture = "en-GB", version = 3 });
        Assert.True((bool)socket.Expect("2007")["isAuthenticated"]!);
        await socket.Send("1000", new { avatarVersion = "1" });
        return socket;
    }
}
