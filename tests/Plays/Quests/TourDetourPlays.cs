/*
 * Plays each chapter of the tour while leaving its steps in unexpected ways, and checks that the
 * host lets go, pays nothing and later leads on. Chapters lists the stops in the order in which
 * the host asks for them, each with the words he says, the action he wants and the detours to try.
 * The theory walks to a stop with LeadsTo, takes one detour, goes back to the host and starts
 * again with the next. The other tests look at single cases: changed chapters, slow answers and a
 * window of another shape.
 */
using Engine;
using Engine.Input;
using Vyx2.Hud;
using Vyx2.Quests;
using Vyx2.Rooms;

namespace Plays.Quests;

/// <summary>Leaves every step of the tour in other ways than the host has in mind. He lets the player go, and leads him on from there.</summary>
public sealed class TourDetourPlays : IDisposable
{
    private static readonly Action<Player> Escapes = static player => player.Waits(1).Presses(Key.Escape);
    private static readonly Action<Player> Restarts = static player => player.Restarts().StandsIn();

    /// <summary>As a friend's invitation does.</summary>
    private static readonly Action<Player> IsTakenToTheBeach = static player => player.Does(static () => new RoomJoiner().JoinRoom("basic_beach")).StandsIn("basic_beach");

    private static readonly Action<Player> LeavesTheWardrobe = static player => player.Clicks("Close Button").StandsIn();
    private static readonly Action<Player> LeavesTheEditor = static player => player.LeavesTheEditor();

    private readonly Town town = new() { Pace = 4 };
    /// <summary>
    /// Registered only for the chapter about friends. The stops read it when they are carried out,
    /// not when the list is built, so it may be null in the other chapters.
    /// </summary>
    private Player? benny;

    /// <summary>
    /// The order counts, because LeadsTo compares positions to tell whether a stop has been reached
    /// or passed. Each read builds new stops, and arrays of detours compare by reference, so a stop
    /// has to be looked up in the same array that it came from.
    /// </summary>
    private Dictionary<string, Stop[]> Chapters => new()
    {
        ["Explore"] =
        [
            new("Zoom with the mouse wheel", player => player.PointsAt(640, 400).TurnsTheWheel(1), player => player.OpensTheWardrobe().IsLetGo().Clicks("Close Button").StandsIn(), IsTakenToTheBeach),
            new("Click the smiley", player => player.Clicks("Animations Button"), IsTakenToTheBeach),
            new("Pick a mood", player => player.Clicks("tag_mood").Clicks("Happy"), Escapes),
            new("Click the floor", player => player.ClicksFloor(-2, -2), Restarts),
            new("Open the settings", player => player.Clicks("Settings"), IsTakenToTheBeach),
            new("This page says what helps", player => player.Clicks("Stay safe"), Escapes, Restarts),
            new("Close it here", Escapes),
        ],
        ["Dress up"] =
        [
            new("Click the shop", player => player.Clicks("Clothes shop"), IsTakenToTheBeach),
            new("Try something on", player => player.Picks(), LeavesTheWardrobe),
            new("Your own clothes", player => player.Clicks("My things"), LeavesTheWardrobe, Restarts),
            new("On or off", player => player.Picks(), LeavesTheWardrobe),
            new("Off to town", player => player.Clicks("Shop").TriesOn("tag_top", "girl_top_hoodie").Clicks("BuyBtn").DoesNotSee("BuyBtn").Clicks("Done"), LeavesTheWardrobe),
        ],
        ["Play"] =
        [
            new("Open the map", player => player.Clicks("World map"), Restarts),
            new("The games are in here", player => player.Clicks("Mini-games"), Escapes, IsTakenToTheBeach),
            new("Pick the quiz", player => player.Clicks("Breakfast Quiz").Clicks("Leave the quiz").StandsIn(), Escapes),
        ],
        ["Make friends"] =
        [
            new("Click here to chat", player => player.Clicks("Say something nice"), IsTakenToTheBeach),
            new("Type a hello", player => player.Types("Hello", into: "Say something nice").Presses(Key.Enter), Restarts),
            new("Click a player", player => player.OpensProfileOf(benny!.ProfileId), player => player.OpensTheWardrobe().IsLetGo().Clicks("Close Button").StandsIn()),
            new("If you get on", player => player.Clicks("Add friend").Sees("Withdraw").Presses(Key.Escape), Escapes),
        ],
        ["My home"] =
        [
            new("Click your picture", player => player.Clicks("Profile"), IsTakenToTheBeach),
            new("This is your door", player => player.Clicks("Home"), Escapes),
            new("Choose a house", player => player.Clicks("Cosy").Clicks("Move in"), Escapes),
            new("Pick your first furniture", player => player.Clicks("Done"), Restarts),
            new("Furnish it from here", player => player.Clicks("Furnish")),
            new("Click a piece", player => player.Places("bed_cat"), LeavesTheEditor),
            new("Pull it into place", player => player.PointsAtFurniture("bed_cat").DragsBy(-60, 40), LeavesTheEditor),
            new("Save it here", player => player.SavesHome("Cat house").StandsAtHome(), LeavesTheEditor),
        ],
        ["My movie"] =
        [
            new("This is the studio", player => player.Clicks("Studio"), IsTakenToTheBeach, Restarts),
            new("Start a new movie", player => player.Clicks("Create").Sees("Save"), Escapes),
            new("Click your star", player => player.ClicksTheActor(), LeavesTheEditor),
            new("Here are the moves", player => player.Clicks("Animation"), LeavesTheEditor),
            new("Pick a move", player => player.Clicks("wave")),
            new("Click play", player => player.Clicks("Play"), LeavesTheEditor),
            new("Save it and name it", player => player.Clicks("Save"), LeavesTheEditor),
            new("Type its name", player => player.Types("The Snail", into: "What is your movie called?").Clicks("Publish").StandsIn().Clicks("Close"), player => player.Clicks("Cancel").Waits(1).LeavesTheEditor()),
        ],
    };

    public void Dispose() => town.Dispose();

    /// <summary>
    /// Each detour starts from its own stop. If the host begins again at an earlier one after the
    /// return, LeadsTo carries out the steps in between. A new chapter needs its stops in Chapters
    /// and, here, the level that opens it.
    /// </summary>
    [Theory]
    [InlineData("Explore", 1)]
    [InlineData("Dress up", 1)]
    [InlineData("Play", 1)]
    [InlineData("Make friends", 1)]
    [InlineData("My home", 4)]
    [InlineData("My movie", 5)]
    public void Whoever_leaves_a_step_is_left_alone_and_led_on_from_there(string chapter, int level)
    {
        var anna = town.Registered("Anna");
        // Has to happen before the first stop is carried out, since one of them opens his profile.
        if (chapter == "Make friends")
            benny = town.Registered("Benny");
        if (level > 1)
        {
            // The new level is announced on screen and has to be clicked away before the host can
            // be reached. Level 5 brings a second message, "Unlocked!".
            town.Backend.RaiseTo(anna.ProfileId, level);
            anna.Clicks("OK").DoesNotSee("Level up!");
            if (level == 5)
                anna.Clicks("OK").DoesNotSee("Unlocked!");
        }

        anna.ClicksTheHost().Clicks("Ready, steady, slow!").Clicks(chapter).Clicks("Accept");
        // These chapters put one more talk before their first step.
        if (chapter is "Make friends" or "My home" or "My movie")
            anna.Clicks("Let's go!");
        // Read once and kept, so that LeadsTo finds the stops by their position.
        var stops = Chapters[chapter];
        // Stops without detours, such as "Pick a move", are not visited for their own sake;
        // LeadsTo does them on the way to the next.
        foreach (var stop in stops.Where(stop => stop.Detours is not []))
        {
            foreach (var detour in stop.Detours)
            {
                // LeadsTo does one step at most and is asked again until it says yes, so the way
                // to the stop may take several rounds.
                anna.Until(() => LeadsTo(stop) ? null : $"is not led to \"{stop.Words}\"");
                detour(anna);
                // Leaving must not count as finishing: no part of the tour may be completed, or
                // the player would be rewarded for walking away.
                anna.IsLetGo().Finds(() => QuestManager.GetQuest(IntroQuestId.intro_quest_2022).Parts.TrueForAll(part => !part.Completed), "that nothing is paid for nothing");
                anna.GoesBackToTheHost();
            }
        }

        // With null the remaining stops are all carried out, until the reward is on the screen.
        anna.Until(() => LeadsTo(null) ? null : "is not led to the end");

        // What has been done in passing is not asked for again.
        bool LeadsTo(Stop? wanted)
        {
            // Read once, so that the search for a stop and the search for the reward look at the
            // same moment.
            var texts = anna.Texts;
            // Takes the first stop in the order of the chapter whose words are on the screen.
            var shown = Array.Find(stops, stop => texts.Any(text => text.Contains(stop.Words, StringComparison.Ordinal)));
            // With no stop in sight it is the end only if the end is wanted and a text speaks of
            // fame. Otherwise the host may still be on his way, and false makes Until look again.
            if (shown is null)
                return wanted is null && texts.Any(text => text.Contains(" fame", StringComparison.Ordinal));
            // A later stop counts as well: if the third is wanted and the fourth is shown, the
            // third has been passed and waiting for it would never end.
            if (wanted is not null && Array.IndexOf(stops, shown) >= Array.IndexOf(stops, wanted))
                return true;

            // The words have to be gone before the next look, or the same step would be done
            // twice.
            shown.Do(anna);
            anna.DoesNotSee(shown.Words);
            return false;
        }
    }

    [Fact]
    public void The_host_goes_on_with_the_chapter_that_was_left_last_and_at_its_next_step()
    {
        var anna = town.Registered("Anna").ClicksTheHost().Clicks("Ready, steady, slow!").Clicks("Explore").Clicks("Accept").Sees("Zoom with the mouse wheel");
        // This finishes the first stop of "Explore", which matters at the end of the test.
        anna.PointsAt(640, 400).TurnsTheWheel(1).Sees("Click the smiley");

        // As a new level does, which opens a chapter.
        anna.Does(static () => QuestManager.GetQuest("intro_quest_2022_dressup_offline").AcceptQuest()).Sees("Click the shop");

        // What she does before she is back with the host counts, too.
        anna.Restarts().StandsIn().Clicks("Animations Button").Clicks("tag_mood").Clicks("Happy").Presses(Key.Escape).ClicksFloor(-2, -2);
        // The host first goes on with the chapter accepted last. Back in "Explore", the zoom, the
        // smiley, the mood and the floor are done, so the fifth stop is the next.
        anna.GoesBackToTheHost().Sees("Click the shop").Does(ExploresAsAnotherQuestEnds).Sees("Open the settings");
    }

    private static async Task ExploresAsAnotherQuestEnds()
    {
        await QuestManager.GetQuest("intro_quest_2022_explore_offline").AcceptQuest();
        // The other quest may end only when the guide has really changed to this chapter;
        // otherwise the test would not show that the ending leaves the chapter alone.
        await App.Loop.Until(() => TourGuide.Current?.Chapter == IntroQuestId.intro_quest_2022_explore);
        await QuestManager.GetQuest("intro_quest_2022_play_offline").Complete();
    }

    [Fact]
    public void Whoever_changes_the_chapter_twice_at_once_is_led_through_the_last()
    {
        var anna = town.Registered("Anna").ClicksTheHost().Clicks("Ready, steady, slow!").Clicks("Explore").Clicks("Accept").Sees("Zoom with the mouse wheel");

        // Both chapters are accepted without a pause for the host. The wait afterwards gives the
        // first of them time to push itself forward, which it must not do.
        anna.Does(static async () =>
        {
            await QuestManager.GetQuest("intro_quest_2022_dressup_offline").AcceptQuest();
            await QuestManager.GetQuest("intro_quest_2022_explore_offline").AcceptQuest();
        }).Waits(3).Sees("Zoom with the mouse wheel").Finds(() => Notices.Screens.Any(screen => screen.Name == "Shields"), "that only the step can be clicked");
    }

    [Fact]
    public void On_a_slow_line_the_host_waits_for_the_screen_that_she_has_opened()
    {
        var anna = town.Registered("Anna");
        town.Backend.RaiseTo(anna.ProfileId, level: 4);
        anna.Clicks("OK").ClicksTheHost().Clicks("Ready, steady, slow!").Clicks("My home").Clicks("Accept").Clicks("Let's go!");
        anna.Sees("Click your picture").Clicks("Profile").Sees("This is your door");

        // Set only now, so that the steps before it run quickly and the way home is the slow one.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(1));
        // Looks at the screen after the wait, while the answers are still late. The host must not
        // fall back to the first step just because the home is not there yet.
        Assert.DoesNotContain("Click your picture", string.Join(' ', anna.Clicks("Home").Waits(3).Texts), StringComparison.Ordinal);
        // Both texts have to be there in the same moment: the host's words and the screen that
        // they explain.
        Assert.Contains("Where would you like to live?", anna.Sees("Choose a house").Texts);
    }

    [Fact]
    public void The_hosts_words_stay_in_sight_when_the_window_changes_its_shape()
    {
        var anna = town.Registered("Anna").ClicksTheHost().Clicks("Ready, steady, slow!").Clicks("Dress up").Clicks("Accept").Sees("Click the shop");

        // The window becomes higher than it is wide, which moves the things that the words belong
        // to.
        anna.ResizesTheWindow(540, 960).Sees("Click the shop").Shows("tour-high-window");
    }

    /// <param name="Words">What the host says there.</param>
    /// <param name="Do">What he wants.</param>
    /// <param name="Detours">What the player does instead.</param>
    private sealed record Stop(string Words, Action<Player> Do, params Action<Player>[] Detours);
}
