namespace LocalBackend.Tests.Hud;

public sealed class NewsTests
{
    [Theory]
    [InlineData("2027-10-22T00:30Z", "halloween-2027-10")]
    [InlineData("2027-11-01T00:30Z", null)]
    [InlineData("2027-03-29T12:00Z", "easter-2027-03")]
    [InlineData("2027-12-31T23:30Z", "winter_fair-2027-12")]
    [InlineData("2028-01-01T00:30Z", null)]
    [InlineData("2027-04-01T00:30Z", "night-knitter-2027-04")]
    public async Task Festivals_and_seasons_come_first_from_their_first_day_to_their_last(string time, string? first)
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        server.Control.AdvanceClock(DateTimeOffset.Parse(time) - server.Control.Now);
        using var anna = await PlayerClient.Guest(server, "anna");

        var news = (await anna.Get("news", $"/v1/games/{server.Settings.GameId}/culture/en-GB/news")).Json;

        Assert.Equal(first ?? "shop", (string?)news[0]!["id"]);
        Assert.All(news.Where(item => (string?)item["internalLink"] == "OPEN_ROOM"), item => Assert.NotNull(new ContentFiles(new LocalBackendOptions().ContentFolder).Find($"pictures/news/{item["imageUrl"]}")));
    }
}
