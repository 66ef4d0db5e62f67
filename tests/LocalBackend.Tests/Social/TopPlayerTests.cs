/*
 * Plays a few minutes around the start of a week on the backend's own clock and reads the fame
 * lists through anna, the one player who signs in.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Social;

public sealed class TopPlayerTests
{
    [Fact]
    public async Task Players_are_ranked_by_fame_in_pages_the_older_first_and_the_week_begins_on_Monday()
    {
        await using var server = await LocalBackendServer.StartAsync();
        var now = server.Control.Now.UtcDateTime;
        // A Monday 8 to 14 days ahead: on a Sunday (0 + 6) % 7 = 6 gives 8 days, on a Monday 0
        // gives 14. Anna then starts at 23:55 on the Sunday before, and clara earns her fame at
        // 23:56.
        var monday = now.Date.AddDays(14 - ((int)now.DayOfWeek + 6) % 7);
        server.Control.AdvanceClock(monday.AddMinutes(-5) - now);
        using var anna = await PlayerClient.Guest(server, "anna");
        server.Control.AdvanceClock(TimeSpan.FromMinutes(1));
        var (berta, clara) = (server.Control.AddLookalike(anna.ProfileId, "berta"), server.Control.AddLookalike(anna.ProfileId, "clara"));
        server.Control.Reward(clara, fame: 1000);
        server.Control.AdvanceClock(TimeSpan.FromMinutes(5));
        // It is now 00:01 on Monday, so only these two rewards count for the week. Berta is paid
        // first and still ranks below anna, as a tie goes to the older profile.
        server.Control.Reward(berta, fame: 50);
        server.Control.Reward(anna.ProfileId, fame: 50);

        Assert.Equal(["1 clara 1000 3", "2 anna 50 1"], await Page("ALL_TIME", 1));
        Assert.Equal(["3 berta 50 1"], await Page("ALL_TIME", 2));
        Assert.Equal(["1 anna 50 1", "2 berta 50 1"], await Page("WEEKLY", 1));
        Assert.Empty(await Page("WEEKLY", 2));
        Assert.Empty(await Page("WEEKLY", 1, culture: "da-DK"));

        var ranks = await anna.Query("edgehighscores", "query GetUserRank", JObject.FromObject(
            new { culture = "en-GB", contentType = "fame", timeScopeAll = "ALL_TIME", timeScopeWeekly = "WEEKLY", entityId = clara }));
        Assert.Equal((1, 0), ((int)ranks["allTime"]!["rank"]!, (int)ranks["weekly"]!["rank"]!));

        async Task<IEnumerable<string>> Page(string timeScope, int pageIndex, string culture = "en-GB") =>
            (await anna.Query("edgehighscores", "query GetHighScores", JObject.FromObject(new { culture, contentType = "fame", timeScope, pageSize = 2, pageIndex })))["topUsers"]!
                .Select(row => $"{row["rank"]} {row["profile"]!["name"]} {row["score"]} {row["progressionLevel"]}");
    }
}
