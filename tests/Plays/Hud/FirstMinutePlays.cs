/*
 * Checks which notices come by themselves when somebody starts the game, stays past midnight or
 * enters another room, and in which order. GoTo and the backend's clock choose the day, and
 * DismissesNotices closes what comes and returns the names in the order of their coming, which the
 * plays compare with the constants below. UnaskedPopups.Pause decides whether notices that wait
 * for a pause are among them. A player who is to come on a later day has to close the game before
 * the clock is moved.
 */
using System.Globalization;
using Engine;
using LocalBackend;
using Vyx2.Quests;
using Vyx2.Quests.Seasons;
using Vyx2.Rooms;
using Zephra.Core;
using QuestState = Vyx2.Quests.Seasons.QuestState;

namespace Plays;

/// <summary>What comes unasked in the first minute of a day, and in which order.</summary>
public sealed class FirstMinutePlays : IDisposable
{
    /// <summary>
    /// This and the next five are the names under which DismissesNotices reports the notices, so
    /// they must match what the game calls them.
    /// </summary>
    private const string Prize = "Reward";
    private const string Calendar = "LoginCalendar";
    private const string Story = "Conversation of the season";
    private const string News = "Frame";
    private const string Rewards = "Reward centre";
    private const string Season = "Season begins";

    /// <summary>
    /// Here the players are greeted, as the greetings are what is tested.
    /// </summary>
    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true, HasResidents = true } }, greetsPlayers: true);

    public void Dispose() => town.Dispose();

    /// <summary>
    /// The dates differ in one thing: on the first of February the rewards come before the news, on
    /// the other two days after them.
    /// </summary>
    [Theory]
    [InlineData("2027-02-01", new[] { Calendar, Story, Rewards, News, Season })]
    [InlineData("2027-03-28", new[] { Calendar, Story, News, Rewards, Season })]
    [InlineData("2027-12-29", new[] { Calendar, Story, News, Rewards, Season })]
    public void Whoever_comes_hears_at_once_what_he_has_won_and_what_is_new_and_then_plays(string date, string[] today)
    {
        // Who has been away for almost a year signs in anew.
        var friend = town.Registered("Anna").ExpectsErrors("invalid_grant");
        // Kept while the game is open, as the prize is added for this id after it is closed.
        var id = friend.ProfileId;
        friend.ClosesTheGame();
        // Benny signs up on the day before, so that he is no newcomer on the date itself and gets
        // the greetings of a new day.
        GoTo(date, daysBefore: 1);
        var guest = town.Newcomer("Benny").SignsUp().StandsIn().ClosesTheGame();
        GoTo(date);
        town.Backend.AddCollect(id, "Competition", coins: 50);

        // Somebody who has just signed up is left in peace: nothing at all may come.
        Assert.Equal([], Greets(town.Newcomer("Clara").SignsUp().StandsIn(), $"{date}-newcomer"));
        Assert.Equal(today, Greets(guest.StartsTheGame(), $"{date}-guest"));
        // Only Anna has won something, and her prize comes before everything that the guest sees
        // too.
        Assert.Equal([Prize, .. today], Greets(friend.StartsTheGame(), $"{date}-friend"));
    }

    [Fact]
    public void Who_stays_in_her_room_is_greeted_on_each_new_day_like_somebody_who_has_just_come()
    {
        GoTo("2027-03-27");
        town.Backend.AdvanceToMidnight(TimeSpan.FromMinutes(4));
        // The condition sets the pause and is true at once, so Finds serves here to run the
        // assignment inside the game.
        var clara = town.Newcomer("Clara").SignsUp().StandsIn().Finds(() => (UnaskedPopups.Pause = 120) > 0);

        town.ComesToMidnight();
        Assert.Equal([Calendar, Story, News, Rewards, Season], clara.LearnsTheTime().DismissesNotices("stays-overnight"));

        town.ComesToMidnight();
        // With the pause at 0 the conversation is no longer held to its place among the first and
        // comes last. The news of the day before is not repeated.
        Assert.Equal([Calendar, Rewards, Season, Story], clara.LearnsTheTime().Finds(() => (UnaskedPopups.Pause = 0) == 0).DismissesNotices("stays-for-two-nights"));
    }

    [Fact]
    public void Who_plays_on_into_a_festival_is_told_of_it_in_his_next_room()
    {
        // The id of the prop in the room that leads to the beach.
        const int ToBeach = 40;
        GoTo("2027-10-21");
        town.Backend.AdvanceToMidnight(TimeSpan.FromMinutes(4));
        var anna = town.Registered("Anna").Restarts().StandsIn();
        // Clears away what belongs to the old day, so that the news found later can only be that
        // of the festival.
        anna.DismissesNotices("festival-before");

        town.Backend.AdvanceToMidnight(TimeSpan.Zero);

        // The festival begins while she stands in the room, and entering the next one is what
        // brings the news.
        Assert.Contains(News, anna.ClicksProp(ToBeach).StandsIn("basic_beach").DismissesNotices("festival-begins"));
    }

    [Fact]
    public void Who_has_no_line_when_a_festival_begins_is_told_of_it_later()
    {
        GoTo("2027-10-21");
        town.Backend.AdvanceToMidnight(TimeSpan.FromMinutes(4));
        var anna = town.Registered("Anna").ExpectsErrors("").Restarts().StandsIn();
        anna.DismissesNotices("festival-before");

        // She sleeps through midnight, so the news cannot come at the change of day itself. The
        // ten seconds leave time for it to come once she stands in a room again.
        Assert.Contains(News, anna.SleepsOverMidnight().StandsIn().Waits(10).DismissesNotices("festival-after-sleep"));
    }

    [Fact]
    public void The_hosts_bubble_goes_with_him()
    {
        var clara = town.Newcomer("Clara", onPhone: true).SignsUp().StandsIn();

        // Chance decides where she comes in, which may be too far from him.
        clara.ClicksFloor(-2.5f, -2.5f).Finds(() => IsBubbleShown());

        // From here the host is too far away, so his bubble has to vanish with him.
        clara.ClicksFloor(6, 2).Finds(() => !IsBubbleShown()).Picture("host-out-of-sight");

        // A bubble that is missing counts as hidden, just like one that is scaled down to zero.
        static bool IsBubbleShown() => App.Scenes.Find<PlimDorroSpeechBubbleAnimator>() is { RectTransform.LocalScale.X: > 0 };
    }

    [Fact]
    public void Each_player_of_a_machine_is_introduced_to_the_season_once_a_day()
    {
        town.Backend.AdvanceToSeason("lost-echo");
        // Berta plays on this machine first, so the machine already knows her when she logs in
        // again below.
        town.Registered("Berta").Restarts().StandsIn().ClosesTheGame();
        var anna = town.Registered("Anna").Restarts().StandsIn();
        Assert.Contains(Season, anna.DismissesNotices("season-first-player"));
        // The same player on the same day: a restart must not bring the introduction back.
        Assert.DoesNotContain(Season, anna.Restarts().StandsIn().DismissesNotices("season-first-player-again"));

        anna.Clicks("Settings").Clicks("Log out").Clicks("Accept").Sees("Hello again!").Clicks("Somebody else").Clicks("Log in").LogsIn("Berta").Finds(() => CurrentMultiplayerChatRoom.Value is { IsActive: true }, "herself in a room");
        // Anna has already seen it on this machine today, yet Berta must still get it, so it has
        // to be remembered for each player.
        Assert.Contains(Season, anna.DismissesNotices("season-second-player"));
    }

    [Fact]
    public void Who_is_new_is_introduced_to_the_season_when_she_has_left_her_first_chapter_of_the_tour()
    {
        town.Backend.AdvanceToSeason("lost-echo");
        var clara = town.Newcomer("Clara").SignsUp().StandsIn().ClicksTheHost().Clicks("Ready, steady, slow!").Clicks("Explore").Clicks("Accept").Sees("Zoom with the mouse wheel");
        // Five seconds in the tour without the season show that it waits, and do not merely catch
        // a moment before it comes.
        Assert.NotEqual(Season, clara.Waits(5).Notice);

        clara.Does(static () => new RoomJoiner().JoinRoom("basic_beach")).StandsIn("basic_beach");
        Assert.Contains(Season, clara.DismissesNotices("season-after-tour"));
    }

    [Fact]
    public void A_grown_up_is_asked_for_an_address_once_a_month()
    {
        const string Question = "Invitation to give an address";
        var anna = town.Registered("Anna").Sees("Welcome!").Clicks("Claim").Sees("Just in case").Clicks("Later").DoesNotSee("Just in case");
        // The question was put off with Later on the first day. After 28 days it must stay away,
        // and 3 days later, 31 in all, it must come again.
        foreach (var (days, isAsked) in (ReadOnlySpan<(int, bool)>)[(28, false), (3, true)])
        {
            anna.ClosesTheGame();
            town.Backend.AdvanceClock(TimeSpan.FromDays(days));
            Assert.Equal(isAsked, anna.StartsTheGame().StandsIn().DismissesNotices($"address-after-{days}").Contains(Question));
        }
    }

    [Fact]
    public void A_level_reached_while_she_was_away_is_celebrated_when_she_is_back()
    {
        var anna = town.Registered("Anna").StandsIn();
        var id = anna.ProfileId;
        anna.ClosesTheGame();
        // The level rises while the game is closed, so the message can only come from comparing on
        // the next start.
        town.Backend.RaiseTo(id, level: 2);

        // The second start shows that the celebration is remembered and comes only once.
        anna.StartsTheGame().Sees("Level up!").Clicks("OK").DoesNotSee("Level up!").Restarts().StandsIn().Waits(4).DoesNotSee("Level up!");
    }

    [Fact]
    public void Other_rewards_wait_until_a_character_has_paid_for_a_task()
    {
        town.Backend.AdvanceToSeason("lost-echo");
        var anna = town.Registered("Anna").StandsIn().Does(() => Moves("echo_purrs", QuestState.Active));
        // Earns a reward beside the task, so that there is something that could be announced and
        // has to wait.
        for (var pet = 0; pet < 3; pet++)
            town.Backend.Count(anna.ProfileId, "petting");
        anna.ClosesTheGame();
        town.Backend.AdvanceClock(TimeSpan.FromDays(1));

        // Nor is a story introduced to who has begun it.
        Assert.Empty(anna.StartsTheGame().StandsIn().DismissesNotices("rewards-wait").Intersect([Rewards, Season]));
        // Once the task is complete, nothing holds the rewards back any longer, and the next start
        // announces them.
        Assert.Contains(Rewards, anna.Does(() => Moves("echo_purrs", QuestState.Complete)).Restarts().StandsIn().DismissesNotices("rewards-come"));
    }

    /// <summary>
    /// Sets the state directly, without playing the task. The quest has to exist in the current
    /// season, as a missing one is not handled.
    /// </summary>
    private static async Task Moves(string id, QuestState state)
    {
        var quests = ServiceLocator.GetInstance<IQuestController>();
        await quests.ChangeQuestState((await quests.GetQuest(id, default))!, state, default);
    }

    /// <summary>All that comes without a pause.</summary>
    private static IReadOnlyList<string> Greets(Player player, string picture)
    {
        // The pause is made long before she stands in the room, so that whatever waits for one
        // does not get into the list.
        var notices = player.Finds(() => (UnaskedPopups.Pause = 120) > 0).StandsIn().DismissesNotices("first-minute-" + picture);
        player.Picture($"first-minute-{picture}-plays");
        player.ClosesTheGame();
        return notices;
    }

    /// <summary>
    /// Moves the clock to noon UTC of the date, less the given days, by the difference from the
    /// backend's present time. For 2027-02-01 and one day before, that is noon on 31 January. The
    /// day has to lie ahead, or the difference is negative.
    /// </summary>
    private void GoTo(string date, int daysBefore = 0) =>
        town.Backend.AdvanceClock(DateTimeOffset.Parse(date + "T12:00Z", CultureInfo.InvariantCulture).AddDays(-daysBefore) - town.Backend.Now);
}
