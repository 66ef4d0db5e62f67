/*
 * Checks the requests that HighScoresService sends and how it reads the answers. The constructor
 * sets up a session for anna and makes the high score host known, then each test queues answers on
 * FakeServers and runs a call to its end with Finish. Answers are used in the order in which they
 * were queued.
 */
using Newtonsoft.Json.Linq;
using Zephra.Account;
using Zephra.Social;
using Zephra.Tests.Net;

namespace Zephra.Tests;

public sealed class HighScoresTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly FakeServers servers = FakeServers.Install();
    private readonly HighScoresService service = new();

    public HighScoresTests()
    {
        RecordingLog.Install();
        Environments.Install();
        Environments.Discover("edgehighscores");
        var profile = new Profile("anna");
        // The quotation marks in the culture show whether the request escapes its values.
        profile.SetCulture("en-\"US\"");
        var session = DataModels.Get<UserSession>();
        session.Profile = profile;
        session.Token = new TokenInfo { AccessToken = "abc", ExpiresAt = runtime.Clock.UtcNow.AddHours(1) };
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_page_of_the_best_players_is_asked_for_and_read()
    {
        servers.Answer(200, """{"data": {"topUsers": [{"entityId": "ben", "rank": 41, "score": "900", "profile": {"name": "Ben"}}]}}""");

        var page = Finish(service.GetHighScores(TimeScope.WEEKLY, 20, 2, "fame", CancellationToken.None))!;

        var entry = Assert.Single(page.HighScoresList);
        Assert.Equal(("ben", 41, "900", "Ben"), (entry.EntityId, entry.Rank, entry.Score, entry.Profile.Name));
        Assert.Equal(["https://edgehighscores/graphql"], servers.Urls);
        // The variables travel as a string that holds JSON, not as an object inside the body,
        // hence the cast to string before comparing.
        Assert.Equal(
            """{"gameId":"game","culture":"en-\"US\"","contentType":"fame","timeScope":"WEEKLY","pageSize":20,"pageIndex":2}""",
            (string?)JObject.Parse(servers.Sent[0].Body)["variables"]);
    }

    /// <summary>
    /// A scope that is missing, one that is null and data that is null altogether all have to end
    /// as rank 0 and not as an error.
    /// </summary>
    [Theory]
    [InlineData("""{"data": {"allTime": {"rank": 3}}}""", 3)]
    [InlineData("""{"data": {"allTime": {"rank": 3}, "weekly": null}}""", 3)]
    [InlineData("""{"data": null}""", 0)]
    public void A_player_without_a_place_has_rank_0(string answer, int allTime)
    {
        // The first answer is for the ranks, the second for the page of high scores, where null
        // data gives an empty list.
        servers.Answer(200, answer).Answer(200, """{"data": null}""");

        var ranks = Finish(service.GetUserRanks(CancellationToken.None))!;

        Assert.Equal((allTime, 0), (ranks.AllTime.Rank, ranks.Weekly.Rank));
        Assert.Empty(Finish(service.GetHighScores(TimeScope.ALL_TIME, 20, 0, "fame", CancellationToken.None))!.HighScoresList);
    }
}
