/*
 * Takes players through the host's tour the way he means it, and through what surrounds it:
 * greeting, levels, a child's account, guests, muted players and friends made elsewhere. Most
 * tests click through the game and read its words, while the backend is used to raise levels, slow
 * the answers or let a request fail. Finish completes chapters directly where a test is about what
 * comes after them. The small helpers measure the screen, for instance whether the hand points at
 * the right thing or whether the host's bubble covers words that the player has to read.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Testing;
using Engine.Text;
using Engine.UI;
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Core;
using Zephra.Social;
using Zephra.UI;

namespace Plays.Quests;

public sealed class TourPlays : IDisposable
{
    /// <summary>
    /// The id of the host's prop, for tests that click him directly.
    /// </summary>
    private const int HostId = 480;

    /// <summary>
    /// This town greets its players, so the tests that use it first clear "Welcome!" and what
    /// follows. Tests that want no greeting make a quiet town of their own.
    /// </summary>
    private readonly Town town = new(greetsPlayers: true);

    public void Dispose() => town.Dispose();

    [Fact]
    public void The_host_greets_a_newcomer_and_shows_her_how_to_get_about()
    {
        var anna = town.Registered("Anna").Sees("Welcome!").Clicks("Claim").Clicks("Later").DoesNotSee("Just in case");

        anna.Clicks("Talk to PlimDorro").Clicks("Ready, steady, slow!").Sees("Where to first?").Clicks("Accept");
        anna.PointsAt("Zoom with the mouse wheel or two fingers. I look huge up close!").TurnsTheWheel(1).Sees("Click the smiley").Clicks("Animations Button").Sees("Pick a mood");

        // Leaving with Escape ends the step but not the chapter: after the next click on the
        // smiley he goes on with the mood.
        anna.Presses(Key.Escape).Sees("Come back whenever you like").DoesNotSee("Pick a mood");

        // The hand first points at the tab. Once the tab is open it has to move on to a mood
        // inside.
        anna.Clicks("Animations Button").Sees("Pick a mood").Finds(() => IsHandAt("tag_mood")).Clicks("tag_mood").Finds(() => IsHandAt("Relaxed")).Shows("tour-moods");
        // Folding the tab hides the moods, so the hand has to return to the tab instead of
        // pointing at nothing.
        anna.Clicks("tag_mood").DoesNotSee("Happy").Finds(() => IsHandAt("tag_mood")).Shows("tour-moods-folded").Clicks("tag_mood").Clicks("Happy").Sees("Click the floor").ClicksFloor(-2, -2);
        // A click beside the step brings up the question whether to stop. Doing what the host
        // wants answers it, and it goes away by itself.
        anna.Sees("Open the settings").ClicksAt(640, 200).Sees("Shall we stop here?").Clicks("Settings").DoesNotSee("Shall we stop here?").Sees("This page says what helps").Clicks("Stay safe").Sees("Close it here");

        // The next request for the state of this chapter fails, just as she finishes the last
        // step. The chapter has to end all the same.
        town.Backend.FailOnce("intro_quest_2022_explore/state");
        anna.ExpectsErrors("503").Clicks("I understand");
        // The fame is exactly the 100 of the one reward, so the failed request must not lead to a
        // second payment.
        anna.Sees("100 fame and 10 coins").Clicks("A little break").Owns(610, fame: 100);

        // Does comes back at once, while the click that it has started waits for the shields that
        // appear after "Accept".
        anna.ClicksProp(HostId).Clicks("Ready, steady, slow!").Sees("Where to next?").Does(ClicksBeforeHeSpeaks);
        anna.Clicks("Accept").Sees("Click the shop").Finds(() => App.Scenes.Find<QuestAbandonConfirmPopup>() is null, "that nobody asks whether she wants to stop before she knows what to do");

        // She reads slowly, and makes up her mind when the question is about to go.
        anna.ClicksAt(640, 200).Waits(8).PointsAt("Stop here").Finds(() => App.Scenes.Find<QuestAbandonConfirmPopup>() is { } question && question.Get<CanvasGroup>() is { Alpha: < 1f }).Click();
        // She has said herself that she wants to stop, so she gets this farewell and not the one
        // for players who just walk off.
        anna.Sees("You'll find me by the fountain").Clicks("See you!").DoesNotSee("Click the shop").DoesNotSee("Come back whenever you like");
    }

    /// <summary>
    /// The click is started but not awaited. The shields appear only after the test has gone on to
    /// "Accept", so awaiting them here would hold up the very step that brings them.
    /// </summary>
    private static Task ClicksBeforeHeSpeaks()
    {
        Click().Detach("The shields were not clicked");
        return Task.CompletedTask;

        static async Task Click()
        {
            await App.Loop.Until(static () => App.Scenes.Find<ShieldController>() is not null);
            // Calls the handler directly, without event data, to be quicker than a player could
            // be.
            App.Scenes.Find<ShieldController>()!.Screen.OnPointerDown(null!);
        }
    }

    [Fact]
    public void A_new_level_brings_the_host_back_with_a_home_to_furnish_and_a_movie_to_make()
    {
        var anna = town.Registered("Anna").Sees("Welcome!").Clicks("Claim").Clicks("Later").DoesNotSee("Just in case");
        town.Backend.RaiseTo(anna.ProfileId, level: 4);

        anna.Clicks("OK").Clicks("Let's go!").Sees("Click your picture").Clicks("Profile").Sees("This is your door").Clicks("Home");
        // The bubble has to leave the heading of the screen readable, and the same is asked of the
        // furniture below.
        anna.Sees("Choose a house").Finds(() => Leaves("You have a home!", said: "Choose a house")).Shows("tour-house").Clicks("Cosy").Clicks("Move in");
        anna.Sees("Pick your first furniture").Finds(() => Leaves("Pick one piece", said: "Pick your first furniture")).Shows("tour-furniture").Clicks("Done");
        anna.Sees("Click a piece").Places("bed_cat").Sees("Pull it into place").PointsAtFurniture("bed_cat").DragsBy(-60, 40);

        // She wants to furnish all of it first.
        anna.Sees("Save it here").Places("table_tea").PointsAtFurniture("table_tea").DragsBy(-60, 40).DoesNotSee("Shall we stop here?");
        // Going back to the shop and trying to save brings up a question about the new pieces. The
        // wait gives the host time to fall back to an earlier step, which he must not do.
        anna.Sees("Save it here").Shows("tour-save-home").Clicks("Shop").Places("sofa_cloud").Clicks("Save").Clicks("Show me").Sees("Buy or remove").Waits(3).DoesNotSee("Pull it into place");
        // Cancelling the name saves nothing, so the host keeps asking for it until the home has
        // really been saved.
        anna.Clicks("Remove").Sees("A name for your home").Clicks("Cancel").Sees("Save it here").SavesHome("Cat house").StandsAtHome().Sees("150 fame and 50 coins").Clicks("Thank you!");
    }

    /// <summary>
    /// Near means less than 60 between the hand's pivot and the label: 30 across and 40 down make
    /// 50 and pass, 40 and 50 make about 64 and fail. If the hand or the label is missing, the
    /// answer is no.
    /// </summary>
    private static bool IsHandAt(string label) =>
        App.Scenes.FindAll<Transform>().FirstOrDefault(static one => one.Name == "Hand on the moods") is { } hand && Aim.At(label, 0).Place is { } place && Vector2.Distance(Eye.PivotOf(hand), place) < 60f;

    /// <summary>Whether the host's bubble leaves the words of the screen free that it explains.</summary>
    private static bool Leaves(string words, string said)
    {
        // The bubble is the parent of the host's text, so its whole area is measured and not just
        // the area of his words.
        var (text, bubble) = (Find(words), Find(said).Transform.Parent!.Get<UIBase>()!);
        var hidden = Eye.AreaOf(text).Intersect(Eye.AreaOf(bubble));
        // An overlap of 20 by 5 gives 100 and counts as hidden. Two areas that merely share an
        // edge give 0 and pass.
        return hidden.Width * hidden.Height == 0f;

        // Takes the first text that begins with the words and throws if there is none, so the
        // caller has to see them first.
        static TextGraphic Find(string words) => Eye.Texts.First(text => Eye.WordsOf(text).StartsWith(words, StringComparison.Ordinal));
    }

    [Fact]
    public void A_chapter_that_opens_while_she_dresses_waits_until_she_is_back_and_then_leads_on()
    {
        var anna = town.Registered("Anna").Sees("Welcome!").Clicks("Claim").Clicks("Later").DoesNotSee("Just in case");
        town.Backend.RaiseTo(anna.ProfileId, level: 4);
        // The home is turned down here, so that the chapter of the next level is the one that
        // follows.
        anna.Clicks("OK").Clicks("Not now").DoesNotSee("Let's go!").OpensTheWardrobe();
        town.Backend.RaiseTo(anna.ProfileId, level: 5);

        // Nothing may be announced while the wardrobe is open. The message comes after "Done" and
        // leads straight into the new chapter.
        anna.Waits(1).DoesNotSee("Unlocked!").Clicks("Done").Clicks("OK").Clicks("Show me").Sees("This is the studio");
    }

    [Fact]
    public void Whoever_has_moved_in_by_himself_is_led_to_what_is_left_to_do_at_home()
    {
        using var quietTown = new Town();
        // House, furniture and name exist before the tour begins, so the steps for them have
        // nothing left to ask for.
        var anna = quietTown.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();

        anna.Clicks("World map").Clicks("Plaza").StandsIn().ClicksProp(HostId).Clicks("Ready, steady, slow!").Clicks("Home").Clicks("Accept").Clicks("Let's go!");
        // The way to the door is shown even to someone who has a home, since the rest of the
        // chapter takes place there.
        anna.Sees("Click your picture").Clicks("Profile").Sees("This is your door");

        // On a slow line nothing seems to happen for a while after her click.
        quietTown.Backend.AnswerAfter(TimeSpan.FromSeconds(0.8));
        anna.Clicks("Home").StandsAtHome();
        // The delay covers just the way home; the steps after it run at full speed again.
        quietTown.Backend.AnswerAfter(TimeSpan.Zero);
        anna.Sees("Furnish it from here").Shows("tour-furnish");

        // Elsewhere he shows her the way home once more.
        anna.GoesBackToTheHost().Sees("Click your picture").Clicks("Profile").Sees("This is your door").Clicks("Home").StandsAtHome().Sees("Furnish it from here").Clicks("Furnish");
        // A bed stands there already, so the host goes straight from furnishing to moving it.
        anna.Sees("Pull it into place").ClicksFurniture("bed_cat").DragsBy(-60, 40).Sees("Save it here").Clicks("Save").Clicks("Publish").StandsAtHome().Sees("150 fame and 50 coins");
    }

    [Fact]
    public void Who_lacks_the_level_for_the_next_stop_is_shown_the_goals_that_lead_there()
    {
        using var quietTown = new Town();
        // The first four chapters are completed behind the host's back. The next one needs a level
        // that she does not have yet.
        var anna = quietTown.Registered("Anna").ClicksProp(HostId).Clicks("Ready, steady, slow!").Sees("Where to first?").Does(() => Finish(chapters: 4));

        anna.Clicks("Back").ClicksProp(HostId).Sees("At level 4 you get a home of your own!").Shows("tour-wait").Clicks("Show me!");
        anna.Sees("Open your goals").Clicks("Daily goals").DoesNotSee("Open your goals").Sees("Open 3 gifts");
    }

    [Fact]
    public void A_childs_tour_ends_without_friends_and_makes_up_for_them_when_her_parents_say_yes()
    {
        using var quietTown = new Town();
        var eva = quietTown.Child("Evalina").ClicksProp(HostId).Clicks("Ready, steady, slow!").Sees("Ask your parents, then you can make friends").Shows("tour-child");
        eva.Clicks("Make friends").Sees("To make friends, you need a yes").Clicks("Later").Clicks("Back").DoesNotSee("Where to first?");

        // Finish completes the chapters without a word from the host, so the talk that would
        // follow them is opened by hand.
        eva.Does(() => Finish(chapters: 3)).Does(() => Say("tour_play_end")).Clicks("Next stop!").Sees("At level 4 you get a home of your own!").Clicks("Maybe later");
        // Three chapters were finished above and the first four are skipped here, so the fourth,
        // the one about friends, is the only one left open.
        eva.Does(() => Finish(QuestManager.GetQuest("intro_quest_2022").Parts.Skip(4))).Restarts().StandsIn();
        eva.ClicksProp(HostId).Sees("Next stop: friends!").Shows("tour-parents").Clicks("Bye!");
        eva.Sees("You've seen it all, 5 diamonds for you!").Clicks("Thank you!").Sees("Open your goals").Clicks("Daily goals").Sees("Close them here").Clicks("Close").DoesNotSee("Close them here");
        // Without the parents' yes the quest for ten friends must not be online; it appears once
        // they have agreed.
        eva.Clicks("Open HowToEarnDiamonds Button").Sees("Drop by every week").DoesNotSee("Finish the tour").Clicks("close").Finds(() => !QuestManager.GetQuest(Make10FriendsQuestsController.QUEST_ID).IsOnline);

        quietTown.Backend.AcceptTermsAsParent(eva.ProfileId);
        eva.Sees("Your parents said yes!").Clicks("OK").Finds(() => QuestManager.GetQuest(Make10FriendsQuestsController.QUEST_ID).IsOnline);
        eva.ClicksProp(HostId).Sees("Now you can make friends!").Clicks("Ready, steady, slow!").Clicks("Let's go!").Sees("Click here to chat");

        // Whoever has made a friend by herself need not find another one.
        var friend = quietTown.Backend.AddLookalike(eva.ProfileId, "Benny");
        quietTown.Backend.Befriend(eva.ProfileId, friend);
        // Waits until the game itself knows of the friendship. After that, looking at the friend's
        // profile is enough to end the chapter, without another request.
        eva.Finds(() => Managers.ProfileManager.GetOrCreateProfile(friend)!.RelationshipState == RelationshipState.Approved).Types("Hello", into: "Say something nice").Presses(Key.Enter).Sees("Click a player").OpensProfileOf(friend).Clicks("Close profile").Sees("100 fame and 10 coins");
    }

    [Fact]
    public void Whoever_has_seen_the_whole_town_is_thanked_once()
    {
        using var quietTown = new Town();
        var anna = quietTown.Registered("Anna").ClicksProp(HostId).Clicks("Ready, steady, slow!").Sees("Where to first?").Does(() => Finish(chapters: 6));

        // The restart comes first, so the thanks cannot depend on what the game remembered from
        // finishing the chapters.
        anna.Restarts().StandsIn().ClicksProp(HostId).Clicks("Bye!").Sees("You've seen it all, 5 diamonds for you!").Clicks("Thank you!");
        anna.Sees("Open your goals").Clicks("Daily goals").Sees("Close them here");
        // Talking to him again brings a plain goodbye and no second gift.
        anna.Clicks("Close").DoesNotSee("Close them here").ClicksProp(HostId).Sees("Bye for now!");
    }

    [Fact]
    public void The_host_has_something_new_only_at_a_level_that_opens_a_chapter()
    {
        var anna = town.Registered("Anna").Sees("Welcome!").Clicks("Claim").Clicks("Later").DoesNotSee("Just in case");
        // The call has to follow the name in the profile. It is set back to Anna, and the other
        // name must vanish from the bubble.
        anna.Does(() => TakesTheName("Özlem")).Sees("Özlem!").Does(() => TakesTheName("Anna")).DoesNotSee("Özlem!");

        // On a slow line she has closed the chapters before the tour begins.
        anna.ClicksTheHost().Sees("Ready, steady, slow!");
        // Slow answers keep the tour from beginning before "Back" is clicked.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(3));
        // Nothing new is also reported when the bubble is missing, so KnowsHer is asked as well:
        // it is true only for a bubble with words about friends.
        anna.Clicks("Ready, steady, slow!").Sees("Where to first?").Clicks("Back").Finds(() => !HasSomethingNew() && KnowsHer());
        town.Backend.AnswerAfter(TimeSpan.Zero);

        town.Backend.RaiseTo(anna.ProfileId, level: 2);
        // Level 2 opens no chapter, so the message about the level must not leave a mark on the
        // host.
        anna.Clicks("OK").DoesNotSee("Level up!").Waits(1).Finds(() => !HasSomethingNew());
        town.Backend.RaiseTo(anna.ProfileId, level: 4);
        anna.Clicks("OK").Clicks("Not now").Finds(() => HasSomethingNew());
        // The mark has to outlast a change of rooms as well as a restart, as long as she has not
        // taken up the offer.
        anna.Clicks("World Map").Clicks("Beach").StandsIn("basic_beach").Clicks("World Map").Clicks("Plaza").StandsIn().Finds(() => HasSomethingNew()).Restarts().StandsIn().Finds(() => HasSomethingNew());

        // She leaves before the host has time to speak of friends, so he does it when she is back.
        anna.OpensTheWardrobe();
        town.Backend.Befriend(anna.ProfileId, town.Backend.AddLookalike(anna.ProfileId, "Benny"));
        // The friendship alone does not move the goal; the count is reported to the backend
        // separately.
        town.Backend.Count(anna.ProfileId, "friend");
        // The dismissed notices are returned by name, which proves that the host's talk was among
        // them.
        Assert.Contains("Conversation", anna.Waits(2).Restarts().StandsIn().DismissesNotices("tour-friends"));
        // The goal is ten friends and one has been made: 10 - 1 = 9.
        anna.Sees("Friends to go: 9");

        // The name also stands over the player's head and in the corner, but only the host calls it out.
        static Task TakesTheName(string name)
        {
            DataModels.Get<UserSession>().Profile!.SetName(name);
            return Task.CompletedTask;
        }

        static bool KnowsHer() => App.Scenes.Find<IntroQuestSpeechBubbleTextController>()?.SpeechBubbleTextLocalizer.Key?.Contains("FRIEND") == true;

        // False as long as the bubble does not exist, so waiting for true also waits for the host.
        static bool HasSomethingNew() => App.Scenes.Find<PlimDorroSpeechBubbleBehaviour>()?.IsExclamationShown() == true;
    }

    [Fact]
    public void Who_is_asked_to_be_a_friend_has_made_one_by_saying_yes()
    {
        using var quietTown = new Town();
        var (anna, benny) = (quietTown.Registered("Anna"), quietTown.Registered("Benny"));
        anna.ClicksTheHost().Clicks("Ready, steady, slow!").Clicks("Make friends").Clicks("Accept").Clicks("Let's go!").Sees("Click here to chat").Clicks("Say something nice").Sees("Type a hello");

        // Benny stands where the host's words usually appear.
        var (x, z) = anna.Ask(() => FloorAt(new(900f, 520f)));
        benny.WalksTo(x, z);
        anna.Types("Hello").Presses(Key.Enter);
        // The bubble has to move aside for the name of the player whom she is asked to click.
        anna.Sees("Click a player").Shows("tour-click-player").Finds(() => Leaves("Benny", said: "Click a player"));

        // The chat field covers his feet, but not the hand that points at him.
        (x, z) = anna.Ask(() => FloorAt(new(640f, 60f)));
        // This place is near the edge where the chat field lies, so the hand has to be drawn clear
        // of the field.
        benny.WalksTo(x, z);
        anna.Finds(() => !IsPointingBehind("Say something nice"));
        benny.OpensProfileOf(anna.ProfileId).Clicks("Add friend").Sees("Withdraw");

        // On a slow line the answer comes only after she has closed the profile.
        anna.OpensProfileOf(benny.ProfileId).IsLeftAlone().Sees("Accept");
        quietTown.Backend.AnswerAfter(TimeSpan.FromSeconds(1));
        // The profile is closed before the slow answer is there. Saying yes to a request still
        // finishes the chapter, as sending one would.
        anna.Clicks("Accept").Clicks("Close profile").Sees("100 fame and 10 coins");
    }

    /// <summary>
    /// Compares the first picture of each hint with the field that shows exactly these words. An
    /// overlap counts only if it has both width and height, so touching edges are fine.
    /// </summary>
    private static bool IsPointingBehind(string words)
    {
        var covered = Eye.AreaOf(Eye.TextsWith(text => text == words).First());
        return App.Scenes.Find<ShowAvatarClickHelperBehaviour>()!.Hints.Any(hint => Eye.AreaOf(hint.SceneObject.GetAllInChildren<Image>()[0]).Intersect(covered) is { Width: > 0f, Height: > 0f });
    }

    /// <summary>
    /// Finds the floor under a point of the screen by trying 400 places and taking the nearest.
    /// Both coordinates run from -10 to 9 in whole steps: number 0 is (-10, -10), and number 205 is
    /// (5 - 10, 10 - 10) = (-5, 0). A point beyond that square gets the closest place inside it.
    /// </summary>
    private static (float X, float Z) FloorAt(Vector2 place) =>
        Enumerable.Range(0, 400).Select(tile => (X: tile % 20 - 10f, Z: tile / 20 - 10f)).MinBy(tile => Vector2.Distance(Aim.OnScreen(tile.X, tile.Z), place));

    [Fact]
    public void Nothing_points_at_players_when_she_chats_after_the_tour()
    {
        using var quietTown = new Town();
        var anna = quietTown.Registered("Anna").ClicksTheHost().Clicks("Ready, steady, slow!").Clicks("Make friends").Clicks("Accept").Clicks("Let's go!");
        anna.Sees("Click here to chat").ClicksAt(640, 200).Clicks("Stop here").Clicks("See you!").DoesNotSee("Click here to chat");

        // Chatting is also a step of the chapter that she has stopped, so the hints for the step
        // after it could come up by mistake.
        anna.Types("Hello", into: "Say something nice").Presses(Key.Enter).Waits(2).Finds(() => App.Scenes.Find<ShowAvatarClickHelperBehaviour>() == null);

        // While she may not chat, the host does not lead her to the chat field.
        quietTown.Backend.Sanction(anna.ProfileId, "muteforminutes", TimeSpan.FromMinutes(2));
        anna.Sees("No chat for 2 min").Presses(Key.Escape).DoesNotSee("No chat for 2 min").ClicksTheHost().Clicks("Ready, steady, slow!").Sees("Where to first?").Shows("tour-muted");
        // The chapter starts with chatting, so choosing it tells her again how long she has to
        // wait.
        anna.Clicks("Make friends").Sees("No chat for 2 min");
    }

    [Fact]
    public void A_chapter_that_another_one_has_interrupted_goes_on_when_that_is_over()
    {
        using var quietTown = new Town();
        // The chapter is left after its first step, so there is something to go on with later.
        var anna = quietTown.Registered("Anna").ClicksTheHost().Clicks("Ready, steady, slow!").Clicks("Dress up").Clicks("Accept").Sees("Click the shop").Clicks("Clothes shop").Sees("Try something on").Clicks("Close Button").StandsIn().IsLeftAlone();

        quietTown.Backend.RaiseTo(anna.ProfileId, level: 4);
        // The home chapter cuts in with the new level and is then stopped on purpose.
        anna.Clicks("OK").Clicks("Let's go!").Sees("Click your picture").ClicksAt(640, 300).Clicks("Stop here").Clicks("See you!");
        // "Go on" has to mean the chapter about clothes, not the one that was stopped last.
        anna.ClicksTheHost().Sees("There you are!").Clicks("Go on").Clicks("Clothes shop").Sees("Try something on");
    }

    [Fact]
    public void A_boy_has_pictures_of_his_own_and_sees_the_padlock_of_a_chapter_open_once()
    {
        using var quietTown = new Town();
        var benny = quietTown.Newcomer("Benny").SignsUp("Boy").StandsIn().ClicksTheHost().Clicks("Ready, steady, slow!").Sees("Where to first?").Finds(() => Locked() == 3).Shows("tour-locked");
        // Both questions are answered in one look at the cards: each shows the boy's picture, and
        // none shows the default one.
        Assert.Equal((true, false), benny.Ask(() => (Cards().TrueForAll(card => card.QuestImageBoy.ActiveSelf), Cards().Exists(card => card.QuestImageDefault.ActiveSelf))));

        benny.Sees("Register to make friends").Clicks("Make friends").Sees("Choose a name and a password to make friends.").Presses(Key.Escape).DoesNotSee("Register now");
        // Each locked chapter gives its own reason: friends need a registered player, a home needs
        // more fame.
        benny.Clicks("My home").Sees("Earn more fame!").Clicks("OK").DoesNotSee("Earn more fame!");
        benny.Clicks("Back").DoesNotSee("Where to first?");
        quietTown.Backend.RaiseTo(benny.ProfileId, level: 4);
        // Right after opening there are still three padlocks, although the level is reached,
        // because the third is opened before his eyes.
        benny.Clicks("OK").Clicks("Not now").Does(Open).Sees("Where to first?").Finds(() => Locked() == 3).Waits(1.1);
        foreach (var moment in (string[])["1", "2", "3", "4", "5", "6"])
            benny.Waits(0.12).Picture("tour-unlocking-" + moment);
        // One padlock is gone for good. When the cards are opened again there are two from the
        // start, so the opening is not played twice.
        benny.Finds(() => Locked() == 2).Waits(2).Shows("tour-unlocked").Clicks("Back").DoesNotSee("Where to first?").Does(Open).Sees("Where to first?").Finds(() => Locked() == 2);

        // As a guest he cannot show the page for which others would give him hearts.
        benny.Clicks("Back").Clicks("Open HowToEarnFame Button").PointsAt("Find the gifts");
        // Each look turns the wheel a little further, until the last entry can be read. Only then
        // does it mean something that the hearts are missing.
        benny.Until(() => benny.TurnsTheWheel(-4).Texts.Contains("Be kind") ? null : "does not reach the end of the list").DoesNotSee("Collect hearts").Clicks("diamonds tab").Sees("Finish the tour").Shows("earn-diamonds").Presses(Key.Escape);

        // Only friends are left then, and he reads what opens them.
        benny.Does(() => Finish(QuestManager.GetQuest("intro_quest_2022").Parts.Where(chapter => chapter.Id != nameof(IntroQuestId.intro_quest_2024_be_social))));
        benny.Restarts().StandsIn().ClicksProp(HostId).Sees("Children also need their parents' yes").Shows("tour-register").Clicks("Bye!");

        static List<IntroQuestSelectorRenderer> Cards() => App.Scenes.Find<IntroQuestSelector>()!.IntroQuests;

        // Gives 0 while the cards are closed, so waiting for three or two padlocks also waits for
        // the cards.
        static int Locked() => App.Scenes.Find<IntroQuestSelector>() is { IntroQuests: var cards } ? cards.Count(static card => card.PadlockContainer.ActiveSelf) : 0;

        static Task Open()
        {
            IntroQuestSelector.Open(nameof(IntroQuestId.intro_quest_2022));
            return Task.CompletedTask;
        }
    }

    private static Task Say(string conversation)
    {
        ConversationPopup.ShowConversation(conversation);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Takes the chapters in the order of the tour's parts. Asking for more than there are finishes
    /// those that exist.
    /// </summary>
    private static Task Finish(int chapters) => Finish(QuestManager.GetQuest("intro_quest_2022").Parts.Take(chapters));

    /// <summary>
    /// Each chapter is accepted before it is completed, and awaited before the next, so they end
    /// one by one in the given order.
    /// </summary>
    private static async Task Finish(IEnumerable<Quest> chapters)
    {
        foreach (var chapter in chapters)
        {
            await chapter.AcceptQuest();
            await chapter.Complete();
        }
    }
}
