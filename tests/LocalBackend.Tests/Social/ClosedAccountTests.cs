/*
 * Checks what remains of players who close their accounts, seen through anna's eyes. Berta is her
 * friend and has fame, clara has a request waiting with her; both leave, and the same three counts
 * are taken before and after. Then anna tries to reach each of them by greeting, conversation,
 * friend request or label.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Social;

public sealed class ClosedAccountTests
{
    [Fact]
    public async Task Nothing_reaches_a_closed_account_nothing_of_it_waits_for_an_answer_and_friends_stay_friends()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Registered(server, "anna");
        using var berta = await PlayerClient.Registered(server, "berta");
        using var clara = await PlayerClient.Registered(server, "clara");
        server.Control.Befriend(anna.ProfileId, berta.ProfileId);
        server.Control.Reward(berta.ProfileId, fame: 50);
        await FriendRequests.Ask(clara, anna);
        // Berta is the one friend and the one ranked player, clara the one request. Without these
        // counts the zeros below could also mean that nothing had been set up.
        Assert.Equal((1, 1, 1), (await Count("relationships"), await Count("requestsIn"), await Ranked()));

        foreach (var leaver in (PlayerClient[])[berta, clara])
        {
            await leaver.Query(
                "edgelogins", "mutation DeleteLoginProfile($loginId: String!) {}", new JObject { ["loginId"] = leaver.LoginId, ["profileId"] = leaver.ProfileId });
        }

        // The friendship with berta stays listed, while clara's request and berta's place in the
        // ranking are gone.
        Assert.Equal((1, 0, 0), (await Count("relationships"), await Count("requestsIn"), await Ranked()));
        Assert.Equal("FailedReceiverHasLeft", (string?)(await anna.Persisted("SendGreetings", new JObject
        {
            ["greetingType"] = "Autograph",
            ["receiverProfileId"] = berta.ProfileId,
        })).SelectToken("greetings.sendGreeting.error.reason"));
        // A conversation is refused with 403, whereas the friend request and the label request
        // below find no receiver and get 404.
        Assert.Equal(403, (await anna.Post("gamemessaging", "/v1/conversations", new JObject { ["participants"] = new JArray(anna.ProfileId, berta.ProfileId) })).Status);
        Assert.Equal(404, await FriendRequests.Ask(anna, clara));
        Assert.Equal(404, (await anna.Post(
            "profilerelationships", $"/v3/profiles/{anna.ProfileId}/relationships/{berta.ProfileId}/labels/requests", new JObject { ["labelResourceIdentifier"] = "bestFriends" })).Status);

        // The query runs as anna, so the lists counted are hers; list is the name of a property in
        // the answer.
        async Task<int> Count(string list) =>
            (await anna.Query("edgerelationships", "query GetAllRelationships", []))[list]!["nodes"]!.Count();

        async Task<int> Ranked() => (await anna.Query("edgehighscores", "query GetHighScores", JObject.FromObject(
            new { culture = "en-GB", contentType = "fame", timeScope = "ALL_TIME", pageSize = 10, pageIndex = 1 })))["topUsers"]!.Count();
    }
}
