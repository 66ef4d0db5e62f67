/*
 * Checks what a player gets for coming back: gifts and bonuses that wait to be claimed, the
 * monthly login calendar and the daily pickups. All tests begin at the same noon in March, and
 * their expected numbers follow from that date. ComeBackAfter moves the clock and renews the
 * grant, which is what counts as a visit. Waiting, Goals and Balance then read the state back in a
 * short form that can be compared whole.
 */
using LocalBackend.Tests.Rooms;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Rewards;

public sealed class ComingBackTests : BackendFixture
{
    private PlayerClient anna = null!;

    /// <summary>
    /// Built from anna on each use, so it needs InitializeAsync to have run.
    /// </summary>
    private string Calendar => $"/v1/games/{Backend.Settings.GameId}/profiles/{anna.ProfileId}/logincalendars/monthly_calendar";

    /// <summary>At noon on Monday, 18 March, with 13 days of the month to come.</summary>
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        // The date is fixed because the tests count on it: 7 days later is the next Monday, and 14
        // days later is 1 April.
        Control.AdvanceClock(new DateTimeOffset(2080, 3, 18, 12, 0, 0, TimeSpan.Zero) - Control.Now);
        anna = await Guest("Anna");
    }

    [Fact]
    public async Task Each_bonus_comes_once_in_its_period_and_some_only_for_members()
    {
        // A second visit on the same day adds nothing, so each count below is still 1.
        await anna.RefreshGrant();
        Assert.Equal(["1 daily_gift_collects", "1 weekly_login_bonus", "item weekly_gift_collects"], await Waiting());

        await Register();
        await anna.Persisted("PrivacyAcceptTermsAndConditions");
        // Two days of membership cover the visit on the 19th but not the one on the 25th, hence a
        // single daily and a single weekly bonus for members. The three daily gifts are from the
        // 18th, 19th and 25th, the two weekly ones from the two Mondays.
        Control.GrantVip(anna.ProfileId, TimeSpan.FromDays(2));
        await ComeBackAfter(days: 1);
        await ComeBackAfter(days: 6);

        Assert.Equal(
            [
                "1 daily_gift_collects_vip_10", "1 weekly_login_bonus_vip", "1 welcome_gift_collects", "2 weekly_login_bonus", "3 daily_gift_collects",
                "item weekly_gift_collects", "item weekly_gift_collects",
            ],
            await Waiting());
    }

    [Fact]
    public async Task Of_claims_that_race_one_is_paid_and_nobody_else_can_make_one()
    {
        var ben = await Guest("Benny");
        var body = new JObject { ["collectTypes"] = new JArray("daily_gift_collects") };
        Assert.Equal(403, (await ben.Put("profilecollects", $"/v3{anna.Game}/collects/claim", body)).Status);

        // All four claims ask for the same gift. The one that gets it is answered with 200, and
        // the others find nothing left to claim (404).
        var answers = await Task.WhenAll(Enumerable.Range(0, 4).Select(_ => anna.Put("profilecollects", $"/v3{anna.Game}/collects/claim", body)));

        Assert.Equal([200, 404, 404, 404], answers.Select(answer => answer.Status).Order());
        Assert.Equal(520, await Balance("soft"));
    }

    [Fact]
    public async Task The_calendar_counts_days_also_over_midnight_pays_each_goal_once_and_begins_anew_each_month()
    {
        Assert.Contains("userNotRegistered", (await Post("/goals/day_1")).Text);
        await Register();
        // The calendar counts visits and not the days that have passed: after the 18th and the
        // 20th it stands at 2.
        await ComeBackAfter(days: 2);
        // The requests run from left to right: day 1 is paid, is refused when claimed again, and
        // day 4 has not been reached.
        Assert.Equal((200, 409, 409), ((await Post("/goals/day_1")).Status, (await Post("/goals/day_1")).Status, (await Post("/goals/day_4")).Status));
        Assert.Equal(520, await Balance("soft"));
        // On 20 March two days are counted and eleven are left, so visits can bring 13 at most;
        // the last two goals are shown as out of reach.
        Assert.Equal("2: Claimed Incomplete Incomplete Incomplete Incomplete Incomplete Unclaimable Unclaimable", await Goals());

        await ComeBackAfter(days: 12);
        Assert.Equal("1: Completed Incomplete Incomplete Incomplete Incomplete Incomplete Incomplete Incomplete", await Goals());
        Assert.Contains("2080-04-30T23:59:59Z", (await anna.Get("logincalendar", Calendar)).Text);

        // The gift of day 6 goes on to the next thing in turn as soon as she owns the one it
        // named.
        Assert.Equal("earrings_star", await ItemOfDay6());
        Control.GrantItem(anna.ProfileId, "earrings_star");
        Assert.Equal("headaccessory_cat", await ItemOfDay6());

        // From noon on 1 April this leads to 23:48, where she renews her grant. Half an hour later
        // it is 00:18 on the 2nd, and the day must count although she has not signed in again.
        Control.AdvanceClock(TimeSpan.FromHours(11.8));
        await anna.RefreshGrant();
        Control.AdvanceClock(TimeSpan.FromHours(0.5));
        Assert.StartsWith("2: Completed", await Goals());

        async Task<string?> ItemOfDay6() => (string?)(await anna.Get("logincalendar", Calendar)).Json["goals"]![2]!["itemRewards"]![0];
    }

    [Fact]
    public async Task Whoever_has_all_the_things_of_a_gift_gets_coins_and_the_calendar_remembers_what_it_gave()
    {
        var content = new ContentFiles(new LocalBackendOptions().ContentFolder);
        await Register();
        // Five bought days on top of the first make 6, which is what day 6 needs.
        await Post("/skip/5");
        Control.GrantItem(anna.ProfileId, "neckaccessory_scarf");
        await Post("/goals/day_6");
        Assert.Equal("earrings_star", await Day6());

        // Gives her everything that these gifts can hand out, so that coins are all they have
        // left. Day 6 has been paid by then and must still name the earrings it gave.
        foreach (var seed in (string[])["bonuses.json", "login-calendar.json", "pickups.json"])
        {
            foreach (var item in content.Json("seed/" + seed, new JObject()).SelectTokens("$..itemsInTurn[*]"))
                Control.GrantItem(anna.ProfileId, (string)item!);
        }

        Assert.Equal("earrings_star", await Day6());
        await ComeBackAfter(days: 7);
        Assert.Contains("1 weekly_gift_collects_instead", await Waiting());

        var before = await Balance("soft");
        Assert.Equal(204, (await anna.Put("timelimitedrewards", $"/v2{anna.Game}/rewards/forest_parcel", new JObject { ["state"] = "Claimed" })).Status);
        Assert.Equal(before + 30, await Balance("soft"));

        // It is 1 April now, so the calendar begins anew. With nothing left to give, day 6 offers
        // 40 coins, and it still says so after it has been paid.
        await ComeBackAfter(days: 7);
        await Post("/skip/5");
        Assert.Equal("40", await Day6());
        before = await Balance("soft");
        await Post("/goals/day_6");
        Assert.Equal(before + 40, await Balance("soft"));
        Assert.Equal("40", await Day6());

        // Gives the name of the item or, where the goal has none, the amount of coins as text. The
        // third goal is the one of day 6.
        async Task<string> Day6()
        {
            var goal = (await anna.Get("logincalendar", Calendar)).Json["goals"]![2]!;
            return (goal.SelectToken("itemRewards[0]") ?? goal.SelectToken("currencyRewards[0].amount"))!.ToString();
        }
    }

    /// <summary>
    /// She begins with one counted day and 10 diamonds, and a day costs one diamond. Buying 10
    /// leads to 11 days and 0 diamonds; 11 are one too many for her purse (402). Numbers that
    /// cannot be bought at all give 400. Where a purchase is refused, both values must stay as they
    /// were.
    /// </summary>
    [Theory]
    [InlineData("0", 400, 1, 10)]
    [InlineData("-3", 400, 1, 10)]
    [InlineData("24", 400, 1, 10)]
    [InlineData("11", 402, 1, 10)]
    [InlineData("10", 200, 11, 0)]
    public async Task Days_and_diamonds_change_together_or_not_at_all(string days, int status, int progress, int diamonds)
    {
        Assert.Equal(403, (await Post("/skip/" + days)).Status);
        await Register();
        Assert.Equal(status, (await Post("/skip/" + days)).Status);
        Assert.StartsWith($"{progress}:", await Goals());
        Assert.Equal(diamonds, await Balance("hard"));
    }

    [Fact]
    public async Task What_she_has_seen_in_a_month_that_is_over_is_neither_sold_nor_paid_in_the_next()
    {
        await Register();
        // Tells the server that her calendar was loaded on 18 March. After 14 days it is April, so
        // both requests are about a month that is over and get 410, and her 10 diamonds stay.
        anna.Sees("2080-03-18");
        await ComeBackAfter(days: 14);

        Assert.Equal((410, 410), ((await Post("/skip/2")).Status, (await Post("/goals/day_1")).Status));
        Assert.StartsWith("1: Completed Incomplete", await Goals());
        Assert.Equal(10, await Balance("hard"));
    }

    [Fact]
    public async Task A_pickup_pays_as_often_as_its_day_allows_and_the_golden_one_only_members()
    {
        async Task<int> Pick(string id) => (await anna.Put("timelimitedrewards", $"/v2{anna.Game}/rewards/{id}", new JObject { ["state"] = "Claimed" })).Status;

        // Six requests at once where five are allowed: exactly one must be refused, whichever
        // comes last.
        var statuses = await Task.WhenAll(Enumerable.Range(0, 6).Select(_ => Pick("daily_pickup")));
        Assert.Equal([409], statuses.Where(status => status >= 300));
        Assert.Equal((540, 403), (await Balance("soft"), await Pick("daily_pickup_vip")));

        await ComeBackAfter(days: 1);
        var reward = Assert.Single((await anna.Get("timelimitedrewards", $"/v2{anna.Game}/rewards?rewardType=daily_pickup")).Json["rewards"]!, reward => (string?)reward["id"] == "daily_pickup");
        Assert.Equal(0, (int)reward["progress"]!);
    }

    private Task Register() => Visitor.Register(Backend, anna, "Anna");

    /// <summary>
    /// The days in between pass without a visit. The clock must move first, or the renewal would
    /// still belong to the old day.
    /// </summary>
    private async Task ComeBackAfter(int days)
    {
        Control.AdvanceClock(TimeSpan.FromDays(days));
        await anna.RefreshGrant();
    }

    private Task<Answer> Post(string path) => anna.Post("logincalendar", Calendar + path, new JObject());

    private async Task<string> Goals()
    {
        var calendar = (await anna.Get("logincalendar", Calendar)).Json;
        return $"{calendar["progress"]}: {string.Join(' ', calendar["goals"]!.Select(goal => goal["status"]))}";
    }

    private async Task<int> Balance(string currency) =>
        (int)(await anna.Get("profilewallet", $"/v1{anna.Game}/balance")).Json["available"]!.Single(entry => (string?)entry["currency"] == currency)["count"]!;

    /// <summary>
    /// Joins both lists of waiting rewards, marking single items with the word item. Ordinal order
    /// puts the counts before them and does not depend on the language of the machine.
    /// </summary>
    private async Task<IEnumerable<string>> Waiting()
    {
        var groups = (await anna.Get("profilecollects", $"/v3{anna.Game}/collects")).Json.Select(group => $"{group["count"]} {group["collectType"]}");
        var items = (await anna.Get("profilecollects", $"/v3{anna.Game}/itemCollects")).Json["itemCollects"]!.Select(item => $"item {item["collectType"]}");
        return groups.Concat(items).Order(StringComparer.Ordinal);
    }
}
