/*
 * Checks which festivals are on at a given moment, and what this means for the shops and the town.
 * Each case starts its own server with a season, moves that server's clock to the wanted moment
 * and then reads the town's switches or acts as a visitor. ThoseOnAt does so for the two tables of
 * dates and joins the names of the festivals that are on.
 */
using LocalBackend.Tests.Rooms;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Quests;

public sealed class FestivalTests
{
    /// <summary>
    /// The last three values are the status of buying the apple, the status of buying the potion,
    /// and the errorReason of the surprise. On 5 October the apple is sold but the potion not yet,
    /// on 25 October both are, and on 2 November neither is.
    /// </summary>
    [Theory]
    [InlineData(5, 12, 404, 404, 1)]
    [InlineData(10, 5, 200, 404, 0)]
    [InlineData(10, 25, 200, 200, 0)]
    [InlineData(11, 2, 404, 404, 1)]
    public async Task What_a_festival_sells_is_had_on_its_days(int month, int day, int apple, int potion, int surprise)
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        town.Control.AdvanceClock(new DateTimeOffset(2090, month, day, 12, 0, 0, TimeSpan.Zero) - town.Control.Now);
        await using var anna = await Visitor.Enter(town, "anna");

        // The calls run from left to right, and comparing them as one tuple shows all three
        // results when one is wrong.
        Assert.Equal((apple, potion, surprise), (await Buy("24", "toffee_apple"), await Buy("27", "giggle_potion"), (int)(await anna.Ask("rit:trig", "{ action: 'surprise_pumpkin' }"))["errorReason"]!));

        // The id joins shop and item, as in "24-toffee_apple". Only the status is returned, so a
        // refusal is a result and not a failure.
        async Task<int> Buy(string shop, string item) => (await anna.Client.Post(
            "shoppurchase", $"/v1/games/{town.Settings.GameId}/profiles/{anna.Client.ProfileId}/items/purchase", new JArray(new JObject { ["id"] = $"{shop}-{item}", ["shop"] = shop }))).Status;
    }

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
    public async Task Each_festival_lasts_from_its_first_day_to_its_last(string day, string festivals) => Assert.Equal(festivals, await ThoseOnAt(
        day + "T12:00Z", "valentine", "valentine_1", "valentine_2", "valentine_3", "easter", "summer_festival", "october", "autumn", "halloween", "winter_fair"));

    /// <summary>In the far west it is still the day before until noon UTC. The time of the year changes for all at once.</summary>
    [Theory]
    [InlineData("2027-10-22T00:00Z", "october halloween autumn_days")]
    [InlineData("2027-11-01T11:59Z", "october halloween autumn_days")]
    [InlineData("2027-11-01T12:00Z", "autumn_days")]
    [InlineData("2027-12-01T00:00Z", "winter_fair winter_days")]
    [InlineData("2028-01-01T11:59Z", "winter_fair winter_days")]
    [InlineData("2028-02-29T23:59Z", "winter_days")]
    [InlineData("2028-03-01T00:00Z", "spring_days")]
    public async Task The_last_evening_of_a_festival_lasts_until_it_is_over_everywhere(string time, string festivals) =>
        Assert.Equal(festivals, await ThoseOnAt(time, "october", "autumn", "halloween", "winter_fair", "spring_days", "summer_days", "autumn_days", "winter_days"));

    [Fact]
    public async Task A_festival_keeps_the_place_that_the_season_wants_too()
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });

        server.Control.AdvanceClock(DateTimeOffset.Parse("2027-12-31T12:00Z") - server.Control.Now);
        // At the end of December the stand is away while the season's own switch is off. Once the
        // season has begun both must be on, so neither may switch the other off.
        Assert.Equal((true, false), Teapot());

        server.Control.AdvanceToSeason("night-knitter");
        Assert.Equal((true, true), Teapot());

        (bool IsAway, bool WearsHat) Teapot() => (server.Control.TownSwitches["tea_stand_away"], server.Control.TownSwitches["night-knitter_tea_stand"]);
    }

    private static async Task<string> ThoseOnAt(string time, params string[] festivals)
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        // The clock is moved by a span, hence the difference to Now. The times end in Z, so the
        // time zone of the machine does not matter.
        server.Control.AdvanceClock(DateTimeOffset.Parse(time) - server.Control.Now);
        // Names come out in the order of the arguments, so the expected strings must keep it too,
        // as in "october autumn"; when nothing is on, the result is empty.
        return string.Join(' ', festivals.Where(festival => server.Control.TownSwitches[festival]));
    }
}
