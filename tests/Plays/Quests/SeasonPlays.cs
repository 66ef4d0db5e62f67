/*
 * Plays the monthly stories against a local backend whose season is switched on. Each test moves
 * the backend to a named season before it registers a player, then either clicks through the talks
 * or skips ahead by setting quest states. Moves changes a state through the game's own quest
 * controller, while deeds, rewards and the clock are set on the backend. ClicksThingAt turns the
 * name of a place into a click on the prop there, and Awaits holds a test until a quest has
 * reached its phase, which matters wherever the next talk depends on it.
 */
using Engine;
using Engine.Input;
using LocalBackend;
using Vyx2.Hud;
using Vyx2.Quests;
using Vyx2.Quests.Seasons;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Shops;
using QuestState = Vyx2.Quests.Seasons.QuestState;

namespace Plays.Quests;

public sealed class SeasonPlays : IDisposable
{
    private const int StatueId = 120;

    /// <summary>
    /// xUnit makes a new instance for each test, so a moved clock, a balance or a refused request
    /// does not reach the next one.
    /// </summary>
    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true } });

    public void Dispose() => town.Dispose();

    [Fact]
    public void The_host_has_a_word_to_add_when_a_talk_that_began_by_itself_has_moved_its_quest_on()
    {
        town.Backend.AdvanceToSeason("night-knitter");
        // The host's words are put into the model of the running game, so this comes after the
        // restart and before the talk is clicked to its end.
        var anna = town.Registered("Anna").Restarts().StandsIn().Does(LetsTheHostAddAWord);

        // Four pages, each with one answer that leads on. The pause keeps a click from landing on
        // the page that is just going away.
        for (var page = 0; page < 4; page++)
            anna.Clicks("Answer that leads on").Waits(1);
        anna.Sees("Where to?");
    }

    private static async Task LetsTheHostAddAWord()
    {
        // The events may not have arrived yet, so Find gives null until the talk is among them. It
        // throws if two events share that talk.
        await App.Loop.Until(() => Find() is not null);
        var record = Find()!;
        // Find returns the interface, so the values are written by reflection through the class
        // behind it. The text key is borrowed from the world map, which is why the test then
        // expects "Where to?".
        typeof(SeasonalEventModel).GetProperty(nameof(record.HostLocale))!.SetValue(record, "VYX2_WORLDMAP_TITLE");
        typeof(SeasonalEventModel).GetProperty(nameof(record.HostImage))!.SetValue(record, "host_face");

        static ISeasonalEventModel? Find() =>
            ServiceLocator.GetInstance<ISeasonalEventController>().GetGlobalSeasonalEvents().SingleOrDefault(told => told.Conversation == "knitter_talk_1");
    }

    [Fact]
    public void Mufflin_asks_for_help_with_the_thread_and_pays_for_it()
    {
        town.Backend.AdvanceToSeason("night-knitter");
        var anna = town.Registered("Anna").Restarts();
        anna.Sees("The lamp is wearing a scarf!").Clicks("Who did that?").Clicks("Any clues?").Clicks("Where is he?").Clicks("On my way!").DoesNotSee("PlimDorro");
        anna.Finds(() => RoomViewer.Instance!.GetAllProps().Exists(prop => prop.Name == "mufflin")).Shows("season-plaza");

        ClicksThing("Inspector Mufflin").Sees("Mufflin").Sees("Aha, you have two feet!").Shows("season-talk").Clicks("So have you!").Clicks("Was it good?");
        // The talk has to stay on its page while the window turns narrow and upright and then wide
        // again, as the next answers are clicked on that same page.
        anna.ResizesTheWindow(540, 960).Sees("A bit stripy").Shows("season-talk-phone").ResizesTheWindow(1280, 720);
        anna.Clicks("I believe you").Clicks("Follow the thread!").Sees("click five things that wear wool").Picture("season-task");
        ClicksThing("Inspector Mufflin").Clicks("What's in your coat?").Sees("I only take pompoms").Shows("season-shop").Clicks("Choose").Waits(1).Picture("season-thing");
        anna.Clicks("Close card").Clicks("See you!").DoesNotSee("I only take pompoms");
        ClicksThing("Lamp by the inspector").Clicks("On I go!").Sees("1 of 5 done!").Picture("season-count");

        // A click on the cat itself counts, too.
        anna.Finds(() => RoomViewer.Instance!.ObjectAt(Aim.MiddleOfProp(StatueId)) is { Name: "knot" }, "that the cat wears the knot");
        // The lamp was the first of five, so these four complete the thread: 1 + 4 = 5. Each
        // message must be gone before the next place is clicked.
        foreach (var place in (string[])["Knot at the cat", "Pot by the club", "Knot at the whale", "Knot at the teapot"])
            ClicksThing(place).Clicks("On I go!").DoesNotSee("On I go!");

        // The last click must have reached the quest before Mufflin is asked, or he would not yet
        // speak of five knots.
        Awaits(anna, "knitter_thread", QuestPhase.FullyProgressed);
        ClicksThing("Inspector Mufflin").Sees("Five knots!").Shows("season-reward").Clicks("Thank you!").Sees("And a hat").Shows("season-present");
        anna.Clicks("Thank you!").Sees("Your reward").Picture("season-hat");

        Player ClicksThing(string place) => ClicksThingAt(anna, place);
    }

    [Fact]
    public void A_reward_that_was_refused_waits_on_its_page()
    {
        town.Backend.AdvanceToSeason("night-knitter");
        var anna = town.Registered("Anna").ExpectsErrors("ordered", "Failure in", "Failed");
        Moves(anna, "knitter_thread", QuestState.Active);
        // The same five parts that are clicked one by one in the test above, completed here
        // directly so that the reward is all that is left.
        foreach (var part in (string[])["lamp", "whale", "teapot", "pot", "cat"])
            Moves(anna, "knitter_thread_" + part, QuestState.Complete);
        ClicksThingAt(anna, "Inspector Mufflin").Sees("Five knots!");

        // Set while the reward page is open, so that the refusal hits the request of "Thank you!".
        // It happens once: the first click brings the page back, the second one is paid.
        town.Backend.FailOnce("knitter_thread/state", 400);
        anna.Clicks("Thank you!").Sees("try again in a moment").Clicks("OK").Sees("Five knots!").Clicks("Thank you!").Sees("And a hat");
        Awaits(anna, "knitter_thread", QuestPhase.Awarded);
    }

    /// <summary>The answer lies over the buttons that open shop and wardrobe.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_second_click_on_a_last_answer_opens_nothing_behind_it(bool onPhone)
    {
        town.Backend.AdvanceToSeason("night-knitter");
        var anna = ClicksThingAt(town.Registered("Anna", onPhone), "Inspector Mufflin").Clicks("Who did that?").Clicks("Any suspects?");
        anna.Clicks("So have you!").Clicks("Was it good?").Clicks("I believe you").DoubleClicks("Follow the thread!").DoesNotSee("Follow the thread!");

        // Two seconds give a shop or wardrobe time to open; checked at once, the calm could come
        // before it.
        anna.Waits(2).StandsIn().Finds(() => Notices.IsCalm);
    }

    [Fact]
    public void A_pet_that_was_bought_for_pompoms_comes_along()
    {
        town.Backend.AdvanceToSeason("night-knitter");
        var anna = town.Registered("Anna");
        // Mufflin opens his coat only to someone whose thread has begun, so the quest is made
        // active before he is clicked.
        Moves(anna, "knitter_thread", QuestState.Active);
        town.Backend.Reward(anna.ProfileId, pompoms: 60);
        anna.Finds(() => RoomViewer.Instance!.GetAllProps().Exists(prop => prop.Name == "mufflin"));

        // Passes over seven of the goods and chooses the eighth, which the test expects to be a
        // pet.
        ClicksThingAt(anna, "Inspector Mufflin").Clicks("What's in your coat?").Clicks("Choose", skip: 7).Clicks("BuyBtn");

        anna.Finds(() => Engine.App.Scenes.Find<PetAI>() is { IsMyPet: true }).Clicks("See you!").Waits(1).Shows("season-pet");
    }

    [Fact]
    public void Whoever_has_greeted_somebody_before_Mufflin_asks_for_it_need_not_wait_for_the_next_greeting()
    {
        town.Backend.AdvanceToSeason("night-knitter", day: 10);
        var anna = town.Registered("Anna");
        // Counted before the quest for greetings is given. The two tasks that follow lead up to
        // that quest, so the talk at the beach gives it with its one greeting already done.
        town.Backend.Count(anna.ProfileId, "greeting");
        FollowsTheThread(anna, ("knitter_tourist", "emote wave"), ("knitter_juice", "buy juice"));

        anna.Does(() => ChatRoomManager.Instance.RequestRoom("basic_beach", default)).StandsIn("basic_beach");
        ClicksThingAt(anna, "Mufflin at the beach").Clicks("Nothing, I think").Clicks("Maybe she is kind").Clicks("I'm ticklish!").Sees("One hello!");
        Awaits(anna, "knitter_hellos", QuestPhase.FullyProgressed);
        ClicksThingAt(anna, "Mufflin at the beach").Sees("It does tickle!").Shows("season-greeted-before");
    }

    [Fact]
    public void Ottilie_stays_on_the_isle_until_she_gets_her_jumper()
    {
        town.Backend.AdvanceToSeason("night-knitter", day: 10);
        var anna = town.Registered("Anna");
        FollowsTheThread(anna, ("knitter_tourist", "emote wave"), ("knitter_juice", "buy juice"), ("knitter_hellos", "greeting"));

        // The tasks done above bring a new level, and its message has to be closed before Ottilie
        // can be clicked.
        anna.Does(() => ChatRoomManager.Instance.RequestRoom("star_gulf_isle", default)).StandsIn("star_gulf_isle").Sees("Level up!").Clicks("OK").DoesNotSee("Level up!");
        anna.Finds(() => RoomViewer.Instance!.GetAllProps().Exists(prop => prop.Name == "ottilie"));
        ClicksThingAt(anna, "Ottilie").Clicks("Hello, Ottilie").Clicks("We love the hats!").Clicks("He never takes it off").Clicks("Have you no jumper?").Clicks("I have an idea!");
        anna.DoesNotSee("I have an idea!");
        // Her quest is awarded by the talk itself, with no deed in between. She must still be
        // there afterwards, now asking for a return in 2 days.
        Awaits(anna, "knitter_ottilie", QuestPhase.Awarded);
        ClicksThingAt(anna, "Ottilie").Sees("Will you come back in 2 days?");
    }

    [Fact]
    public void Whoever_has_begun_a_story_is_not_told_how_it_begins()
    {
        const string talk = "Where is my dorro?";
        town.Backend.AdvanceToSeason("lost-echo");
        var anna = town.Registered("Anna").Restarts().Sees(talk).Clicks("Maybe later").DoesNotSee(talk);
        Moves(anna, "echo_purrs", QuestState.Active);

        anna.ClosesTheGame();
        // "Maybe later" silences the opening for the rest of the day. Only on the next day does
        // its absence show that the begun quest is the reason.
        town.Backend.AdvanceClock(TimeSpan.FromDays(1));
        anna.StartsTheGame().StandsIn().Finds(() => Notices.IsCalm).Waits(4).DoesNotSee(talk);
    }

    [Fact]
    public void Whoever_plays_when_a_month_ends_stays_in_its_story_until_he_enters_a_room()
    {
        const string talk = "The lamp is wearing a scarf!";
        town.Backend.AdvanceToSeason("night-knitter", day: 27);
        var anna = town.Registered("Anna").Restarts();
        anna.Sees(talk).Clicks("Maybe later").DoesNotSee(talk);

        // Whoever does not want to listen is left alone until tomorrow.
        anna.Restarts().StandsIn().Finds(() => Notices.IsCalm).Waits(4).DoesNotSee(talk);

        // Only who has something of the story is reminded of its end.
        town.Backend.Count(anna.ProfileId, "pompoms");
        anna.ClosesTheGame();
        town.Backend.AdvanceClock(TimeSpan.FromDays(1));
        anna.StartsTheGame().Sees(talk).Clicks("Maybe later").DoesNotSee(talk);
        anna.Sees("This story ends with the month.").SeesNothingCutOff().Clicks("See you!").DoesNotSee("This story ends with the month.");
        // The pompoms counted earlier only mark her as part of the story; the balance comes from
        // this reward alone, so 9 is expected here and below.
        town.Backend.Reward(anna.ProfileId, pompoms: 9);
        anna.Finds(() => DataModels.Get<Wallet>().GetAmount("pompoms") == 9).Finds(() => RoomViewer.Instance!.GetAllProps().Exists(prop => prop.Name == "mufflin"));

        ClicksThingAt(anna, "Inspector Mufflin").Clicks("Who did that?").Clicks("Any suspects?");
        anna.Clicks("So have you!").Clicks("Was it good?").Clicks("I believe you").Clicks("Follow the thread!").DoesNotSee("Quick!");
        Awaits(anna, "knitter_thread", QuestPhase.Active);

        anna.DoesNothing();
        // Day 27, one day and now four more make 32, which is past the end of any month. She is
        // idle first, so the month turns while the game is running.
        town.Backend.AdvanceClock(TimeSpan.FromDays(4));
        anna.Sees("Are you still there?").Clicks("OK").DoesNotSee("Are you still there?").LearnsTheTime();
        ClicksThingAt(anna, "Inspector Mufflin").Sees("Which haven't you clicked yet?").Sees("See you!").Presses(Key.Escape).DoesNotSee("See you!");
        // Knowing the new time is not enough to end the story: Mufflin still talks of the open
        // task and the backend still holds all 9 pompoms.
        Assert.Equal(9, town.Backend.BalanceOf(anna.ProfileId, "pompoms"));

        // Entering another room is what brings the next story, empties the wallet of pompoms and
        // shows the old season as over.
        anna.Does(() => ChatRoomManager.Instance.RequestRoom("basic_beach", default)).StandsIn("basic_beach");
        anna.Finds(() => RoomViewer.Instance!.GetAllProps().Exists(prop => prop.Name == "wumbold")).Finds(() => DataModels.Get<Wallet>().GetAmount("pompoms") == 0);
        anna.Sees("Season bar").Picture("season-next");
        anna.Clicks("Rewards").Sees("The season is over.").Sees("Your leftover finds became coins.").SeesNothingCutOff().Picture("season-over");
    }

    [Fact]
    public void Whoever_has_done_a_task_before_it_is_given_is_not_told_how_to_do_it()
    {
        town.Backend.AdvanceToSeason("big-trunk");
        var anna = town.Registered("Anna");
        // The three pickups are counted before Packalina has been spoken to, so her task is
        // already done when she gives it.
        for (var gift = 0; gift < 3; gift++)
            town.Backend.Count(anna.ProfileId, "daily_pickup");

        ClicksThingAt(anna, "Packalina");
        // Follows the talk however many pages it has, and stops at the answer that closes it.
        for (var answer = 0; !anna.Texts.Contains("Watch closely!"); answer++)
            anna.Clicks("Answer that leads on").Waits(1);
        // Waits for either form of the banner and compares afterwards. The plain
        // "VYX2_TRUNK_TASK_1" would end the wait too, but then fail the comparison and show which
        // text came.
        anna.Clicks("Watch closely!").Finds(() => BannerText().StartsWith("VYX2_TRUNK_TASK_1"), "the host's banner");
        Assert.Equal("VYX2_TRUNK_TASK_1_DONE", anna.Ask(BannerText));

        static string BannerText() => Engine.App.Scenes.Find<HostNotificationView>()?.ViewModel?.Locale ?? "";
    }

    /// <summary>Does the first task of the story, and then others, each with the one deed that it asks for.</summary>
    private void FollowsTheThread(Player player, params (string Quest, string Deed)[] tasks)
    {
        // The order is that of real play: the thread is active, its five parts are completed, and
        // then it is completed itself.
        Moves(player, "knitter_thread", QuestState.Active);
        foreach (var part in (string[])["lamp", "whale", "teapot", "pot", "cat"])
            Moves(player, "knitter_thread_" + part, QuestState.Complete);
        Moves(player, "knitter_thread", QuestState.Complete);
        foreach (var (quest, deed) in tasks)
        {
            // Each task is active before its deed is counted. Tasks have to be passed in the order
            // of the story, since the talk that comes next depends on the last one.
            Moves(player, quest, QuestState.Active);
            town.Backend.Count(player.ProfileId, deed);
            Moves(player, quest, QuestState.Complete);
        }
    }

    /// <summary>
    /// Waits until the prop is in the room and then reads its id, as ids are not known beforehand.
    /// The place also names what is missing if the wait fails.
    /// </summary>
    private static Player ClicksThingAt(Player player, string place) =>
        player.Finds(() => FindThingAt(place) != null, place).ClicksProp(player.Ask(() => FindThingAt(place)!.Id));

    /// <summary>
    /// Matches the end of the parent's name after a colon and a space, so "Ottilie" finds a prop
    /// under "anything: Ottilie" but not under "Ottilie" alone. A prop without a parent compares as
    /// null and is passed over.
    /// </summary>
    private static RoomProp? FindThingAt(string place) =>
        RoomViewer.Instance!.GetAllProps().Find(prop => prop.Transform.Parent?.Name.EndsWith(": " + place, StringComparison.Ordinal) == true);

    /// <summary>A talk takes its quest on when it has closed, and until then it would only be held again.</summary>
    private static void Awaits(Player player, string id, QuestPhase phase) => player.Until(() =>
        player.WaitsFor(player.Ask(async () => (await ServiceLocator.GetInstance<IQuestController>().GetQuest(id, default))?.Phase == phase)) ? null : $"does not know that {id} is {phase}");

    private static void Moves(Player player, string id, QuestState state) => player.Does(async () =>
    {
        // Runs inside the player's game, which must therefore be started. The quest is fetched
        // anew for each change, because the controller takes the quest and not its id.
        var quests = ServiceLocator.GetInstance<IQuestController>();
        await quests.ChangeQuestState((await quests.GetQuest(id, default))!, state, default);
    });
}
