/*
 * Checks what the backend keeps for a player who earned something but did not claim it before the
 * day, the month or the season was over. The tests share one pattern: Control makes the progress,
 * ComeBackAfter moves the clock and renews Anna's grant, and Waiting turns the two lists of
 * collects into one sorted line. The days they pass are counted from the start in InitializeAsync,
 * so another starting date would change most of the expected results.
 */
using LocalBackend.Tests.Rooms;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Rewards;

public sealed class LeftoverTests() : BackendFixture(new BackendSettings { HasSeason = true })
{
    private PlayerClient anna = null!;

    /// <summary>At noon on Friday, 29 August, in the season of the Night Knitter.</summary>
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        // Three days later it is 1 September, a new month.
        Control.AdvanceClock(new DateTimeOffset(2092, 8, 29, 12, 0, 0, TimeSpan.Zero) - Control.Now);
        anna = await Guest("Anna");
    }

    [Fact]
    public async Task What_a_month_has_brought_waits_once_when_it_is_over_and_a_guest_gets_his_calendar_when_he_registers()
    {
        Control.Reward(anna.ProfileId, pompoms: 50);
        Assert.DoesNotContain("unclaimed", await Waiting());

        await ComeBackAfter(days: 3);
        const string OfSeason = "unclaimed_goals 50, unclaimed_goals headwear_bobble";
        Assert.Contains(OfSeason, await Waiting());
        Assert.DoesNotContain("unclaimed_calendar", await Waiting());
        // A guest's calendar reward is not listed among the collects but stands under "kept".
        // Registering moves it: it then appears in Waiting, and "kept" becomes null.
        Assert.Equal(20, (int)(await Kept())["coins"]!);

        await Visitor.Register(Backend, anna, "Anna");
        Assert.Contains("unclaimed_calendar 20", await Waiting());
        // Signs in again on the same day, goes back to 29 August, returns to 1 September and goes
        // on to the 21st. None of this may pay August a second time.
        foreach (var days in (int[])[0, -3, 3, 20])
            await ComeBackAfter(days);
        // The line is sorted, so a second payment of the 50 would stand between the calendar's
        // entry and the thing, and the text would no longer match.
        Assert.Contains("unclaimed_calendar 20, " + OfSeason, await Waiting());
        Assert.Equal(JTokenType.Null, (await Kept()).Type);

        async Task<JToken> Kept() => (await anna.Get("logincalendar", $"/v1/games/{Backend.Settings.GameId}/profiles/{anna.ProfileId}/logincalendars/monthly_calendar")).Json["kept"]!;
    }

    [Fact]
    public async Task Things_of_several_months_that_wait_together_are_all_different()
    {
        // She has what would be September's, so she gets October's.
        Control.GrantItem(anna.ProfileId, "headaccessory_cat");
        // Six visits from 2 to 7 September, six from 1 to 6 October, and one on 5 November, when
        // both months are over.
        foreach (var days in (int[])[4, 1, 1, 1, 1, 1, 24, 1, 1, 1, 1, 1, 30])
            await ComeBackAfter(days);
        await Visitor.Register(Backend, anna, "Anna");

        // Zero days leave the clock alone and just renew the grant, now as a registered player.
        await ComeBackAfter(days: 0);

        Assert.Contains("unclaimed_calendar glasses_heart, unclaimed_calendar neckaccessory_scarf", await Waiting());
    }

    [Fact]
    public async Task A_goal_waits_too_if_it_was_reached_after_midnight_by_somebody_who_played_on()
    {
        // From noon to one o'clock on the next day. The grant is deliberately not renewed, so the
        // game is counted for somebody who has not signed in on the new date.
        Control.AdvanceClock(TimeSpan.FromHours(13));
        Control.Count(anna.ProfileId, "game");

        await ComeBackAfter(days: 1);
        Assert.Contains("unclaimed_goals 8", await Waiting());
    }

    [Fact]
    public async Task Gifts_are_paid_as_a_goal_of_the_day_but_not_for_a_task_of_the_season_that_was_never_accepted()
    {
        Control.AdvanceToSeason("big-trunk");
        await anna.RefreshGrant();
        for (var gift = 0; gift < 3; gift++)
            Control.Count(anna.ProfileId, "daily_pickup");

        await ComeBackAfter(days: 31);
        Assert.Contains("unclaimed_goals 8", await Waiting());
    }

    [Fact]
    public async Task Whoever_has_done_the_last_task_of_a_story_gets_its_badge_even_if_nobody_was_told()
    {
        Control.AdvanceToSeason("big-trunk", day: 12);
        await anna.RefreshGrant();
        foreach (var (task, deed) in ((string, string)[])[("presents", "daily_pickup"), ("game", "round"), ("ears", "petting"), ("hearts", "love Looks"), ("audience", ""), ("show", "make Looks")])
        {
            await Move(task, "Active");
            for (var step = 0; step < 3; step++)
                Control.Count(anna.ProfileId, deed);
            // The last task has its counts but is never reported as complete, so the badge has to
            // come from the backend's own count when she returns.
            if (task != "show")
                Assert.Equal(200, await Move(task, "Complete"));
        }

        await ComeBackAfter(days: 20);
        Assert.Contains("Season_BigTrunk", (await anna.Get("profileachievements", $"/v1/profiles/{anna.ProfileId}/entities/{Backend.Settings.GameId}/achievements")).Json.ToString());

        async Task<int> Move(string task, string state) => (await anna.Put("quests", $"/v2{anna.Game}/quests/trunk_{task}/state", new JObject { ["state"] = state })).Status;
    }

    [Fact]
    public async Task At_the_end_of_a_month_a_reward_is_paid_or_waits_also_if_she_claims_it_and_signs_in_twice_at_that_moment()
    {
        await Visitor.Register(Backend, anna, "Anna");
        Control.AdvanceToMidnight(TimeSpan.FromMinutes(1), ofChange: true);
        await anna.RefreshGrant();
        anna.Sees("2092-08-31");

        // The calls are started but not awaited, so that the claim and the two sign-ins run while
        // EndDay settles the day below.
        Task[] calls = [anna.Post("logincalendar", $"/v1/games/{Backend.Settings.GameId}/profiles/{anna.ProfileId}/logincalendars/monthly_calendar/goals/day_1", new JObject()), anna.RefreshGrant(), anna.RefreshGrant()];
        var due = Control.EndDay(anna.ProfileId)[anna.ProfileId];
        await Task.WhenAll(calls);
        await anna.RefreshGrant();

        // The sign-ins during and after the settlement must not add to what EndDay found due.
        Assert.Equal(due, Control.LeftoversOf(anna.ProfileId));
        // The 20 coins of the day are either in the wallet on top of her 500 or still waiting, so
        // both cases add up to 520. Paying twice or not at all breaks the sum.
        Assert.Equal(520, Control.BalanceOf(anna.ProfileId, "soft") + (due.Contains("unclaimed_calendar 0 20 0") ? 20 : 0));
    }

    [Fact]
    public async Task A_clock_that_is_set_back_and_forth_pays_each_date_once()
    {
        // The visits fall on 29, 28, 29, 28, 29, 22 and 29 August: seven visits, but three
        // different dates.
        foreach (var days in (int[])[0, -1, 1, -1, 1, -7, 7])
        {
            await ComeBackAfter(days);
            await anna.Put("timelimitedrewards", $"/v2{anna.Game}/rewards/daily_pickup_vip", new JObject { ["state"] = "Claimed" });
            Control.Count(anna.ProfileId, "game");
            await anna.Put("quests", $"/v2{anna.Game}/quests/daily_quiz_play/state", new JObject { ["state"] = "Complete" });
        }

        // Three dates in two weeks.
        Assert.Equal("daily_gift_collects 60, weekly_gift_collects headwear_beret, weekly_gift_collects socks_warmers, weekly_login_bonus 4", await Waiting());
        Assert.Equal(500 + (3 * 8), Control.BalanceOf(anna.ProfileId, "soft"));
        // The calendar too has counted dates and not visits.
        Assert.Equal(3, (int)(await anna.Get("logincalendar", $"/v1/games/{Backend.Settings.GameId}/profiles/{anna.ProfileId}/logincalendars/monthly_calendar")).Json["progress"]!);
    }

    // Negative days set the clock back. The grant is renewed afterwards so that she signs in at
    // the new time.
    private async Task ComeBackAfter(int days)
    {
        Control.AdvanceClock(TimeSpan.FromDays(days));
        await anna.RefreshGrant();
    }

    /// <summary>What waits, with its coins or diamonds, or its thing.</summary>
    private async Task<string> Waiting()
    {
        // Takes the first currency reward of a group; further ones do not show in the line.
        var sums = (await anna.Get("profilecollects", $"/v3{anna.Game}/collects")).Json.Select(group => $"{group["collectType"]} {group["currencyRewards"]![0]!["amount"]}");
        var items = (await anna.Get("profilecollects", $"/v3{anna.Game}/itemCollects")).Json["itemCollects"]!.Select(item => $"{item["collectType"]} {item["itemTemplateLookupId"]}");
        // Ordinal order makes the line independent of the order in which the backend answers, and
        // puts amounts before names within one type.
        return string.Join(", ", sums.Concat(items).Order(StringComparer.Ordinal));
    }
}
