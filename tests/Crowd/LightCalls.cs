/*
 * Holds a table of requests and measures how long their answers take. MakeAll goes through the
 * table in order, one request after the other, while MakeOne picks a single entry at random. Both
 * go through Make, which records the time in the caller's Delays and insists on status 200.
 */
using System.Diagnostics;
using LocalBackend.Tests;
using Newtonsoft.Json.Linq;

namespace Crowd;

/// <summary>What a game asks while its player looks around, and once when he comes.</summary>
internal static class LightCalls
{
    /// <summary>
    /// Game goes into a path right behind the version, so it has to bring its own leading slash.
    /// </summary>
    private static readonly Func<PlayerClient, Task<Answer>>[] All =
    [
        client => client.Get("profilewallet", $"/v1{client.Game}/balance"),
        client => client.Get("profileinventory", $"/v1{client.Game}/inventory/items?&page=1&pageSize=100"),
        client => client.Get("profilecollects", $"/v3{client.Game}/collects"),
        client => client.Get("shopinventory", "/v1/shops/6/listings?&page=1&pageSize=100"),
        client => client.Get("quests", $"/v2{client.Game}/quests?questType=StaticDailyQuest&questType=RandomDailyQuest"),
        client => client.Get("gamemessaging", $"/v1/participants/{client.ProfileId}/conversations/unread"),
        client => client.Get("gamemessaging", $"/v1/participants/{client.ProfileId}/conversations?page=1&pageSize=20"),
        client => Works(client, "GetRecentUGCs", "ArtBooks"),
        client => Works(client, "GetTopUGCs", "Movies"),
        client => Works(client, "GetUserUGCs", "Looks"),
        client => client.Ask("edgerelationships", "query GetAllRelationships", []),
    ];

    public static async Task MakeAll(PlayerClient client, Delays delays)
    {
        foreach (var call in All)
            await Make(call, client, delays);
    }

    /// <summary>
    /// The upper bound is exclusive, so an entry added to the table is drawn too, with the same
    /// chance as the others.
    /// </summary>
    public static Task MakeOne(PlayerClient client, Delays delays) => Make(All[Random.Shared.Next(All.Length)], client, delays);

    private static async Task Make(Func<PlayerClient, Task<Answer>> call, PlayerClient client, Delays delays)
    {
        var start = Stopwatch.GetTimestamp();
        var answer = await call(client);
        // Recorded before the status is checked, so a refused call still counts among the delays,
        // though the assertion then throws to the caller.
        delays.End(start);
        Assert.Equal(200, answer.Status);
    }

    private static Task<Answer> Works(PlayerClient client, string list, string type) => client.Ask("edgeugc", $"query {list}", new JObject
    {
        ["contentType"] = type,
        ["pageSize"] = 20,
        ["profileId"] = client.ProfileId,
        ["timeScope"] = "ALL_TIME",
    });
}
