/*
 * Drives the profile popup through simulated players who share one local backend, covering status,
 * stage, friendship, special friends, top players and guests. A play is a chain of steps on a
 * player, and most chains both act and check. Between steps the play arranges the server side
 * through town.Backend: it grants items, orders failures, loses answers or moves the clock, and
 * such an order has to stand before the click that sends the request. What the screen text can't
 * tell is read from ProfilePopup.Instance and App.Scenes inside Finds, Ask or Does. Small helpers
 * at the end count handlers, pending icons and pinned rows.
 */
using Engine;
using Engine.Input;
using Engine.UI;
using Vyx2.Creations;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.Social;
using Zephra.Core;
using Zephra.Net;
using Zephra.Social;

namespace Plays.Social;

public sealed class ProfilePlays : IDisposable
{
    /// <summary>
    /// The tags belong to the text that both Anna and Benny must find on their screens, so a
    /// display that drops them fails the play.
    /// </summary>
    private const string Status = "Off to the <b>beach</b>!";

    /// <summary>
    /// xUnit builds a new instance for each fact and each row of a theory, so no play sees the
    /// players, orders or clock of another.
    /// </summary>
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    /// <summary>
    /// One long story in which later steps rest on earlier ones: the love needs the posted status,
    /// the chat needs the accepted request, and the blocked view needs Benny's popup still open on
    /// Anna's profile.
    /// </summary>
    [Fact]
    public void Anna_posts_a_status_that_Benny_loves_and_they_become_friends_until_she_blocks_him()
    {
        var (anna, benny) = (town.Registered("Anna").WalksTo(-4.5f, 1), town.Registered("Benny").WalksTo(-1.5f, 4.75f));
        // Finds comes first because Ask dereferences Instance, which may still be null just after
        // the start.
        benny.Finds(() => UgcNotificationSnapshotsConfig.Instance != null).Ask(() => UgcNotificationSnapshotsConfig.Instance!.Duration = 600);

        anna.Clicks("Profile").Sees("What made you smile today?").SeesOnStage("backdrop_meadow default").Clicks("Home").Sees("level 4").Clicks("OK");
        anna.Clicks("Earned badge").Sees("One of us").Shows("profile-badge").Clicks("One of us").DoesNotSee("One of us");

        // The filter puts one # for each letter: "stupid" has six, hence "######". Nothing is
        // posted here, since the next step types other words into the same field.
        anna.Clicks("Edit status").Sees("Post").Types("You are stupid", into: "Status text").Clicks("Post").Sees("You are ######").Shows("profile-status-filtered");
        anna.Types(Status, into: "Status text");
        // Only the next matching request is refused. Anna's first Post therefore ends in "Please
        // try again", and Enter in the same field then posts the kept text without typing it anew.
        town.Backend.FailOnce("5rov/content", 400);
        anna.ExpectsErrors("ordered").Clicks("Post").Sees("Please try again").Clicks("OK").Clicks("Status text").Presses(Key.Enter).DoesNotSee("Cancel").Sees(Status);
        // The counter is checked at 0 before Benny's click, so the 1 he finds later must come from
        // his own love.
        anna.Finds(() => ProfilePopup.Instance!.WaydPanel.LoveItTextCounter.Text == "0").Clicks("Close profile");

        benny.Sees(Status).Shows("profile-status-bubble").Clicks("Open creation").SeesProfileOf(anna.ProfileId).Clicks("Close profile");
        benny.ClicksAvatarOf(anna).Clicks("Love").Finds(() => ProfilePopup.Instance!.WaydPanel.LoveItTextCounter.Text == "1");
        benny.Clicks("Status menu").Sees("Report this status").Shows("profile-other").Clicks("Beside the menu").DoesNotSee("Report this status");
        benny.Clicks("Give a gift").Sees("from level 8").Clicks("OK");

        // The refusal hits the first "Add friend" only. The second click gets through, and
        // "Withdraw" proves that a request is now pending, which Anna needs before she can accept.
        town.Backend.FailOnce("/requests", 400);
        benny.ExpectsErrors("ordered").Clicks("Add friend").Sees("Please try again").Clicks("OK").Clicks("Add friend").Sees("Withdraw");
        anna.OpensProfileOf(benny.ProfileId).Sees("Do you want to be my friend?").Shows("profile-request").Clicks("Accept").Sees("Unfriend");
        anna.Clicks("Chat with player").Sees("Write a message").Clicks("Close").DoesNotSee("Write a message");
        // Cancel has to leave the friendship alone, which shows in "Unfriend" still being there to
        // click a second time.
        benny.Clicks("Unfriend").Sees("take Anna off").Clicks("Cancel").Clicks("Unfriend").Clicks("OK").Sees("Add friend");

        anna.Clicks("Report player").ChoosesToBlock(benny);
        anna.Sees("You have blocked this player").DoesNotSee("Best friends").Shows("profile-blocked");
        // The property pattern is also false while Instance is null, so this holds only if Benny's
        // popup stays open and has both buttons disabled.
        benny.DoesNotSee("Add friend").Finds(() => ProfilePopup.Instance is { ProfileChatButton.MessageButton.IsInteractable: false, OpenSpecialGreetingsButton.IsInteractable: false });
        // Exactly one filled slot before the grants gives the baseline; without it the full row
        // below could have been full from the start.
        anna.Clicks("Unblock").Sees("Add friend").Finds(() => ProfilePopup.Instance!.AchievementPanel.Slots.Count(slot => slot.Model != null) == 1);
        // Grants a badge for each name in the enum, so the slots can only fill up if the keys
        // reach at least as far as the slots do.
        Array.ForEach(Enum.GetNames<AchievementKey>(), badge => town.Backend.GrantAchievement(benny.ProfileId, badge));
        anna.Presses(Key.F5).Finds(() => ProfilePopup.Instance!.AchievementPanel.Slots.TrueForAll(slot => slot.Model != null)).Shows("profile-badges");

        // Gustav signs up but does not register, which is what makes the chat button answer with a
        // notice instead of opening the message window.
        var guest = town.Newcomer("Gustav").SignsUp();
        anna.OpensProfileOf(guest.ProfileId).Clicks("Chat with player").Sees("Gustav can't get messages yet").Clicks("OK").DoesNotSee("Write a message");
    }

    /// <summary>
    /// Benny keeps Anna's profile open on a phone throughout, while she edits, buys and saves. He
    /// must get her stage by refreshing alone, and without handlers or viewers piling up in his
    /// popup.
    /// </summary>
    [Fact]
    public void Anna_decorates_her_stage_buying_what_she_keeps_and_Benny_sees_it_after_a_refresh()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny", onPhone: true));
        town.Backend.GrantItem(anna.ProfileId, "pet_cat");
        town.Backend.GrantItem(anna.ProfileId, "icecream");
        town.Backend.GrantVip(anna.ProfileId, TimeSpan.FromDays(1));
        benny.OpensProfileOf(anna.ProfileId).SeesOnStage("backdrop_meadow default").PointsAt("Earned badge");
        // Baseline for the comparison at the end. A refresh that subscribed the buttons again
        // without letting go first would raise this sum.
        var handlers = benny.Ask(() => ClickHandlers());

        anna.Restarts().StandsIn().Clicks("Profile").Clicks("Edit stage").Picks("mood_happy").SeesOnStage("backdrop_meadow mood_happy");
        // Picking a thing that is already on the stage takes it off again. The half second keeps
        // the two picks apart, as a quick double click on an emote leaves it on.
        anna.Clicks("tag_emote").Picks("dance").SeesOnStage("backdrop_meadow dance mood_happy").Waits(0.5).Picks("dance").SeesOnStage("backdrop_meadow mood_happy");
        anna.Picks("think").Clicks("tag_pet").Picks("pet_cat").SeesOnStage("backdrop_meadow mood_happy pet_cat think").Waits(0.5);
        anna.Picks("pet_cat").SeesOnStage("backdrop_meadow mood_happy think").Waits(0.5).Picks("pet_cat");
        anna.Clicks("tag_background").Picks("backdrop_starry").SeesOnStage("backdrop_starry mood_happy pet_cat think").Shows("profile-editing");

        // Saving with things she does not own asks first. "Back" returns to the unsaved stage, so
        // Save can be clicked again, and "Show me" then opens the basket.
        anna.Clicks("Save").Sees("Not yours yet").Clicks("Back").Clicks("Save").Clicks("Show me").Sees("Buy all").Shows("profile-buy-or-remove");
        // The skip passes over the first "Remove" and takes the second, which belongs to the
        // background: the stage falls from backdrop_starry to the saved backdrop_meadow and keeps
        // the rest. "Buy all" then pays for what is left and saves in one go.
        anna.Clicks("Remove", skip: 1).SeesOnStage("backdrop_meadow mood_happy pet_cat think").Clicks("Buy all").DoesNotSee("Save").Owns(coins: 440, fame: 160);

        // On the phone a pull down by 200 refreshes the profile; F5 does the same further down, so
        // both ways are covered.
        benny.PointsAt("Earned badge").DragsBy(0, 200).SeesOnStage("backdrop_meadow mood_happy pet_cat think");

        // The first Save below is refused. The edited stage must outlive that, since the second
        // Save stores it without any new pick.
        town.Backend.FailOnce("5rov/content/", 400);
        anna.Clicks("Edit stage").Clicks("tag_background").Picks("backdrop_candy").SeesOnStage("backdrop_candy mood_happy pet_cat think");
        // "Use" switches the held thing to its action, which the stage shows as a suffix on the
        // name, icecream:Interact. Benny must get that suffix too, so the action has to be saved
        // along with the item.
        anna.Clicks("tag_handheld").Picks("icecream").Clicks("Use").SeesOnStage("backdrop_candy icecream:Interact mood_happy pet_cat think").Shows("profile-carrying");
        anna.ExpectsErrors("ordered").Clicks("Save").Sees("Please try again").Clicks("OK").Clicks("Save").DoesNotSee("Save");

        benny.Presses(Key.F5).SeesOnStage("backdrop_candy icecream:Interact mood_happy pet_cat think").Speaks("de_de").Shows("profile-phone");
        // After two refreshes the one badge still fills one slot, and below there is still one
        // viewer and the same number of click handlers: a refresh has to replace what it showed,
        // not add to it.
        benny.Finds(() => ProfilePopup.Instance!.AchievementPanel.Slots.Count(slot => slot.Model != null) == 1);
        Assert.Equal(1, benny.Ask(() => App.Scenes.FindAll<ProfileSkeletalViewer>().Count()));
        Assert.Equal(handlers, benny.Ask(() => ClickHandlers()));
        benny.Clicks("Add friend").Sees("Abbrechen");
    }

    [Fact]
    public void A_stage_is_changed_from_what_it_shows_and_goes_back_to_what_was_saved_last()
    {
        // The double click must count as one pick. Taken as two, the second would remove the dance
        // again and the stage would lack it.
        var anna = town.Registered("Anna").Clicks("Profile").Clicks("Edit stage").Clicks("tag_background").Picks("backdrop_candy").Clicks("tag_emote").DoubleClicks("dance").Waits(0.5);
        anna.SeesOnStage("backdrop_candy dance default").Clicks("Save").DoesNotSee("Save");

        // The restart proves that the backdrop comes from the backend. Once the mood is picked,
        // the expected stage keeps the saved backdrop but no longer holds the dance.
        anna.Restarts().StandsIn().Clicks("Profile").Clicks("Edit stage").Picks("mood_happy").SeesOnStage("backdrop_candy mood_happy");
        // F5 in the middle of editing must not throw away picks that are not saved yet, so the
        // stage is compared again one second later.
        anna.Clicks("tag_background").Picks("backdrop_meadow").SeesOnStage("backdrop_meadow mood_happy").Presses(Key.F5).Waits(1).SeesOnStage("backdrop_meadow mood_happy");
        anna.Clicks("Save").DoesNotSee("Save").Clicks("Edit stage").Clicks("tag_background").Picks("backdrop_starry").SeesOnStage("backdrop_starry mood_happy");
        // Buying the dragon leads to the top-up offer instead of a purchase. Escape returns to the
        // editor with the dragon still picked, so picking it once more takes it off, leaving the
        // starry backdrop as the only thing to pay for.
        anna.Waits(4.5).Shows("profile-buy-later").Sees("Buy").Clicks("tag_pet").Picks("pet_dragon").Waits(4.5).Clicks("Buy").Shows("profile-top-up").Sees("Keep playing, or take this").Presses(Key.Escape).Sees("Buy").Picks("pet_dragon").SeesOnStage("backdrop_starry mood_happy");
        // Removing the starry backdrop falls back to backdrop_meadow, the one saved last, and not
        // to backdrop_candy from the save before. With nothing left to buy the stage counts as
        // settled and the editor closes.
        anna.Clicks("Save").Clicks("Show me").Clicks("Remove").SeesOnStage("backdrop_meadow mood_happy").DoesNotSee("Save");
        // Ask hands back the running task and WaitsFor waits for its result, so the game goes on
        // drawing frames while the helper watches them.
        Assert.False(anna.WaitsFor(anna.Ask(() => SeemsUnsavedWhileItLoads())));

        // The function given to Until returns null once it is content and otherwise the words that
        // describe what is missing. The extra second gives a pet time to turn up in the scene
        // before the check that none has.
        anna.Clicks("Edit stage").Clicks("tag_pet").Picks("pet_cat").Clicks("Buy").Until(() => anna.Has("pet_cat") ? null : "has no kitten").Waits(1);
        Assert.False(anna.Ask(() => App.Scenes.FindAll<PetAI>().Any()), "The kitten of the picture has come along.");
    }

    /// <summary>
    /// Refreshes the open profile and looks at each frame until the edit button can be used again;
    /// one frame that reports unsaved changes is enough for true. It relies on RefreshProfile
    /// disabling the button before it returns, because otherwise the loop ends before its first
    /// look.
    /// </summary>
    private static async Task<bool> SeemsUnsavedWhileItLoads()
    {
        var (stage, seemsUnsaved) = (ProfilePopup.Instance!.ProfilePopupDisplayer, false);
        ProfilePopup.Instance.RefreshProfile();
        for (; !stage.AvatarEditorScript.EditButton.IsInteractable; await App.Loop.NextFrame())
            seemsUnsaved |= stage.CustomizationViewer.HasUnsavedChanges();
        return seemsUnsaved;
    }

    [Fact]
    public void A_profile_that_is_refreshed_while_it_closes_does_not_come_to_life_again()
    {
        var anna = town.Registered("Anna").Clicks("Profile").Sees("Edit stage");

        // Close and RefreshProfile run in one step with no frame between them, so the refresh
        // meets a popup that is already on its way out.
        anna.Does(() =>
        {
            var profile = ProfilePopup.Instance!;
            profile.Close();
            profile.RefreshProfile();
            // The wait outlasts SecondsUntilSeen by a second. Afterwards the profile must open
            // normally, which a popup revived by the late refresh could hinder.
            return Task.CompletedTask;
        }).Waits(RepeatedWork.SecondsUntilSeen + 1).Clicks("Profile").Sees("Edit stage");
    }

    /// <summary>
    /// Covers both answers that don't save: Escape stays with the unsaved stage, and "Don't save"
    /// goes on to the friend.
    /// </summary>
    [Fact]
    public void Who_looks_at_a_friend_while_his_stage_is_unsaved_is_asked_first()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        town.Backend.Befriend(anna.ProfileId, benny.ProfileId);

        // The friendship was made on the backend, so the play waits until it has reached the bar
        // before it opens the profile.
        anna.Sees("Friend on the bar").Clicks("Profile").Clicks("Edit stage").Picks("mood_happy").SeesOnStage("backdrop_meadow mood_happy");
        anna.Clicks("Friends").Clicks("Friend").Sees("Keep it?").Presses(Key.Escape).DoesNotSee("Keep it?").SeesOnStage("backdrop_meadow mood_happy");
        anna.Clicks("Friend").Clicks("Don't save").SeesProfileOf(benny.ProfileId);
    }

    /// <summary>
    /// Benny opens his own profile from inside his furnished home, so picks for the stage happen
    /// with another editable scene behind the popup. The unowned mood must turn up in the basket
    /// and nothing may go wrong in the second after "Choose".
    /// </summary>
    [Fact]
    public void What_is_picked_for_the_stage_stays_out_of_the_home_behind_it()
    {
        var benny = town.Registered("Benny").MovesIn("Cosy").Clicks("Done");
        benny.OpensProfileOf(benny.ProfileId).Clicks("Edit stage").Picks("mood_sleepy").Clicks("Save stage").Clicks("Show me").Sees("Sleepy").Clicks("Choose").Waits(1);
    }

    [Fact]
    public void Anna_fills_her_places_for_special_friends_and_gives_one_up_for_Benny()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        town.Backend.Befriend(anna.ProfileId, benny.ProfileId);

        // "Pending" goes to 1 with the sent request. Asking again is met with "You have asked
        // already", and it falls to 0 only when Benny accepts.
        anna.Sees("Friend on the bar").Clicks("Profile").Clicks("Choose best friend").Sees("Pick a friend").Clicks("Button").Sees("ask Benny to be your best friend").Clicks("OK").Finds(() => Pending() == 1);
        anna.Clicks("Choose best friend").Sees("Pick a friend").Clicks("Button").Sees("You have asked already").Clicks("OK").Clicks("Close selector");
        benny.OpensProfileOf(anna.ProfileId).Sees("Anna wants to be your best friend!").Shows("profile-label-request").Clicks("Accept");
        anna.Finds(() => Pending() == 0);

        var friends = ((string[])["Clara", "Dora", "Emil", "Frida", "Gustav"]).Select(name => town.Backend.AddLookalike(benny.ProfileId, name)).ToArray();
        foreach (var friend in friends)
            town.Backend.Befriend(anna.ProfileId, friend);
        // The slice labels Clara, Dora, Emil and Frida. With Benny, who accepted above, that makes
        // five best friends and fills the limit, while friends[4], Gustav, takes the single
        // sweetheart place.
        foreach (var friend in friends[..4])
            town.Backend.Label(anna.ProfileId, friend, "bestFriends");
        town.Backend.Label(anna.ProfileId, friends[4], "sweetHearts");
        anna.Sees("Frida").Sees("Gustav").Shows("profile-friends");
        anna.Clicks("My friends").Finds(() => App.Scenes.FindAll<FriendsBrowserUI>().Any()).Clicks("Close").Clicks("My messages").Clicks("Close");

        // The sweetheart place is taken by Gustav, so asking Benny means replacing him; he stays
        // an ordinary friend and can be asked to be a best friend next.
        anna.OpensProfileOf(benny.ProfileId).Clicks("Special friend").Clicks("Be my sweetheart").Sees("You and Gustav stay friends").Shows("profile-replace-sweetheart");
        anna.Clicks("Replace");
        benny.Sees("Anna wants to be your sweetheart!");

        anna.OpensProfileOf(friends[4]).Clicks("Special friend").Clicks("Be my best friend").Sees("You can have 5 best friends").Sees("Frida");
        // The refused request is the one that removes the old label. The dialog must stay usable,
        // as the second "Replace" goes through without choosing again whom to give up.
        town.Backend.FailOnce("/labels", 400);
        anna.Clicks("Give up", skip: 1).Shows("profile-replace-best-friend").ExpectsErrors("ordered", "Failed to delete special relationship").Clicks("Replace").Sees("Please try again").Clicks("OK");
        // Two requests are open at the end: Benny as sweetheart and Gustav as best friend.
        anna.Clicks("Replace").Sees("Take back the question").Clicks("Close profile").Clicks("Profile").Sees("Gustav").Finds(() => Pending() == 2);
    }

    /// <summary>
    /// Compares a weekly ranking with one for all time. Rival44 earns his fame before the clock
    /// moves on, the other rivals and Anna after it, so he appears only under "All time".
    /// </summary>
    [Fact]
    public void Anna_reaches_level_five_and_finds_herself_among_the_top_players()
    {
        var anna = town.Registered("Anna");
        var rivals = Enumerable.Range(1, 44).Select(number => town.Backend.AddLookalike(anna.ProfileId, $"Rival{number}")).ToArray();
        town.Backend.Reward(rivals[^1], fame: 30_000);
        anna.ClosesTheGame();
        // Lands on a Wednesday 11 to 17 days ahead, whatever today is. From a Saturday it is 7 + 3
        // - 6 + 7 = 11 days, from a Sunday 7 + 3 - 0 + 7 = 17. That puts Rival44's fame in an
        // earlier week and keeps the play clear of a week's edge.
        town.Backend.AdvanceClock(TimeSpan.FromDays(7 + DayOfWeek.Wednesday - town.Backend.Now.UtcDateTime.DayOfWeek + 7));
        // Fame falls by 20 from one rival to the next: Rival11 has 3800 and Rival12 has 3780.
        // Anna's 3790 fits between them, which makes her #12.
        foreach (var (index, rival) in rivals[..^1].Index())
            town.Backend.Reward(rival, fame: 4000 - index * 20);

        anna.StartsTheGame().StandsIn().Sees("0 / 400");
        town.Backend.Reward(anna.ProfileId, fame: 3790);
        anna.Sees("Level up!").Sees("140").Owns(coins: 640, fame: 3790).Shows("level-up");
        anna.Clicks("OK").Sees("movie studio").Shows("feature-unlocked").Clicks("OK");

        // Her own row is pinned while her place in the list is out of view, so one pinned row is
        // expected at the top of the list.
        anna.Clicks("Profile").Clicks("Top players").Sees("Rival1").Sees("#12").Shows("top-players").Finds(() => PinnedRows() == 1);
        anna.PointsAt("Rival3").Does(() =>
        {
            // Takes a row that has an ItemList, because the pinned row has none to scroll. Index
            // 14 brings her place, index 11, into view, and the pinned copy must go.
            App.Scenes.FindAll<HighScoreListItemRenderer>().First(row => row.ItemList is not null).ItemList!.ScrollToElementIndex(14);
            return Task.CompletedTask;
        }).Finds(() => PinnedRows() == 0).Sees("#12");
        // Turns the wheel a little on each try until the last weekly rival shows. Her place has
        // then left the view at the other side, so the pinned row is back.
        anna.Until(() => anna.TurnsTheWheel(-5).Texts.Contains("Rival43") ? null : "does not reach the end of the list").Sees("#12").Finds(() => PinnedRows() == 1);

        // With Rival44's 30,000 fame counted, she moves down by one to #13.
        anna.Clicks("All time").Sees("Rival44").Sees("#13").Speaks("de_de").ResizesTheWindow(540, 960).Shows("top-players-phone");
        anna.Clicks("Face of top player").SeesProfileOf(rivals[^1]).Finds(() => ProfilePopup.Instance!.LevelText.Text == "16");
    }

    /// <summary>
    /// Escape brings up the question and a second Escape only dismisses it, so the stage is still
    /// being edited when she sets off for the shop.
    /// </summary>
    [Fact]
    public void Who_goes_shopping_from_a_stage_that_he_has_changed_is_asked_whether_to_keep_it()
    {
        var anna = town.Registered("Anna").Clicks("Profile").Clicks("Edit stage").Picks("mood_happy").SeesOnStage("backdrop_meadow mood_happy");

        anna.Presses(Key.Escape).Sees("Keep it?").Presses(Key.Escape).DoesNotSee("Keep it?").SeesOnStage("backdrop_meadow mood_happy");
        anna.Clicks("Open HowToEarnFame Button").Clicks("Go", skip: 2).Sees("Keep it?").Clicks("Don't save").Sees("My things").Clicks("Close Button").StandsIn();
    }

    [Fact]
    public void Who_goes_to_play_from_a_stage_that_he_has_changed_is_asked_whether_to_keep_it()
    {
        var anna = town.Registered("Anna").Clicks("Profile").Clicks("Edit stage").Picks("mood_happy").SeesOnStage("backdrop_meadow mood_happy");

        // Choosing "Save" at the question stores the stage and leaves her in the profile. The
        // second round answers "Don't save", and that one does lead into the quiz.
        anna.Clicks("Open HowToEarnFame Button").Clicks("Go", skip: 1).Clicks("Breakfast Quiz").Sees("Keep it?").Clicks("Save").DoesNotSee("Save").SeesOnStage("backdrop_meadow mood_happy");
        anna.Clicks("Edit stage").Picks("mood_sad").SeesOnStage("backdrop_meadow mood_sad").Clicks("Open HowToEarnFame Button").Clicks("Go", skip: 1).Clicks("Breakfast Quiz").Clicks("Don't save").Sees("Leave the quiz");
    }

    /// <summary>
    /// The first post reaches the backend though its answer is lost. Posting "Hello" again must be
    /// recognised as the same status, giving one creation, while "Good night" is a new one, giving
    /// two.
    /// </summary>
    [Theory]
    [InlineData("Hello")]
    [InlineData("Good night")]
    public void A_status_whose_answer_was_lost_is_posted_once_and_other_words_are_another(string next)
    {
        var anna = town.Registered("Anna").ExpectsErrors("CreateUGCRequest", "ordered", "Ugc Data not found").Clicks("Profile").Clicks("Edit status").Types("Hello", into: "Status text");
        // Three answers are ordered to be lost, so that attempts repeated by the program fail as
        // well. CancelOrderedFailures later clears any that were not used up.
        for (var request = 0; request < 3; request++)
            town.Backend.LoseAnswers("/content");
        anna.Clicks("Post").Sees("Please try again").Clicks("OK");
        town.Backend.CancelOrderedFailures();

        anna.Types(next, into: "Status text").Clicks("Post").DoesNotSee("Cancel").Sees(next).Restarts().StandsIn().Clicks("Profile").Sees(next);
        Assert.Equal(next == "Hello" ? 1 : 2, town.Backend.CreationsOf(anna.ProfileId).Count(creation => creation.Type == "WAYD"));
    }

    [Fact]
    public void What_is_chosen_for_the_stage_while_the_basket_opens_is_asked_for_too()
    {
        // Waits until the emote cells are filled, because the helper started next reads its emote
        // at once.
        var anna = town.Registered("Anna").Clicks("Profile").Clicks("Edit stage").Picks("mood_sleepy").SeesOnStage("backdrop_meadow mood_sleepy").Clicks("tag_emote").Finds(() => EmoteToBuy() != null);
        // Must start before Save is clicked: it runs alongside the clicks and publishes its pick
        // the moment the basket exists.
        var choice = anna.Ask(ChoosesBehindTheBasket);

        anna.Clicks("Save").Clicks("Show me").WaitsFor(choice);
        // "Remove" settles only the mood that the basket listed. The emote chosen meanwhile is
        // unowned too, so the question has to come a second time before anything is saved.
        anna.Clicks("Remove").Sees("Not yours yet").Clicks("Show me").Clicks("Buy all").DoesNotSee("Save").Finds(() => ProfilePopup.Instance != null);
    }

    private static async Task<bool> ChoosesBehindTheBasket()
    {
        var emote = EmoteToBuy();
        await App.Loop.Until(() => App.Scenes.Find<UnownedItemsSelector>() is not null);
        ProfilePopupCustomizationEvent.Publish(ProfilePopupCustomizationEvent.EventType.SwitchItem, emote);
        return true;
    }

    /// <summary>
    /// Cells without an item drop out, since null == false is false, and so HasTagId is called only
    /// on a real item. The result is null while no unowned emote is on show.
    /// </summary>
    private static VYXItemRelation? EmoteToBuy() =>
        App.Scenes.FindAll<VYX2ItemCell>().Select(cell => cell.GetItemRelation()).FirstOrDefault(item => item?.IsOwnedOrFree() == false && item.HasTagId(ItemTags.Emote));

    /// <summary>
    /// Saving takes two requests, one that stores the creation and one that sets it on the profile.
    /// Only the second is refused, so the repeated Save must use the creation already stored, and
    /// the count grows by one, not two.
    /// </summary>
    [Fact]
    public void A_stage_that_the_profile_refuses_at_first_is_stored_once()
    {
        var anna = town.Registered("Anna").ExpectsErrors("UpdateProfileAttributesRequest", "ordered").Clicks("Profile").Clicks("Edit stage").Picks("mood_happy").SeesOnStage("backdrop_meadow mood_happy");
        var before = town.Backend.CreationsOf(anna.ProfileId).Count;

        // Unlike FailOnce, this order lasts until CancelOrderedFailures, so automatic repeats are
        // refused too.
        town.Backend.Fail("/attributes");
        anna.Clicks("Save").Sees("Please try again").Clicks("OK");
        town.Backend.CancelOrderedFailures();
        anna.Clicks("Save").DoesNotSee("Save").Restarts().StandsIn().Clicks("Profile").SeesProfileOf(anna.ProfileId).SeesOnStage("backdrop_meadow mood_happy");

        Assert.Equal(before + 1, town.Backend.CreationsOf(anna.ProfileId).Count);
    }

    [Fact]
    public void A_confirmed_status_is_posted_though_the_profile_closes_at_once()
    {
        var anna = town.Registered("Anna").Clicks("Profile").Clicks("Edit status").Types("Hello", into: "Status text");

        anna.Does(() =>
        {
            var profile = ProfilePopup.Instance!;
            // Invokes the button directly so that Close follows within the same step. Separate
            // clicks would leave frames in which the post could finish first.
            profile.WaydPanel.WaydEditConfirmButton.Clicked.Invoke();
            profile.Close();
            return Task.CompletedTask;
        }).Waits(2).Clicks("Profile").Sees("Hello");
    }

    /// <summary>
    /// The save is published and the popup closed in one step. Afterwards the stage must be there
    /// both in the running game and after a restart.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_stage_that_was_saved_stays_though_the_profile_or_the_game_closes_at_once(bool endsTheGame)
    {
        var anna = town.Registered("Anna").Clicks("Profile").Clicks("Edit stage").Picks("mood_happy").SeesOnStage("backdrop_meadow mood_happy");

        anna.Does(() =>
        {
            ProfilePopupCustomizationEvent.Publish(ProfilePopupCustomizationEvent.EventType.ClickedSave);
            ProfilePopup.Instance!.Close();
            return Task.CompletedTask;
        });
        (endsTheGame ? anna.Restarts().StandsIn() : anna.Waits(2)).Clicks("Profile").SeesProfileOf(anna.ProfileId).SeesOnStage("backdrop_meadow mood_happy");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_stage_that_is_being_saved_is_not_shown_as_it_was_before(bool closes)
    {
        var anna = town.Registered("Anna").Clicks("Profile").Clicks("Edit stage").Picks("mood_happy").SeesOnStage("backdrop_meadow mood_happy");

        anna.Does(() => ReadsAnewWhileItSaves(closes)).Waits(2).SeesOnStage("backdrop_meadow mood_happy");
    }

    /// <summary>
    /// Waits for the moment when the viewer no longer reports unsaved changes, then reads the
    /// profile anew, by reopening it or by a refresh. An answer from before the save would bring
    /// the old stage back.
    /// </summary>
    private static async Task ReadsAnewWhileItSaves(bool closes)
    {
        ProfilePopupCustomizationEvent.Publish(ProfilePopupCustomizationEvent.EventType.ClickedSave);
        var profile = ProfilePopup.Instance!;
        await App.Loop.Until(() => !profile.ProfilePopupDisplayer.CustomizationViewer.HasUnsavedChanges());
        if (closes)
        {
            profile.Close();
            ProfilePopupManager.Show(profile.GetProfileId()!);
        }
        else
        {
            profile.RefreshProfile();
        }
    }

    [Fact]
    public void A_begun_status_stays_when_the_profile_is_asked_for_fresh_content_or_closed()
    {
        var anna = town.Registered("Anna").Clicks("Profile").Clicks("Edit status").Types("Hello", into: "Status text");

        town.Backend.Sanction(anna.ProfileId, "muteforminutes", TimeSpan.FromMinutes(2));
        anna.Sees("No chat for 2 min").Presses(Key.Escape).Sees("You can write again in 2 min").DoesNotSee("Hello").Shows("profile-status-muted");
        // Three minutes outlast the two of the mute. The draft then returns to the field, and it
        // also has to survive F5 and a closed popup, showing only once "Edit status" is clicked.
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(3));
        anna.HearsTheTime().Sees("Hello").Presses(Key.F5).Waits(1).Clicks("Close profile").Clicks("Profile").DoesNotSee("Hello").Clicks("Edit status").Sees("Hello");
        anna.Clicks("Post").DoesNotSee("Cancel").Sees("Hello");

        // The refresh overtakes the loading comments, so no comments window may be left behind,
        // not even an inactive one. Opening them by hand afterwards must work as usual.
        anna.PointsAt("Comments").Does(AsksForFreshContentWhileCommentsLoad).Sees("Hello").Finds(() => App.Scenes.FindAll<VYX2CommentsPopupUI>(includeInactive: true).Count == 0);
        anna.Clicks("Comments").Sees("Press Enter").Clicks("Back").Finds(() => !HttpRequest.IsAnyUnderWay);

        town.Backend.Sanction(anna.ProfileId, "muteforminutes", TimeSpan.FromHours(3));
        // While muted she can't write, but "Edit status" still offers to take the posted status
        // away.
        anna.Sees("No chat for").Presses(Key.Escape).DoesNotSee("No chat for").Sees("Hello").Clicks("Edit status").Sees("Take your status away?").Shows("profile-status-muted-remove").Clicks("OK").DoesNotSee("Hello").Sees("You can write again in 3 h");
    }

    private static Task AsksForFreshContentWhileCommentsLoad()
    {
        ProfilePopup.Instance!.GetCommentHandler().OpenCommentsButtonClicked();
        ProfilePopup.Instance.RefreshProfile();
        return Task.CompletedTask;
    }

    [Fact]
    public void A_guest_is_asked_to_register_before_he_writes_a_status_or_a_message_or_makes_a_friend()
    {
        var guest = town.Newcomer("Guest").SignsUp().StandsIn();

        guest.Clicks("Profile").Sees("Register to write a status").Shows("profile-guest").Clicks("Write status").Sees("password to write a status").Presses(Key.Escape).DoesNotSee("password to write").DoesNotSee("Post");
        var clara = town.Backend.AddLookalike(guest.ProfileId, "Clara");
        guest.OpensProfileOf(clara).Clicks("Add friend").Sees("to make friends").Presses(Key.Escape);
        guest.Clicks("Chat with player").Sees("password to chat").Presses(Key.Escape).Sees("Add friend");
        guest.ResizesTheWindow(900, 900).Shows("profile-square");
        // Two profiles were opened one after the other, and they have to share one popup.
        Assert.Equal(1, guest.Ask(() => App.Scenes.FindAll<ProfilePopup>().Count()));

        town.Backend.AddGifts(clara, guest.ProfileId, "girl_top_hoodie");
        // Escape from the password question must lead back to the unwrapped gift, with its thanks
        // still on offer.
        guest.Clicks("Close profile").LosesTheLine().Clicks("Gifts").Clicks("Open").UnwrapsTheGift().Clicks("Say thanks").Sees("password to chat").Presses(Key.Escape).DoesNotSee("password to chat").Sees("Say thanks").Sees("From Clara");
    }

    /// <summary>Of the buttons that show, since one that has never woken lacks its click sound.</summary>
    private static int ClickHandlers() => ProfilePopup.Instance!.GetAllInChildren<Button>().Sum(button => button.Clicked.Count);

    /// <summary>
    /// Counts icons whose overlay shows on the screen of the asking player, so it has to run inside
    /// that player's Finds.
    /// </summary>
    private static int Pending() => App.Scenes.FindAll<SpecialFriendIcon>().Count(icon => icon.PendingOverlay.ActiveInHierarchy);

    /// <summary>
    /// A pinned row is told from those in the list by having a Model but no ItemList; the check for
    /// being active leaves out a hidden one.
    /// </summary>
    private static int PinnedRows() => App.Scenes.FindAll<HighScoreListItemRenderer>().Count(row => row is { ItemList: null, Model: not null, SceneObject.ActiveInHierarchy: true });
}
