/*
 * Checks the span of each festival and season by moving the clock of one server to both edges of
 * it and asking for the news there. The local function IsNews sets the time, logs in, fetches the
 * news and looks for the name.
 */
namespace LocalBackend.Tests.Hud;

public sealed class NewsTests
{
    [Theory]
    [InlineData("halloween", "2027-10-22T00:30Z", "2027-11-01T11:30Z")]
    [InlineData("easter", "2027-03-15T00:30Z", "2027-03-30T11:30Z")]
    [InlineData("winter_fair", "2027-12-01T00:30Z", "2028-01-01T11:30Z")]
    [InlineData("night-knitter", "2027-04-01T00:30Z", "2027-04-30T23:30Z")]
    [InlineData("lost-echo", "2027-05-01T00:30Z", "2027-05-31T23:30Z")]
    public async Task Festivals_and_seasons_are_news_from_their_first_hour_to_their_last(string name, string first, string last)
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        using var anna = await PlayerClient.Guest(server, "anna");
        var (begin, end) = (DateTimeOffset.Parse(first), DateTimeOffset.Parse(last));

        // Halloween, for example, is asked for at 23:30 on 21 October, 00:30 on the 22nd, then
        // 11:30 and 12:30 on 1 November. The calls run from left to right, so the clock only moves
        // forward.
        Assert.Equal((false, true, true, false), (await IsNews(begin.AddHours(-1)), await IsNews(begin), await IsNews(end), await IsNews(end.AddHours(1))));

        async Task<bool> IsNews(DateTimeOffset time)
        {
            server.Control.AdvanceClock(time - server.Control.Now);
            await anna.LogIn("GB|anna", "secret");
            var news = (await anna.Get("news", $"/v1/games/{server.Settings.GameId}/culture/en-GB/news")).Json;
            // Covers all news of that moment, not just the item sought.
            Assert.All(news, item => Assert.NotNull(new ContentFiles(new LocalBackendOptions().ContentFolder).Find($"pictures/news/{item["imageUrl"]}")));
            return news.Any(item => (string?)item["name"] == name);
        }
    }
}
