namespace LocalBackend.Tests.Quests;

public sealed class FestivalTests
{
    /// <summary>Easter was on 28 March 2027 and will be on 16 April 2028.</summary>
    [Theory]
    [InlineData("2027-01-01", "")]
    [InlineData("2027-02-07", "valentine valentine_1")]
    [InlineData("2027-02-14", "valentine valentine_3")]
    [InlineData("2027-03-14", "")]
    [InlineData("2027-03-15", "easter")]
    [InlineData("2027-03-29", "easter")]
    [InlineData("2028-04-03", "easter")]
    [InlineData("2028-04-18", "")]
    [InlineData("2027-07-31", "summer_festival")]
    [InlineData("2027-10-21", "october autumn")]
    [InlineData("2027-10-22", "october halloween")]
    [InlineData("2027-12-31", "winter_fair")]
    public async Task Each_festival_lasts_from_its_first_day_to_its_last(string day, string festivals)
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });

        server.Control.AdvanceClock(DateTimeOffset.Parse(day + "T12:00Z") - server.Control.Now);

        string[] all = ["valentine", "valentine_1", "valentine_2", "valentine_3", "easter", "summer_festival", "october", "autumn", "halloween", "winter_fair"];
        Assert.Equal(festivals, string.Join(' ', all.Where(festival => server.Control.TownSwitches[festival])));
    }

    [Fact]
    public async Task A_festival_keeps_the_place_that_the_season_wants_too()
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });

        server.Control.AdvanceClock(DateTimeOffset.Parse("2027-12-31T12:00Z") - server.Control.Now);
        Assert.Equal((true, false), Teapot());

        server.Control.AdvanceToSeason("night-knitter");
        Assert.Equal((true, true), Teapot());

        (bool IsAway, bool WearsHat) Teapot() => (server.Control.TownSwitches["tea_stand_away"], server.Control.TownSwitches["night-knitter_tea_stand"]);
    }
}
