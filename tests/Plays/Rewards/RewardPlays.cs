/*
 * Plays through rewards as a player meets them: the reward centre with its rows and pages, gift
 * codes, badges, fame, level-ups and the lists of ways to earn. The tests register Anna in a fresh
 * Town, put collects, delays or failures into its backend, act through chained Player calls and
 * then compare her balances and what she sees. Those balances start at 500 coins, 10 diamonds and
 * no fame, and the expected sums build on that. Where timing matters, the delay or the watching is
 * set up before the click that it is meant for.
 */
using Engine;
using Engine.Input;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Net;
using Zephra.Rewards;

namespace Plays.Rewards;

public sealed class RewardPlays : IDisposable
{
    /// <summary>
    /// Id of the room object that takes her from her first room to basic_beach; the popup test asks
    /// for it in code, not by a click.
    /// </summary>
    private const int ToBeach = 40;

    /// <summary>
    /// xUnit creates the class anew for each test, so no balance, collect or ordered failure passes
    /// from one test to the next.
    /// </summary>
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void The_reward_centre_pays_row_by_row_or_all_at_once_and_keeps_what_has_failed()
    {
        var anna = town.Registered("Anna").ExpectsErrors("ordered", "collects/claim");
        var id = anna.ProfileId;
        town.Backend.AddCollect(id, "daily_gift_collects", coins: 50);
        // The double click on Claim must pay once: 500 + 50 = 550, where a second payment would
        // give 600.
        anna.Finds(EndsTheWaitOfTheBubble).Sees("Rewards are waiting!").Clicks("Rewards").Sees("Daily bonus").DoubleClicks("Claim").DoesNotSee("Your rewards").Owns(550, fame: 0);

        // Two collects of one kind and an autograph give 5 + 5 + 20 = 30 fame, the "+30" that is
        // looked for below.
        town.Backend.AddCollect(id, "reaction_WAYD", fame: 5, coins: 2);
        town.Backend.AddCollect(id, "reaction_WAYD", fame: 5, coins: 2);
        town.Backend.AddCollect(id, "autograph", fame: 20, senderId: id, subType: "StarGreeting");
        town.Backend.AddCollect(id, "daily_gift_collects_vip_10", diamonds: 2);
        town.Backend.AddItemCollects(id, "weekly_gift_collects", "headwear_beret");

        anna.Clicks("Rewards").Sees("+30").Sees("Become a VIP").Sees("Sent you: Star Greeting").Shows("reward-centre");

        // The refused claim must leave both sides as they were: the row still says +30 and she
        // still owns 550 coins and no fame.
        town.Backend.FailOnce("collects/claim", 400);
        anna.Clicks("Claim all").Clicks("OK").Sees("+30").Owns(550, fame: 0);
        // Now the same rewards are paid, and once despite the double click: 550 + 2 + 2 = 554
        // coins, 30 fame and 10 + 2 = 12 diamonds.
        anna.SeesFlying("Flying diamond", () => anna.DoubleClicks("Claim all")).Owns(554, fame: 30, diamonds: 12).DoesNotSee("+30");

        // A click at the edge closes the popup without claiming. The item is still owed then, so
        // Claim has to bring the popup back before the beret can be taken and worn.
        anna.Sees("Your reward").Finds(() => App.Scenes.Find<VipItemCollectsRenderer>() != null).ClicksAt(30, 500);
        anna.Finds(() => App.Scenes.Find<VipItemCollectsPopup>() == null).Clicks("Claim").Finds(() => App.Scenes.Find<VipItemCollectsRenderer>() != null);
        anna.Clicks("Claim").DoesNotSee("Your rewards").OpensTheWardrobe().Clicks("My things").Clicks("headwear_beret").Wears("headwear_beret");
    }

    /// <summary>
    /// Serves Finds as a condition that also acts: it is false while no bubble is in the scenes,
    /// and once there is one, it shortens the wait and reports success.
    /// </summary>
    private static bool EndsTheWaitOfTheBubble()
    {
        if (App.Scenes.Find<MainUITopLeftRewardCenterChatBubbleController>() is not { } bubble)
            return false;

        (bubble.InactiveDuration, bubble.Enabled) = (0f, false);
        // The controller was turned off just before, so this turns it on again with no wait left;
        // the assignment itself yields the true that Finds looks for.
        return bubble.Enabled = true;
    }

    /// <summary>
    /// She leaves while the payment is still under way. It must arrive all the same, 500 + 50 + 60
    /// + 1 = 611 coins and 5 fame, and no badge may call her back to it.
    /// </summary>
    [Fact]
    public void Nothing_calls_her_back_to_rewards_that_were_still_being_paid_when_she_left()
    {
        var anna = town.Registered("Anna");
        town.Backend.AddCollect(anna.ProfileId, "daily_gift_collects", coins: 50);
        town.Backend.AddCollect(anna.ProfileId, "weekly_gift_collects_instead", coins: 60);
        town.Backend.AddCollect(anna.ProfileId, "Looks_comment_reward", fame: 5, senderId: anna.ProfileId);
        town.Backend.AddCollect(anna.ProfileId, "autograph", coins: 1, senderId: "gone", subType: "StarGreeting");
        // The heading of the comments must stand without a colon, and the sender id "gone", which
        // belongs to nobody, must read as a player who has left.
        anna.Clicks("Rewards").Sees("Daily bonus").Sees("You have it all already. Here are 60").Sees("Comments on your looks").DoesNotSee("Comments on your looks:").Sees("A player who has left").Shows("reward-centre-instead");

        // Four seconds are long enough for Back to be clicked before the claim is answered.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(4));
        anna.Clicks("Claim all").Clicks("Back").DoesNotSee("Your rewards").Owns(611, fame: 5);
        // While a request is under way, a missing badge would prove nothing, so both conditions
        // have to hold at the same moment.
        anna.Finds(() => !HttpRequest.IsAnyUnderWay && !RewardCenterNotificationController.Instance.IsShowingNotifications(), "no badge");
    }

    /// <summary>
    /// Follows 22 item rows and 45 coin rows through paging, a lost answer and a late calendar,
    /// counting the rows to show that none is dropped or paid twice.
    /// </summary>
    [Fact]
    public void No_reward_is_lost_between_the_pages_or_with_an_answer()
    {
        var anna = town.Registered("Anna").ExpectsErrors("ordered", "ClaimItemCollectsRequest", "/claim");
        var id = anna.ProfileId;
        Assert.False(anna.Has("headwear_beret"));
        town.Backend.AddItemCollects(id, "weekly_gift_collects", [.. Enumerable.Repeat("socks_knee", 21), "headwear_beret"]);
        anna.Clicks("Rewards").Finds(() => Rows() == 10);

        // The first claim gets no answer, so she claims again. One row goes, from 10 to 9, and it
        // is the beret, which was added last and yet stands first.
        town.Backend.LoseAnswerOnce("/claim");
        anna.Clicks("Claim").Finds(() => App.Scenes.Find<VipItemCollectsRenderer>() != null).Clicks("Claim").Finds(() => Rows() == 9);
        Assert.True(anna.Has("headwear_beret"));
        // Of the 22 items one has been claimed, so 21 rows must turn up as she scrolls.
        ScrollsTo(anna, rows: 21);

        for (var i = 0; i < 45; i++)
            town.Backend.AddCollect(id, "autograph", coins: 1);

        // She has come to the end of the first rows before the centre knows of the calendar.
        anna.Does(LetTheCalendarComeLate).Clicks("Back").DoesNotSee("Your rewards").Finds(HasBadge, "the badge of what was left there").Clicks("Rewards").Finds(() => Rows() == 20);
        ScrollsTo(anna, rows: 61);
        // These coins go straight to her balance, 500 + 5 = 505, while the list is only partly
        // loaded; they must not disturb the rows that are still to come.
        town.Backend.Reward(id, coins: 5);
        // The 21 items and 45 autographs make 66 rows. The autographs are worth 45 coins together,
        // so Claim all leads from 505 to 550.
        ScrollsTo(anna.Owns(505, fame: 0), rows: 66).Sees("+45").Shows("reward-centre-paged").Clicks("Claim all").Owns(550, fame: 0);

        static bool HasBadge() => RewardCenterNotificationController.Instance.IsShowingNotifications();

        static int Rows() => App.Scenes.FindAll<RewardCenterRenderer>().Count;

        // The condition turns the wheel itself before it counts, so the list moves on with each
        // look until enough rows are there. The number is a lower bound, and the pointer must be
        // over the list first.
        static Player ScrollsTo(Player player, int rows) =>
            player.PointsAt(640, 400).Until(() => player.TurnsTheWheel(-10).Ask(Rows) is var seen && seen >= rows ? null : $"sees {seen} rows");
    }

    private static Task LetTheCalendarComeLate()
    {
        // The present service is fetched before the new one is registered, so LateCalendar wraps
        // the real calendar and not itself.
        ServiceLocator.GetInstance<IInjector>().Register<ILoginCalendarService>(new LateCalendar(ServiceLocator.GetInstance<ILoginCalendarService>()));
        return Task.CompletedTask;
    }

    [Fact]
    public void Popups_come_one_by_one_and_follow_the_player_from_room_to_room_but_not_past_a_logout()
    {
        var anna = town.Registered("Anna");

        anna.Clicks("Settings").Clicks("Use a code").Types("VIP-WEEK-2026", into: "code").Clicks("Get my gift").Sees("7 days of VIP").Shows("reward-code");
        anna.Does(() =>
        {
            // The task is dropped on purpose: this popup has to queue behind the one that is open,
            // so waiting for it here would hold up the walk to the beach.
            _ = ServiceLocator.GetInstance<IGenericRewardPopups>()
                .Announce(new PopupReward(null, GenericRewardPopupType.competition_reward, new ProgressionCollect { XpReward = 1 }, Claimable: true));
            CurrentMultiplayerChatRoom.Value!.ObjectInteractionRequested(ToBeach);
            return Task.CompletedTask;
        }).StandsIn("basic_beach").Sees("7 days of VIP").DoesNotSee("You won!");

        // Claiming the code's gift lifts her from 500 to 600 coins. The second popup, worth 1
        // fame, has only appeared by then, so her fame is still 0.
        anna.SeesFlying("Flying coin", () => anna.Clicks("Claim")).DoesNotSee("7 days of VIP").Sees("You won!").Owns(600, fame: 0);
        anna.Does(() =>
        {
            // Logs out while "You won!" is open. The check comes after the room is gone and the
            // scene change is over, with a short wait in which the popup could return.
            EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
            return Task.CompletedTask;
        }).Finds(() => CurrentMultiplayerChatRoom.Value is null && !Managers.SceneManager.IsChanging).Waits(0.3).DoesNotSee("You won!");
    }

    [Fact]
    public void A_badge_is_celebrated_once_although_several_talks_have_asked_for_it()
    {
        var anna = town.Registered("Anna");
        town.Backend.GrantAchievement(anna.ProfileId, nameof(AchievementKey.Superstar_Bronze));

        anna.Does(() =>
        {
            // Three requests come in a row, before the first can have been answered by a click.
            // The six seconds after "Hooray!" give a second celebration time to show up.
            for (var talk = 0; talk < 3; talk++)
                ServiceLocator.GetInstance<IGenericRewardPopups>().ShowUnseenAchievements();
            return Task.CompletedTask;
        }).Sees("A new badge!").Clicks("Hooray!").DoesNotSee("A new badge!").Waits(6).DoesNotSee("A new badge!");
    }

    [Fact]
    public void Fame_flies_from_the_shop_and_the_next_level_pays_coins()
    {
        var anna = town.Registered("Anna");
        town.Backend.Reward(anna.ProfileId, fame: 320);

        anna.Owns(500, fame: 320).OpensTheWardrobe().Clicks("handbag_satchel");

        // She leaves before the shop has answered.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(1));
        // The bag costs 85 coins and brings as much fame, 320 + 85 = 405. That reaches the next
        // level, which pays 20 coins, so 435 are left.
        anna.SeesFlying("Flying fame", () => anna.Clicks("BuyBtn").Clicks("Close Button")).Owns(500 - 85 + 20, fame: 405);
        town.Backend.AnswerAfter(TimeSpan.Zero);
        // The watch for the coin starts before she waits for "Level up!", so a coin that flies as
        // the words appear is not missed.
        anna.Clicks("Keep it on").StandsIn().SeesFlying("Flying coin", () => anna.Sees("Level up!")).Clicks("OK");
    }

    [Fact]
    public void The_player_learns_how_to_earn_and_is_led_there()
    {
        var anna = town.Registered("Anna");

        anna.Clicks("Open HowToEarnGlintCoins Button").Sees("Find the gifts").Shows("earn-coins");

        GoesFrom("Reach the next level");
        anna.Sees("Go shopping").Clicks("diamonds tab").Sees("Open the golden gift").DoesNotSee("Get a pack").Shows("earn-diamonds");
        // The third "Go" in sight belongs to the calendar, so two are skipped.
        anna.Clicks("coins tab").Sees("Come back every day").Clicks("Go", skip: 2).DoesNotSee("How to earn").Sees("A reward is waiting in your calendar!").Shows("reward-centre-calendar").Presses(Key.Escape);

        anna.Clicks("Open HowToEarnFame Button");
        GoesFrom("Collect hearts");
        anna.DoesNotSee("How to earn").Sees("Create").Shows("earn-hearts");

        // The row stands further below, and its button is the second one in sight then.
        void GoesFrom(string words) => anna.PointsAt("Find the gifts").TurnsTheWheel(-8).PointsAt(words).Clicks("Go", skip: 1);
    }

    /// <summary>
    /// Stands in front of the real calendar and holds back just the reading of it; claims and
    /// bought days are passed on at once.
    /// </summary>
    private sealed class LateCalendar(ILoginCalendarService calendars) : ILoginCalendarService
    {
        public async Task<LoginCalendar> GetLoginCalendar(CancellationToken token)
        {
            // Waits on the game's loop, and the caller's token ends this wait as well as the
            // request after it.
            await App.Loop.Seconds(3, token);
            return await calendars.GetLoginCalendar(token);
        }

        public Task<string> ClaimLoginCalendarReward(string goalId, CancellationToken token) => calendars.ClaimLoginCalendarReward(goalId, token);

        public Task BuyDays(int targetDays, CancellationToken token) => calendars.BuyDays(targetDays, token);
    }
}
