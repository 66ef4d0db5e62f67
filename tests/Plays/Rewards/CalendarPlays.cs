/*
 * Plays the monthly login calendar and the greetings around it: registering, claiming goals,
 * skipping days for diamonds, children awaiting a parent's yes, and the hints about daily gifts. A
 * play usually sets the backend's clock with GoTo, lets a player enter, and chains clicks with
 * checks of texts and balances. Between steps it steers the backend, which can answer late, lose
 * an answer, or grant things while the game runs. The helpers at the end close the news, pick a
 * goal once its row has come to rest, and collect gifts without walking. The clock belongs to the
 * town, so it is moved on between visits to bring the next day or month.
 */
using Engine;
using Engine.Input;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Net;
using Zephra.Rewards;

namespace Plays.Rewards;

public sealed class CalendarPlays : IDisposable
{
    /// <summary>Always the same one, since some rewards come in turn.</summary>
    private const int Year = 2027;

    private readonly Town town = new(greetsPlayers: true);

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_guest_is_led_from_the_calendar_to_her_welcome_and_buys_her_way_to_the_first_item()
    {
        // GoTo adds the gap between the backend's present time and noon of the wanted day. Within
        // a play the dates run forwards, and the first one is set before the player enters, so
        // that her first login counts for that day.
        GoTo(3, 1);
        var anna = town.Newcomer("Anna").SignsUp().StandsIn();

        anna.Clicks("Rewards").Sees("Daily bonus").Clicks("Calendar").Sees("March rewards").Sees("what you reach waits for you").Shows("calendar");
        anna.Clicks("Register now").Sees("your calendar rewards").Sees("100 coins").Registers().Clicks("Back").DoesNotSee("March rewards");
        anna.Sees("Welcome!").Clicks("Claim").Clicks("Later").Owns(600, fame: 0).DoesNotSee("Just in case").Clicks("Rewards").Clicks("Calendar");

        // The first day's goal pays 20 coins, which takes her from 600 to 620.
        anna.SeesFlying("Flying coin", () => anna.Clicks("Claim")).Owns(620, fame: 0).Sees("Skip days");
        anna.Clicks("Info").Sees("don't have to be in a row").Shows("calendar-rules").Clicks("Got it!");

        // She has been here on one day, so the goal of 20 lies 19 days off, more than her diamonds
        // pay for.
        GoesToGoal(anna, 20).Clicks("20 days").Sees("Days to go: 19").Shows("calendar-goal");
        // Answers half a second late keep the first request open while the second click of the
        // double click falls. Exactly one BuyHardCoinsPopup may come of it. The delay goes back to
        // zero afterwards, so that later steps are not slowed.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(0.5));
        anna.DoubleClicks("BuyDays").Sees("You need more diamonds").Finds(() => App.Scenes.FindAll<BuyHardCoinsPopup>().Count == 1);
        town.Backend.AnswerAfter(TimeSpan.Zero);
        anna.Clicks("Not now").DoesNotSee("You need more diamonds").Clicks("Back").DoesNotSee("Days to go");

        // Goal 6 less the one day she has leaves 5 days to skip. The purchase changes only her
        // diamonds; the scarf comes with the claim that follows.
        GoesToGoal(anna, 6).Clicks("Skip days").Sees("Days to skip: 5").Clicks("BuyDays").Owns(620, fame: 0, diamonds: 5).DoesNotSee("Days to skip");
        anna.Clicks("Claim").Sees("Your reward").Shows("calendar-item").Clicks("Claim").DoesNotSee("Your reward").Sees("Skip days").Shows("calendar-bought");
        // Until goes on asking while the function returns a text, which says what is still
        // lacking, and is content with null.
        anna.Until(() => anna.Has("neckaccessory_scarf") ? null : "has no scarf").Owns(620, fame: 0, diamonds: 5).ClosesTheGame();

        GoTo(3, 2);
        anna.StartsTheGame().ClicksFloor(2, -3).Sees("March rewards").Clicks("Back");
        // The argument is worked out before ClosesTheNews runs, so the offer is seen and closed
        // first and the news after it. IsDone then shows that no further greeting is due.
        ClosesTheNews(anna.Sees("Welcome offer").Shows("first-room-offer").Clicks("Back")).Finds(() => InitialPopupsProcess.IsDone);
    }

    [Fact]
    public void Rewards_wait_for_a_child_and_no_days_are_sold_to_her_until_her_parents_say_yes()
    {
        GoTo(3, 1);
        var eva = town.Child("Evalina");
        eva.Clicks("Rewards").Clicks("Calendar").Sees("until your parents say yes").Shows("calendar-child");
        eva.Clicks("Info").Sees("don't have to be in a row").DoesNotSee("with diamonds").Sees("is kept until you can claim it").Shows("calendar-child-rules").Clicks("Got it!");
        eva.Clicks("Ask my parents").Sees("To claim this reward").GivesParentsAddress("mum@example.com").Sees("Waiting for a yes").Shows("calendar-waiting");
        // A child may look at a later goal and its 5 days to go, but BuyDays must be missing.
        GoesToGoal(eva, 6).Clicks("6 days").Sees("Days to go: 5").Sees("For later").DoesNotSee("BuyDays").Shows("calendar-child-goal").Clicks("Back").DoesNotSee("Days to go");

        // Who reads the no at her click is not told of it once more.
        town.Backend.RefuseAsParent(eva.ProfileId);
        GoesToGoal(eva, 1).Clicks("Kept for you").Sees("To claim this reward").Sees("would like you to wait").Shows("calendar-refused").Clicks("OK").Clicks("Back").DoesNotSee("March rewards");
        // Five seconds give a second notice of the refusal time to turn up before its absence is
        // checked.
        eva.Waits(5).DoesNotSee("Not yet").Clicks("Rewards").Clicks("Calendar").Sees("March rewards");

        GoTo(4, 1);
        // The month turns while her game is running, so HearsTheTime must come before April is
        // looked for. The 20 coins are March's first goal, which she could not claim without her
        // parents.
        eva.HearsTheTime().Sees("April rewards").Sees("20 coins from March are waiting for you.").Shows("calendar-kept");

        town.Backend.AcceptTermsAsParent(eva.ProfileId);
        // ClicksOn follows the claim at once. The claim makes way for Skip days, and clicks meant
        // for the one must not open a purchase through the other.
        GoesToGoal(eva, 1).DoesNotSee("waiting for you").Clicks("Claim").Does(ClicksOn).DoesNotSee("Days to skip").Sees("Skip days");
        eva.Clicks("Back").Clicks("OK").Sees("Welcome!").Clicks("Claim").Clicks("Rewards").Sees("Your days with us").Shows("rewards-from-calendar");

        // Whoever paused between two clicks would mean what she clicks.
        static async Task ClicksOn()
        {
            // Eight presses a quarter of a second apart go on for about two seconds.
            for (var more = 0; more < 8; more++)
            {
                Aim.Press();
                // The button stays down for a frame, so that the game can notice the press before
                // the release.
                await App.Loop.NextFrame();
                App.Input.FeedButton(0, down: false);
                await App.Loop.Seconds(0.25);
            }
        }
    }

    [Fact]
    public void The_clothes_of_a_code_and_a_new_badge_greet_the_player_in_his_next_first_room()
    {
        GoTo(2, 1);
        var anna = town.Registered("Anna").Sees("Welcome!").Clicks("Claim").Clicks("Later").DoesNotSee("Just in case");
        anna.Clicks("Settings").Clicks("Use a code").Types("DENIM-2026", into: "code");
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(0.5));
        // Both conditions are needed: with a request still under way, a second popup could yet
        // follow the one that is counted.
        anna.DoubleClicks("Get my gift").Sees("Who are the clothes for?").Finds(() => !HttpRequest.IsAnyUnderWay && App.Scenes.FindAll<SelectGenderPopup>().Count == 1);
        town.Backend.AnswerAfter(TimeSpan.Zero);
        anna.Clicks("Claim");
        // The renderer shows that the clothes have arrived. She leaves without taking them, and
        // the badge is granted just before she closes the game, so both are left for her next
        // start.
        anna.Finds(() => App.Scenes.Find<VipItemCollectsRenderer>() != null);
        town.Backend.GrantAchievement(anna.ProfileId, nameof(AchievementKey.Superstar_Bronze));
        anna.ClosesTheGame();

        GoTo(3, 1);
        anna.StartsTheGame().Sees("Your reward").Finds(() => App.Scenes.Find<VipItemCollectsRenderer>() != null).Shows("first-room-item").Clicks("Claim");
        // Taking the jacket makes way for the badge, and the badge for the calendar and the gift
        // of the week. IsDone at the end proves that the queue has run out.
        anna.Until(() => anna.Has("girl_jacket_denim") ? null : "has no jacket").Sees("A new badge!").Shows("first-room-badge").Clicks("Hooray!");
        anna.Sees("March rewards").Clicks("Back").Sees("Gift of the week").Clicks("Back").Finds(() => InitialPopupsProcess.IsDone);
    }

    [Fact]
    public void A_player_who_comes_back_late_in_the_month_is_greeted_once_a_day_and_claims_every_goal()
    {
        GoTo(2, 1);
        var ben = town.Newcomer("Benny", onPhone: true).SignsUp().StandsIn().Finds(() => InitialPopupsProcess.IsDone);
        ben.Clicks("Rewards").Clicks("Calendar").Sees("February rewards").Clicks("Register now").Sees("Keep your avatar!").Registers().Clicks("Back").Sees("Welcome!");
        town.Backend.Grant(ben.ProfileId, "hard", 20);
        ben.ClosesTheGame();
        GoTo(3, 28);
        ben.StartsTheGame().Sees("March rewards").ExpectsErrors("ordered", "ClaimLoginCalendarRewardRequest", "/goals/");
        // The answer to the claim is lost once. Ben must still end with 520 coins, his 500 plus
        // one payment of 20, and not be paid again when the claim is repeated.
        town.Backend.LoseAnswerOnce("/goals/");
        ben.Clicks("Claim").Owns(520, fame: 0, diamonds: 30).Sees("Skip days").Clicks("Back").DoesNotSee("March rewards");
        // The waiting rewards bring 180 coins, 400 fame and 4 diamonds in one go, and that fame is
        // what lifts his level.
        ben.Sees("Your rewards").Clicks("Claim all").Clicks("Claim").Sees("Leg warmers").Owns(700, fame: 400, diamonds: 34).Clicks("Claim").DoesNotSee("Your reward");
        ben.Sees("Level up!").Clicks("OK").DoesNotSee("Level up!");

        // What he has seen does not come again.
        ClosesTheNews(ben).Sees("Just in case").Clicks("Later").Finds(() => InitialPopupsProcess.IsDone).Restarts().StandsIn().Finds(() => InitialPopupsProcess.IsDone).ClosesTheGame();

        GoTo(3, 29);
        // The 28th and 29th make two days, and the next goal is 4, so 2 days are to be skipped.
        ben.StartsTheGame().Sees("March rewards").Clicks("Skip days").Sees("Days to skip: 2").Clicks("Back").DoesNotSee("Days to skip").Shows("calendar-phone");
        ben.Clicks("Back").Sees("Daily bonus").Restarts().Sees("Daily bonus").DoesNotSee("March rewards").Clicks("Calendar");

        // With two days reached and only the 30th and 31st to come, he can get to 4 by himself, so
        // 20 has to be bought.
        GoesToGoal(ben, 20).Clicks("20 days").Sees("too few days left in March").Shows("calendar-too-late");
        town.Backend.LoseAnswerOnce("/skip/");
        // From 2 days to 20 are 18 days at one diamond each: 34 less 18 leaves 16. The lost answer
        // must not make him pay twice.
        ben.ExpectsErrors("ordered", "SkipLoginCalendarDaysRequest", "/skip/").Clicks("BuyDays").Owns(700, fame: 400, diamonds: 16).DoesNotSee("too few days");

        // Only goal 4 is chosen by hand. The later claims rely on the calendar moving on to the
        // next open goal by itself.
        GoesToGoal(ben, 4);
        // These are the goals left after day 1, in rising order, and whether a thing is handed
        // over in a popup.
        foreach (var (day, isItem) in (ReadOnlySpan<(int, bool)>)[(4, false), (6, true), (9, false), (11, true), (13, false), (16, false), (20, true)])
        {
            ben.Clicks("Claim");
            // The popup of an item has to be gone before the next Claim can be reached.
            if (isItem)
                ben.Sees("Your reward").ClicksAt(270, 950).DoesNotSee("Your reward");
            // Waiting for this very goal to be claimed keeps the next click from falling on the
            // goal before it.
            ben.Finds(() => App.Scenes.Find<LoginCalendarView>()!.ViewModel!.GoalViewModels.Exists(
                goal => goal.TargetValue == day && goal.Status == LoginCalendarGoalState.Claimed));
        }

        // The goals claimed in the loop add 300 coins to his 700.
        ben.Sees("you have every reward").Owns(1000, fame: 400, diamonds: 16).Shows("calendar-complete").Clicks("Continue").DoesNotSee("March rewards");
        ben.Finds(() => RewardCenterNotificationController.Instance.IsShowingNotifications());
        // From noon on the 29th to the end of the 31st are 2 days and 12 hours. The clock has run
        // on a little since noon, so 11 full hours are shown.
        ben.Clicks("Rewards").Sees("Something new is waiting").Clicks("Calendar").Sees("April rewards").Sees("2d 11h").Shows("calendar-next-month");
        ben.Clicks("Back to March").Sees("you have every reward");
    }

    [Fact]
    public void A_new_player_is_told_of_the_daily_gifts()
    {
        GoTo(3, 1);
        var cleo = town.Newcomer("Cleo").SignsUp().StandsIn().SeesGifts(6);

        // The assignment sits inside the condition: it happens once the guide exists, and its
        // value of 0.1 is greater than 0, so Finds is satisfied. The short times spare the play
        // the usual wait.
        cleo.Finds(() => App.Scenes.Find<DailyPickupIntroductionViewController>() is { } guide && (guide.FirstGiftTimeout = guide.FinalPanelOpenDelay = 0.1f) > 0);
        cleo.Sees("Psst, look around!").Shows("gifts-hint").Presses(Key.Enter).DoesNotSee("Daily gifts").Waits(1).Restarts().Sees("March rewards").Clicks("Back").Sees("Daily bonus").Clicks("Back").DoesNotSee("Daily bonus");
        // The restart brought a new guide, so its times are shortened again. Eight seconds are
        // then ample for a hint, which must not come twice on one day.
        ClosesTheNews(cleo).Finds(() => App.Scenes.Find<DailyPickupIntroductionViewController>() is { } guide && (guide.FirstGiftTimeout = guide.FinalPanelOpenDelay = 0.1f) > 0).Waits(8).DoesNotSee("Psst, look around!");

        // The list is kept from before the first gift is taken, so its positions stay the same for
        // the steps below.
        var gifts = cleo.SeesGifts(6).Gifts;
        cleo.Finds(() => (UnaskedPopups.Pause = 600) > 0);
        cleo.GoesFor(gifts[0]).Sees("You found a gift!").Shows("gifts-first").Clicks("Got it!").DoesNotSee("Daily gifts");
        // One gift by hand, three by PickUpThreeGifts and one more make five, and that already
        // counts as all. The sixth is the one for VIPs.
        cleo.Does(PickUpThreeGifts).GoesFor(gifts[1]).Sees("You found them all!").Shows("gifts-all").Clicks("Got it!").Finds(() => App.Scenes.Find<DailyPickupIntroductionViewController>() is null);

        cleo.ClosesTheGame();
        GoTo(3, 2);
        cleo.StartsTheGame().Sees("March rewards").Clicks("Back").Sees("Daily bonus").Clicks("Back").DoesNotSee("Daily bonus");
        // A new day brings six new gifts and its own wording of the hint.
        cleo.Finds(() => App.Scenes.Find<DailyPickupIntroductionViewController>() is { } guide && (guide.FirstGiftTimeout = 0.1f) > 0).Sees("New gifts are waiting!");
    }

    [Fact]
    public void Who_leaves_before_she_is_told_of_the_gifts_is_told_at_the_next_one()
    {
        GoTo(3, 1);
        var dora = town.Newcomer("Dora").SignsUp().StandsIn().SeesGifts(6);

        // She restarts as soon as the gift is gone, before its message has been seen.
        dora.GoesFor(dora.Gifts[0]).SeesGifts(5).Restarts().Sees("March rewards").Clicks("Back").Sees("Daily bonus").Clicks("Back").DoesNotSee("Daily bonus");
        // Gifts is read here only after five have been seen, so the first entry is one that is
        // still unopened.
        ClosesTheNews(dora).SeesGifts(5).GoesFor(dora.Gifts[0]).Sees("You found a gift!").Clicks("Got it!").DoesNotSee("Daily gifts");
    }

    [Fact]
    public void Who_has_left_the_tour_is_told_that_there_are_gifts()
    {
        GoTo(3, 1);
        var emil = town.Newcomer("Emil").SignsUp().StandsIn().ClicksTheHost().Clicks("Ready, steady, slow!").Clicks("Explore").Clicks("Accept").Sees("Zoom with the mouse wheel");

        // During the tour the hint must hold back, even though its time is long up after five
        // seconds.
        emil.Finds(() => App.Scenes.Find<DailyPickupIntroductionViewController>() is { } guide && (guide.FirstGiftTimeout = 0.1f) > 0).Waits(5).DoesNotSee("Psst, look around!");
        // Joining another room takes him out of the tour, and the hint held back until then
        // appears.
        emil.Does(static () => new RoomJoiner().JoinRoom("basic_beach")).Sees("Psst, look around!");
    }

    private static Player ClosesTheNews(Player player) => player.Sees("Who will you be today?").Clicks("close").DoesNotSee("Who will you be today?");

    /// <summary>Spares the walks.</summary>
    private static async Task PickUpThreeGifts()
    {
        // The claims go through PickupManager with one and the same reward. Each is awaited before
        // UpdatePickup tells the game of it, so the three count one after another.
        var daily = (await PickupManager.Instance.GetActiveTimeLimitedRewards(default)).Find(reward => reward.Id == PickupManager.DailyPickupKey)!;
        for (var i = 0; i < 3; i++)
        {
            await PickupManager.Instance.ClaimTimeLimitedRewards(ServiceHelper.CurrentProfileId, daily.Id, daily, default);
            PickupManager.Instance.UpdatePickup(daily);
        }
    }

    /// <summary>Clicks its marker, and waits until the row of goals stands still.</summary>
    private static Player GoesToGoal(Player player, int day) => player.Clicks($"{day}").Finds(() =>
        App.Scenes.Find<LoginCalendarView>()!.ViewModel!.SelectedGoalModel!.TargetValue == day && !App.Tweens.IsTweening(App.Scenes.Find<LoginCalendarRewardsView>()!.Container));

    /// <summary>To the noon of a day in that year.</summary>
    private void GoTo(int month, int day) => town.Backend.AdvanceClock(new DateTimeOffset(Year, month, day, 12, 0, 0, TimeSpan.Zero) - town.Backend.Now);
}
