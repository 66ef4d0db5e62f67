/*
 * Plays friend requests, blocks and achievements through a backend of its own for every test, as
 * xUnit makes a new instance of the class each time and awaits InitializeAsync before the test and
 * DisposeAsync after it. The tests act through Ask and AnswerRequest, which give back just the
 * status code, and then read the effect through ListsOf, often from the other player's side. Steps
 * within a test build on the relationships that the earlier ones left, so their order matters.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests;

public sealed class FriendTests : IAsyncLifetime
{
    private LocalBackendServer _server = null!;
    private PlayerClient _anna = null!;
    private PlayerClient _berta = null!;

    public async Task InitializeAsync()
    {
        _server = await LocalBackendServer.StartAsync();
        _anna = await PlayerClient.Guest(_server, "anna");
        _berta = await PlayerClient.Guest(_server, "berta");
    }

    public async Task DisposeAsync()
    {
        // Fails a test whose own assertions all held if the server noted an unexpected failure
        // meanwhile.
        Assert.Empty(_server.Control.UnexpectedFailures);
        _anna.Dispose();
        _berta.Dispose();
        await _server.DisposeAsync();
    }

    [Fact]
    public async Task Two_players_become_friends_and_part_again()
    {
        Assert.Equal(204, await Ask(_anna, _berta));
        // Asking again while the request is open succeeds too, and changes nothing in the lists.
        Assert.Equal(204, await Ask(_anna, _berta));
        Assert.Equal(["requestsOut"], await ListsOf(_anna));
        Assert.Equal(["requestsIn"], await ListsOf(_berta));

        Assert.Equal(204, await AnswerRequest(_berta, _anna, "approved"));
        // The first approval has used up the request, so a second finds none; asking somebody who
        // is a friend already is a conflict instead.
        Assert.Equal(404, await AnswerRequest(_berta, _anna, "approved"));
        Assert.Equal(409, await Ask(_berta, _anna));
        Assert.Equal(["relationships"], await ListsOf(_anna));
        Assert.Equal(["relationships"], await ListsOf(_berta));
        // An unknown id in the batch is left out of the answer and does not fail the whole call.
        var among = await _anna.Post("profilerelationships", $"/v3/profiles/{_anna.ProfileId}/relationships/batch", new JArray("nobody", _berta.ProfileId));
        Assert.Equal(_berta.ProfileId, (string?)Assert.Single(among.Json)["profileId"]);

        // Berta ends what Anna began: either side can part, and the other's list empties as well.
        Assert.Equal(204, (await _berta.Send(HttpMethod.Delete, "profilerelationships", $"/v2/profiles/{_berta.ProfileId}/relationships/{_anna.ProfileId}")).Status);
        Assert.Empty(await ListsOf(_anna));
    }

    [Fact]
    public async Task Who_asks_back_has_accepted_and_who_is_blocked_cannot_ask()
    {
        await Ask(_anna, _berta);
        // No answer is sent here, because a request that meets one in the opposite direction
        // counts as its approval.
        await Ask(_berta, _anna);
        Assert.Equal(["relationships"], await ListsOf(_anna));

        using var clara = await PlayerClient.Guest(_server, "clara");
        await Ask(_anna, clara);
        Assert.Equal(204, (await clara.Post("profilerelationships", $"/v3/profiles/{clara.ProfileId}/relationships/blocked/", new JObject { ["profileId"] = _anna.ProfileId })).Status);
        // Blocking has also dropped Anna's open request, which would otherwise show as requestsIn
        // here and as requestsOut for Anna.
        Assert.Equal(["blocked"], await ListsOf(clara));
        // The friendship is the one with Berta, which Clara's block leaves alone.
        Assert.Equal(["relationships", "blockedBy"], await ListsOf(_anna));
        Assert.Equal(403, await Ask(_anna, clara));

        Assert.Equal(204, (await clara.Send(HttpMethod.Delete, "profilerelationships", $"/v2/profiles/{clara.ProfileId}/relationships/blocked/{_anna.ProfileId}")).Status);
        Assert.Equal(204, await Ask(_anna, clara));
        Assert.Equal(204, await AnswerRequest(clara, _anna, "rejected"));
        Assert.Empty(await ListsOf(clara));
    }

    [Fact]
    public async Task Nobody_befriends_himself_a_stranger_or_in_the_name_of_others()
    {
        Assert.Equal(422, await Ask(_anna, _anna));
        Assert.Equal(404, (await _anna.Post("profilerelationships", $"/v2/profiles/{_anna.ProfileId}/relationships/requests", new JObject { ["profileIdOfTarget"] = "nobody" })).Status);

        await Ask(_anna, _berta);
        // This is the address that AnswerRequest uses for Berta's approval; only the caller
        // differs, so the refusal hangs on who sends it.
        var forged = await _anna.Put("profilerelationships", $"/v2/profiles/{_anna.ProfileId}/relationships/requests/{_berta.ProfileId}", new JObject { ["state"] = "approved" });
        Assert.Equal(403, forged.Status);
    }

    [Fact]
    public async Task An_achievement_is_new_until_the_player_has_seen_it()
    {
        var path = $"/v1/profiles/{_anna.ProfileId}/entities/{_server.Settings.GameId}/achievements";
        _server.Control.GrantAchievement(_anna.ProfileId, "PlayedBeta");

        Assert.Equal(403, (await _berta.Put("profileachievements", path + "/PlayedBeta", new JObject { ["seen"] = true })).Status);
        // Others may read the achievements, and the refused change has left this one unseen.
        Assert.False((bool)(await _berta.Get("profileachievements", path)).Json["achievements"]!.Single()["seen"]!);

        Assert.Equal(204, (await _anna.Put("profileachievements", path + "/PlayedBeta", new JObject { ["seen"] = true })).Status);
        Assert.True((bool)(await _anna.Get("profileachievements", path)).Json["achievements"]!.Single()["seen"]!);
        Assert.Equal(404, (await _anna.Put("profileachievements", path + "/Other", new JObject { ["seen"] = true })).Status);
    }

    internal static async Task<int> Ask(PlayerClient sender, PlayerClient receiver) =>
        (await sender.Post("profilerelationships", $"/v2/profiles/{sender.ProfileId}/relationships/requests", new JObject { ["profileIdOfTarget"] = receiver.ProfileId })).Status;

    /// <summary>
    /// The address names the sender of the request before its receiver, though it is the receiver
    /// who calls.
    /// </summary>
    internal static async Task<int> AnswerRequest(PlayerClient receiver, PlayerClient sender, string state) =>
        (await receiver.Put("profilerelationships", $"/v2/profiles/{sender.ProfileId}/relationships/requests/{receiver.ProfileId}", new JObject { ["state"] = state })).Status;

    /// <summary>The lists of relationships that are not empty.</summary>
    private static async Task<string[]> ListsOf(PlayerClient player)
    {
        var lists = await player.Query("edgerelationships", "query GetAllRelationships($profileId: String!, $gameId: String!){ relationships {} }", []);
        // Names keep the order of the response, which the expected arrays must follow.
        return [.. ((JObject)lists).Properties().Where(list => list.Value["nodes"]!.Any()).Select(list => list.Name)];
    }
}
