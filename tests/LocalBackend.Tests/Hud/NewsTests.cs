namespace LocalBackend.Tests.Hud;

public sealed class NewsTests
{
    [Theory]
    [InlineData("2027-10-22T00:30Z", "halloween-2027-10")]
    [InlineData("2027-10-31T23:30Z", "halloween-2027-10")]
    [InlineData("2027-03-29T12:00Z", "easter-2027-03")]
    [InlineData("2027-03-30T00:30Z", null)]
    public async Task A_festival_is_the_first_news_from_its_first_day_to_its_last(string time, string? festival)
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        server.Control.AdvanceClock(DateTimeOffset.Parse(time) - server.Control.Now);
        using var anna = await PlayerClient.Guest(server, "anna");

        var news = (await anna.Get("news", $"/v1/games/{server.Settings.GameId}/culture/en-GB/news")).Json.Where(item => (string?)item["internalLink"] == "OPEN_ROOM").ToList();

        Assert.Equal(festival, (string?)news.FirstOrDefault()?["id"]);
        Assert.All(news, item => Assert.Equal("basic_plaza", (string?)item["externalLink"]));
    }
}
