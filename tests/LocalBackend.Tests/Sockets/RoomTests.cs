/*
 * Drives the way into a room as a game does: a reservation over HTTP, then a socket to the host
 * that it names. On the socket a player proves who he is with 1007, answered by 2007, and asks to
 * enter with 1000, answered by 2000. Reserve and Enter hold these two halves, and the tests change
 * one condition at a time. xUnit makes a new instance for each test, so each has its own backend,
 * anna and ben.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Sockets;

public sealed class RoomTests : IAsyncLifetime
{
    private LocalBackendServer _backend = null!;
    private PlayerClient _anna = null!;
    private PlayerClient _ben = null!;

    public async Task InitializeAsync()
    {
        _backend = await LocalBackendServer.StartAsync();
        _anna = await PlayerClient.Guest(_backend, "anna");
        _ben = await PlayerClient.Guest(_backend, "bert");
    }

    public async Task DisposeAsync()
    {
        // Asked while the backend still runs, so that a test also fails over an error that no
        // answer to a player has shown.
        Assert.Empty(_backend.Control.UnexpectedFailures);
        _anna.Dispose();
        _ben.Dispose();
        await _backend.DisposeAsync();
    }

    [Fact]
    public async Task Two_players_who_want_the_same_place_meet_there()
    {
        var plaza = await Reserve(_anna, "basic_plaza");
        Assert.Equal((string?)plaza["roomId"], (string?)(await Reserve(_ben, "basic_plaza"))["roomId"]);
        Assert.NotEqual((string?)plaza["roomId"], (string?)(await Reserve(_ben, "beach"))["roomId"]);

        // Enter leaves the 2000 unread, so each test judges the admission itself. Anna comes first
        // and finds no other users.
        await using var annas = await Enter(_anna, plaza);
        var alone = annas.Expect("2000");
        Assert.Equal((true, "anna", 0), ((bool)alone["success"]!, (string?)alone["profileData"]!["name"], alone["otherUsers"]!.Count()));

        // Not an await using, as ben has to leave before anna's sockets are dropped.
        var bens = await Enter(_ben, plaza);
        Assert.Equal(_anna.ProfileId, (string?)bens.Expect("2000")["otherUsers"]![0]!["profileId"]);
        // Anna is told of the newcomer by 20000. Its sessionId is kept, because the later 20090
        // names ben by that number.
        var ben = annas.Expect("20000");
        Assert.Equal(_ben.ProfileId, (string?)ben["profileId"]);

        await bens.Send("1009");
        Assert.Equal((int)ben["sessionId"]!, (int)annas.Expect("20090")["sessionId"]!);
        await bens.DisposeAsync();

        // The test ends only when the drop has reached anna's socket.
        _backend.Control.DropSockets(_anna.ProfileId);
        await annas.Disconnected;
    }

    [Fact]
    public async Task Nobody_enters_without_a_token_and_a_reservation()
    {
        var plaza = await Reserve(_anna, "basic_plaza");

        await using var thief = await GameSocket.Open((string)plaza["hostUrl"]!);
        await thief.Send("1000", new { avatarVersion = "1" });
        // Ben's token is genuine but belongs to another profile, which gives reason 3, while an
        // unknown token gives 2. The socket stays open after a refusal, so both can be tried on
        // it.
        await thief.Send("1007", new { profileId = _anna.ProfileId, accessToken = _ben.AccessToken });
        Assert.Equal(3, (int)thief.Expect("2007")["errorReason"]!);
        await thief.Send("1007", new { profileId = _anna.ProfileId, accessToken = "nonsense" });
        Assert.Equal(2, (int)thief.Expect("2007")["errorReason"]!);

        // Ben passes the check of his token inside Enter and is refused only afterwards, as the
        // reservation is anna's.
        await using var uninvited = await Enter(_ben, plaza);
        var refusal = uninvited.Expect("2000");
        Assert.Equal((false, 1), ((bool)refusal["success"]!, (int)refusal["errorReason"]!));

        // Anna has not used her reservation yet. After two minutes it no longer lets her in,
        // though her token still holds, as Enter asserts.
        _backend.Control.AdvanceClock(TimeSpan.FromMinutes(2));
        await using var late = await Enter(_anna, plaza);
        Assert.False((bool)late.Expect("2000")["success"]!);
    }

    [Theory]
    [InlineData("""{ "joinType": "FindRoomByType", "roomType": "chatroom", "parameters": null }""", 400, "failedToParseParameters")]
    [InlineData("""{ "joinType": "FindRoomByType", "roomType": "casino", "parameters": {} }""", 404, "failedToFindRoom")]
    [InlineData("""{ "joinType": "JoinInstance", "roomType": "chatroom", "roomInstanceId": "gone" }""", 404, "roomNotFound")]
    public async Task A_reservation_that_cannot_be_made_says_why(string request, int status, string reason)
    {
        // Posted directly, because Reserve accepts nothing but status 200.
        var answer = await _anna.Post("matchmaker", $"/v1/games/{_backend.Settings.GameId}/reservations/", JObject.Parse(request));

        Assert.Equal((status, reason), (answer.Status, (string?)answer.Json["reasonPhrase"]));
    }

    [Fact]
    public async Task Only_friends_can_be_invited_and_only_into_a_room()
    {
        // So far ben is only asked, and anna is in no room. Both conditions are unmet and the
        // answer names the room, so that is checked first.
        await FriendTests.Ask(_anna, _ben);
        Assert.Equal((404, "roomNotFound"), await Invite(_anna, _ben));

        // The 2000 is awaited before the invitation, so that anna surely stands in the room and
        // only the friendship is lacking.
        await using var annas = await Enter(_anna, await Reserve(_anna, "basic_plaza"));
        annas.Expect("2000");
        Assert.Equal((422, "friendNotFound"), await Invite(_anna, _ben));

        await FriendTests.AnswerRequest(_ben, _anna, "approved");
        Assert.Equal((204, ""), await Invite(_anna, _ben));
    }

    private async Task<(int Status, string Reason)> Invite(PlayerClient player, PlayerClient friend)
    {
        var answer = await player.Post("matchmaker", $"/v1/games/{_backend.Settings.GameId}/invite/", new JObject { ["profileIds"] = new JArray(friend.ProfileId) });
        // A 204 has no body to read a reason from, so success is told by an empty one.
        return (answer.Status, answer.Status == 204 ? "" : (string)answer.Json["reasonPhrase"]!);
    }

    private async Task<JToken> Reserve(PlayerClient player, string level)
    {
        var answer = await player.Post("matchmaker", $"/v1/games/{_backend.Settings.GameId}/reservations/", new JObject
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
    /// Asserts that the token is accepted, but not that the room lets the player in. The caller
    /// owns the socket and has to dispose of it.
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
