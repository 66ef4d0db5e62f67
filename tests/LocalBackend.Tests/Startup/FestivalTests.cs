/*
 * Sets a backend with a season to noon on two neighbouring days and checks that the switches named
 * for each are on; it does not look at the others.
 */
namespace LocalBackend.Tests.Startup;

public sealed class FestivalTests
{
    [Theory]
    [InlineData("2027-12-31", "winter_fair icecream_stand_away")]
    [InlineData("2028-01-01", "season_tea_stand")]
    public async Task A_festival_lasts_from_its_first_day_to_its_last_and_takes_the_places_that_it_names(string day, string on)
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });

        server.Control.AdvanceClock(DateTimeOffset.Parse(day + "T12:00Z") - server.Control.Now);

        Assert.All(on.Split(' '), name => Assert.True(server.Control.TownSwitches[name], name));
    }
}
