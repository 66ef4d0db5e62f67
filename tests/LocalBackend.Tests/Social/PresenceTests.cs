/*
 * Checks the presence line, the socket on which a player hears news and the coming and going of
 * friends. A test opens lines with Connect, whose login is answered by an 11, then causes
 * something through Control or a web call and reads what arrives: 100 for news, 40 for one
 * friend's status, 41 for a list. That something is not sent is shown by causing a later message
 * and finding it next in order. A ping (500, answered by 501) makes sure that earlier messages
 * have been taken in.
 */
using LocalBackend.Tests.Creations;
using LocalBackend.Tests.Net;
using LocalBackend.Tests.Rooms;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Social;

public sealed class PresenceTests : BackendFixture
{
    /// <summary>
    /// A second run is refused with errorCode 1, but its line stays open. Only its 44 takes the
    /// place over, after which the first line is told not to reconnect and news goes to the second.
    /// </summary>
    [Fact]
    public async Task A_player_hears_of_new_coins_until_another_device_takes_over()
    {
        var anna = await Guest("anna");
        await using var first = await Connect(anna, "first run");
        Assert.True((bool)first.Expect("11")["success"]!);

        Control.Grant(anna.ProfileId, "soft", 25);
        var news = first.Expect("100");
        Assert.Equal("balanceChangedEvent", (string?)news["eventName"]);
        Assert.Equal(25, (int)news["balanceChanges"]![0]!["Delta"]!);

        await using var second = await Connect(anna, "second run");
        var refusal = second.Expect("11");
        Assert.Equal((false, 1), ((bool)refusal["success"]!, (int)refusal["errorCode"]!));

        await second.Send("44", "{\"messageType\":\"44\"}");
        Assert.True((bool)second.Expect("11")["success"]!);
        var farewell = first.Expect("12");
        Assert.Equal((1, false), ((int)farewell["reason"]!, (bool)farewell["reconnect"]!));

        Control.Grant(anna.ProfileId, "soft", 1);
        second.Expect("100");
        // The first line has lost its place but is not cut off: its ping is still answered.
        await first.Send("500", PresenceLine.Message("500", new { pingId = 1, lastPingDelay = 7 }));
        first.Expect("501");
    }

    /// <summary>
    /// The same run may log in again after its socket was dropped, without the errorCode 1 that a
    /// different run gets. An expired token gives errorCode 2. Another player's token gives 0, as
    /// success does, so the success flag has to be read too.
    /// </summary>
    [Fact]
    public async Task A_wrong_token_is_refused_and_a_lost_socket_may_come_back()
    {
        var anna = await Guest("anna");
        var ben = await Guest("bert");

        await using var thief = await Connect(anna, "run", token: ben.AccessToken);
        Assert.Equal((false, 0), Result(thief));

        await using var socket = await Connect(anna, "run");
        Assert.Equal((true, 0), Result(socket));
        Control.DropSockets(anna.ProfileId);
        await socket.Disconnected;

        await using var again = await Connect(anna, "run");
        Assert.Equal((true, 0), Result(again));

        Control.ExpireTokens(anna.ProfileId);
        await using var late = await Connect(anna, "run");
        Assert.Equal((false, 2), Result(late));
    }

    /// <summary>
    /// Anna asks after her friends with 107 and gets only those who are online, so an absent friend
    /// and an unknown id both leave the list empty. Ben's arrival then comes as a 40, and his
    /// leaving as a new list.
    /// </summary>
    [Fact]
    public async Task Friends_see_each_other_come_and_go()
    {
        var anna = await Guest("anna");
        var ben = await Guest("bert");
        Control.Befriend(anna.ProfileId, ben.ProfileId);
        await using var annas = await Connect(anna, "a");
        annas.Expect("11");

        await annas.Send("107", PresenceLine.Message("107", new[] { ben.ProfileId, "nobody" }));
        Assert.Empty(annas.Expect("41"));

        // Not bound to the end of the test, because closing this line is itself the next step.
        var bens = await Connect(ben, "b");
        var status = annas.Expect("40");
        Assert.Equal((ben.ProfileId, Backend.Settings.GameId), ((string?)status["profileId"], (string?)status["status"]));

        await bens.DisposeAsync();
        Assert.Empty(annas.Expect("41"));

        // After 113 Anna no longer follows Ben. The first ping makes sure that this is settled
        // before he returns, and the second comes after his login, so a status about him would
        // have to arrive before its 501.
        await annas.Send("113", PresenceLine.Message("113", ben.ProfileId));
        await annas.Send("500", PresenceLine.Message("500", null));
        annas.Expect("501");
        await using var back = await Connect(ben, "b");
        back.Expect("11");
        await annas.Send("500", PresenceLine.Message("500", null));
        annas.Expect("501");
    }

    /// <summary>
    /// Ben follows Anna successfully before the block, which makes the later silence meaningful.
    /// Afterwards 106 brings him no status, 107 an empty list, and Anna's new login nothing ahead
    /// of the ping's answer.
    /// </summary>
    [Fact]
    public async Task Both_hear_of_a_block_and_neither_can_follow_the_other_any_more()
    {
        var anna = await Guest("anna");
        var ben = await Guest("bert");
        Control.Befriend(anna.ProfileId, ben.ProfileId);
        var annas = await Connect(anna, "a");
        await using var bens = await Connect(ben, "b");
        annas.Expect("11");
        bens.Expect("11");
        await bens.Send("106", PresenceLine.Message("106", anna.ProfileId));
        bens.Expect("40");

        await anna.Post("profilerelationships", $"/v3/profiles/{anna.ProfileId}/relationships/blocked/", new JObject { ["profileId"] = ben.ProfileId });
        Assert.Equal(("profileBlockedEvent", "profileBlockedEvent"), (News(annas).Item1, News(bens).Item1));

        await bens.Send("106", PresenceLine.Message("106", anna.ProfileId));
        await bens.Send("107", PresenceLine.Message("107", new[] { anna.ProfileId }));
        Assert.Empty(bens.Expect("41"));
        await using var again = await Connect(anna, "a");
        again.Expect("11");
        await bens.Send("500", PresenceLine.Message("500", null));
        bens.Expect("501");
        await annas.DisposeAsync();
    }

    /// <summary>
    /// The yes is kept until Anna confirms it: she hears it on her first line, again on the next
    /// one, and once more on the line where she sends it back with 120. After that it is gone. Both
    /// cases differ only in whether she is connected when Ben agrees.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_has_asked_hears_of_a_yes_until_she_has_read_it_also_when_she_was_away(bool isOnline)
    {
        var anna = await Registered("anna");
        var ben = await Registered("bert");
        await FriendRequests.Ask(anna, ben);
        var early = isOnline ? await Connect(anna, "a") : null;
        early?.Expect("11");

        await FriendRequests.Answer(ben, anna, "approved");
        var hearing = early ?? await Connect(anna, "a");
        // When she is online, another piece of news comes before the yes and must be taken off
        // first; when she was away, the yes follows directly on the login's 11.
        hearing.Expect(isOnline ? "100" : "11");
        HearsTheYes(hearing);

        foreach (var reads in (bool[])[false, true])
        {
            await using var again = await Connect(anna, "a");
            again.Expect("11");
            var news = HearsTheYes(again);
            if (reads)
                await again.Send("120", PresenceLine.Message("120", news));
            // Without waiting for the 501 the line could close before the 120 has been handled,
            // and the yes would come again.
            await again.Send("500", PresenceLine.Message("500", null));
            again.Expect("501");
        }

        // The balance change is the first news on this line, which proves that the read yes was
        // not repeated.
        await using var later = await Connect(anna, "a");
        later.Expect("11");
        Control.Grant(anna.ProfileId, "soft", 1);
        Assert.Equal("balanceChangedEvent", News(later).Item1);
        await hearing.DisposeAsync();

        JToken HearsTheYes(GameSocket line)
        {
            var news = line.Expect("100");
            Assert.Equal(("wishGrantedEvent", ben.ProfileId), ((string?)news["eventName"], (string?)news["friendId"]));
            return news;
        }
    }

    /// <summary>
    /// The approval brings Anna two pieces of news in a fixed order, taken by two calls from left
    /// to right. An avatar counts as new when it is first chosen and when its content changes.
    /// </summary>
    [Fact]
    public async Task Friends_hear_of_requests_and_of_a_new_avatar()
    {
        var anna = await Registered("anna");
        var ben = await Registered("bert");
        await using var annas = await Connect(anna, "a");
        annas.Expect("11");

        await FriendRequests.Ask(ben, anna);
        Assert.Equal("relationshipRequestCreatedEvent", News(annas).Item1);

        await FriendRequests.Answer(anna, ben, "approved");
        Assert.Equal(("relationshipCreatedEvent", "questProgressedEvent"), (News(annas).Item1, News(annas).Item1));
        var avatar = (await ben.Upload(HttpMethod.Post, $"/v2{ben.Game}/avatars", Records.Avatar())).Json["id"]!;
        await ben.Post("profileattributes", $"/v1{ben.Game}/attributes", new JObject { ["avatarId"] = avatar });
        Assert.Equal(("avatarUpdatedEvent", ben.ProfileId), News(annas));

        // Changing only additionalData must bring no news. If it did, one avatarUpdatedEvent too
        // many would be left over and stand where the balance change is expected below.
        await ben.Put("profileattributes", $"/v1{ben.Game}/attributes", new JObject { ["additionalData"] = new JObject() });
        await ben.Upload(HttpMethod.Put, $"/v2{ben.Game}/avatars/{avatar}", Records.Avatar(isBoy: true));
        Assert.Equal(("avatarUpdatedEvent", ben.ProfileId), News(annas));

        // Another picture of the same outfit is no news.
        await ben.Upload(HttpMethod.Put, $"/v2{ben.Game}/avatars/{avatar}", Records.Avatar(isBoy: true));
        Control.Grant(anna.ProfileId, "soft", 1);
        Assert.Equal("balanceChangedEvent", News(annas).Item1);
    }

    /// <summary>
    /// Ben reserves first, so the room starts with his parameters, among them a Title. The
    /// invitation that comes back to him holds LoadMode, Level and Version in that order and no
    /// Title. A Version of 1000 characters is refused outright.
    /// </summary>
    [Fact]
    public async Task An_invitation_says_only_where_the_room_is_whatever_its_first_visitor_wrote()
    {
        var ben = await Guest("bert");
        var parameters = new JObject { ["LoadMode"] = "Asset", ["Level"] = "basic_plaza", ["Version"] = "1", ["Title"] = "Call me" };
        Assert.Equal((200, 400), (await Reserve(), await Reserve(version: new string('1', 1000))));
        await using var anna = await Visitor.Enter(Backend, "anna");
        Control.Befriend(anna.Client.ProfileId, ben.ProfileId);
        await using var bens = await Connect(ben, "b");
        bens.Expect("11");

        await anna.Client.Post("matchmaker", $"/v1/games/{Backend.Settings.GameId}/invite/", new JObject { ["profileIds"] = new JArray(ben.ProfileId) });

        Assert.Equal("""{"LoadMode":"Asset","Level":"basic_plaza","Version":"1"}""", bens.Expect("100")["RoomParameters"]!.ToString(Newtonsoft.Json.Formatting.None));

        // The parameters are copied, so that a changed Version does not reach the shared object.
        async Task<int> Reserve(string version = "1") => (await ben.Post("matchmaker", $"/v1/games/{Backend.Settings.GameId}/reservations/", new JObject
        {
            ["joinType"] = "FindRoomByType",
            ["roomType"] = "chatroom",
            ["parameters"] = new JObject(parameters) { ["Version"] = version },
        })).Status;
    }

    /// <summary>
    /// Needs a backend of its own with IsForGroup set, so clock and grants go through group.Control
    /// and not through the fixture's Control.
    /// </summary>
    [Fact]
    public async Task Who_was_sent_away_for_doing_nothing_is_away_for_her_friends_until_she_is_back_and_still_gets_news()
    {
        await using var group = await LocalBackendServer.StartAsync(new() { Settings = new() { IsForGroup = true } });
        await using var anna = await Visitor.Enter(group, "anna");
        using var ben = await PlayerClient.Guest(group, "bert");
        group.Control.Befriend(anna.Client.ProfileId, ben.ProfileId);
        await using var annas = await PresenceLine.Open(group, anna.Client, "a");
        await using var bens = await PresenceLine.Open(group, ben, "b");
        annas.Expect("11");
        bens.Expect("11");
        await bens.Send("107", PresenceLine.Message("107", new[] { anna.Client.ProfileId }));
        Assert.Single(bens.Expect("41"));

        // The time moves in two steps, ten minutes to the warning and one more to the removal.
        // Waiting for the warning in between makes sure that the room has noticed the first step.
        group.Control.AdvanceClock(TimeSpan.FromMinutes(10));
        await anna.HeardUntil("server:inactivewarn");
        group.Control.AdvanceClock(TimeSpan.FromMinutes(1));
        Assert.Empty(bens.Expect("41"));
        // Only her place in the room is lost. The presence line stays open and still brings news,
        // although friends now see her as away.
        group.Control.Grant(anna.Client.ProfileId, "soft", 1);
        annas.Expect("100");

        await using var back = await Visitor.Enter(group, anna.Client, "basic_plaza");
        Assert.Single(bens.Expect("41"));
    }

    /// <summary>
    /// Of two new creations only the one for friends is announced. The private one is announced
    /// once when it becomes public; the loop makes the same change twice, and the second time
    /// brings nothing.
    /// </summary>
    [Fact]
    public async Task Friends_hear_of_a_new_creation_unless_it_is_private()
    {
        var anna = await Registered("anna");
        var ben = await Registered("bert");
        await FriendRequests.Ask(ben, anna);
        await FriendRequests.Answer(anna, ben, "approved");
        await using var annas = await Connect(anna, "a");
        annas.Expect("11");

        var look = await Publish("Private");
        await Publish("Friends");
        Control.Grant(anna.ProfileId, "soft", 1);

        Assert.Equal(("pgcCreatedEvent", ben.ProfileId), News(annas));
        Assert.Equal("balanceChangedEvent", News(annas).Item1);

        for (var changes = 0; changes < 2; changes++)
            await ben.Upload(HttpMethod.Put, $"/v2{ben.Game}/content/{look.Json["id"]}", Records.Bson(new JObject { ["PrivacyStatus"] = "Public" }));
        Control.Grant(anna.ProfileId, "soft", 1);

        Assert.Equal(("pgcCreatedEvent", ben.ProfileId), News(annas));
        Assert.Equal("balanceChangedEvent", News(annas).Item1);

        Task<Answer> Publish(string privacy) => ben.Upload(HttpMethod.Post, $"/v2{ben.Game}/content", Records.Look(privacy));
    }

    /// <summary>
    /// 1100 fame leads to level 3, which runs from 1000 to 2200. The total of 555 is the 500 at the
    /// start, the 5 coins, and 20 and 30 for the levels passed, all in one balance change that
    /// comes first.
    /// </summary>
    [Fact]
    public async Task Fame_pays_every_level_that_it_passes_and_the_level_is_told_before_the_points()
    {
        var anna = await Guest("anna");
        await using var socket = await Connect(anna, "a");
        socket.Expect("11");

        Control.Reward(anna.ProfileId, fame: 1100, coins: 5);

        Assert.Equal(500 + 5 + 20 + 30, (int)socket.Expect("100")["balanceChanges"]![0]!["Total"]!);
        var level = socket.Expect("100");
        Assert.Equal(("profileLeveledUpEvent", 3, 1000, 2200), ((string?)level["eventName"], (int)level["currentLevel"]!, (int)level["currentLevelXpMin"]!, (int)level["currentLevelXpMax"]!));
        Assert.Equal(("profileEarnedXpEvent", "activeRewardEarnedEvent"), (News(socket).Item1, News(socket).Item1));
    }

    /// <summary>
    /// Takes one piece of news off the line with each call, so the order of calls is the order of
    /// arrival. The second value is null for events without a profileId.
    /// </summary>
    private static (string?, string?) News(GameSocket socket)
    {
        var news = socket.Expect("100");
        return ((string?)news["eventName"], (string?)news["profileId"]);
    }

    /// <summary>
    /// Ten lines of one player stay open and the eleventh is closed, while Ben can still connect.
    /// Closing one of the ten frees its place for a later run.
    /// </summary>
    [Fact]
    public async Task Who_opens_connections_without_end_keeps_ten_and_takes_none_from_others_at_the_same_address()
    {
        var anna = await Guest("anna");
        var ben = await Guest("bert");
        var sockets = new List<GameSocket>();
        for (var i = 0; i < 10; i++)
            sockets.Add(await PingedBy(anna, $"run {i}"));

        await using var tooMany = await Connect(anna, "one more run");
        await tooMany.Send("500", PresenceLine.Message("500", null));
        await tooMany.Disconnected;
        await using var bens = await PingedBy(ben, "a run");

        await sockets[0].DisposeAsync();
        sockets[0] = await PingedBy(anna, "a later run");
        foreach (var socket in sockets)
            await socket.DisposeAsync();

        // Success is not looked at, because a further run of the same player may be refused in its
        // 11 and still keep its line, which is what is counted here. The answered ping shows that
        // it is open.
        async Task<GameSocket> PingedBy(PlayerClient player, string run)
        {
            var socket = await Connect(player, run);
            socket.Expect("11");
            await socket.Send("500", PresenceLine.Message("500", null));
            socket.Expect("501");
            return socket;
        }
    }

    /// <summary>
    /// Reads the login's answer and takes it off the line, so it can be called once for each login.
    /// </summary>
    private static (bool, int) Result(GameSocket socket)
    {
        var answer = socket.Expect("11");
        return ((bool)answer["success"]!, (int)answer["errorCode"]!);
    }

    private Task<GameSocket> Connect(PlayerClient player, string run, string? token = null) => PresenceLine.Open(Backend, player, run, token);
}
