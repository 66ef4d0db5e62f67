/*
 * Plays through composing a look in the wardrobe, publishing it, and finding it again after a
 * kill, a lost answer or a change of mind. Players come from a town made for each test, and its
 * backend is told beforehand which requests to fail or delay. Most checks go through `Look`,
 * `Pose` and `Effect`, which read the model of the editor that is open at that moment. A new look
 * has two elements, the avatar and a background, so each sticker or effect raises the count by one
 * while another background or mood does not. The other helpers act between frames to force a
 * particular order of loading.
 */
using Engine;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Creations;
using Zephra.Core;
using Zephra.UI;

namespace Plays.Creations;

public sealed class LooksEditorPlays : IDisposable
{
    /// <summary>
    /// One town for both players of a test, which is why Ben can find what Anna publishes.
    /// </summary>
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_look_that_Anna_composes_is_found_by_Ben()
    {
        var (anna, ben) = (town.Registered("Anna").OpensTheWardrobe(), town.Registered("Benny"));

        anna.Clicks("Create Looks Button").Sees("tag_mood").Shows("looks-open");
        anna.Clicks("backdrop_candy").Clicks("tag_mood").Clicks("mood_happy").Clicks("icon_sticker").Clicks("sticker_sun").Clicks("sticker_heart").Shows("looks-composed");
        anna.Clicks("Publish").Sees("What is your look called?").Shows("looks-publish");
        anna.Types("Sunny side up", into: "What is your look called?").Clicks("Publish").Sees("All done!").Clicks("Back").Sees("My things");

        ben.Clicks("Studio").Clicks("Looks").Sees("Sunny side up").Clicks("Open").Sees("By Anna").Shows("looks-found");
    }

    [Fact]
    public void What_Anna_only_tries_on_has_to_be_bought_or_removed_before_a_look_is_published()
    {
        var anna = town.Anybody("Anna", onPhone: true).OpensTheWardrobe().Clicks("Create Looks Button").Sees("tag_mood");

        anna.Clicks("backdrop_candy").Clicks("tag_emote").Clicks("wave").Clicks("icon_effect").Clicks("effect_hearts").Clicks("icon_sticker").Clicks("sticker_snail").Shows("looks-phone");
        // Things merely tried on stop the publishing before a title is asked for; buying them
        // leads directly to the title.
        anna.Clicks("Publish").Sees("Not yours yet").Clicks("Show me").Shows("looks-unowned");
        anna.Clicks("Buy all").Sees("What is your look called?").Shows("looks-publish-phone");
        anna.Clicks("Everybody").Clicks("Throw away").Sees("tag_mood");

        // The limit is asked for before the title, so this refusal ends the attempt without the
        // title question having opened.
        town.Backend.FailOnce("/dailylimits", status: 400);
        anna.ExpectsErrors("GetUGCDailyLimitsRequest").Clicks("Publish").Sees("Something went wrong.").Clicks("OK").Waits(1);

        town.Backend.Fail("/content");
        anna.ExpectsErrors("CreateUGCRequest").Clicks("Publish").Types("Snowball", into: "What is your look called?").Clicks("Publish").Sees("Something went wrong.").Clicks("OK");
        // "Snowball" is not typed again, so the title has to outlive the failed attempt along with
        // the look.
        anna.Sees("tag_mood").Shows("looks-back").Clicks("Publish").Sees("Snowball").Clicks("Publish").Sees("All done!").Clicks("View").Sees("Snowball").Sees("Only you see it");
    }

    [Fact]
    public void Who_is_about_to_leave_his_look_for_a_game_can_save_it()
    {
        // The background loads on its own time. Leaving before it is there would meet a look
        // without changes, and no question.
        var anna = town.Anybody("Anna").OpensTheWardrobe().Clicks("Create Looks Button").Sees("tag_mood").Clicks("backdrop_candy").Finds(() => HasCandy());

        anna.Clicks("Open HowToEarnGlintCoins Button").Clicks("Go", skip: 1).Clicks("Breakfast Quiz").Sees("Leave without saving?").Clicks("Save").Types("Sweet", into: "What is your look called?");
        // Saving a picture happens in the middle of publishing and must leave the title question
        // open, since Publish is clicked right after it.
        anna.Clicks("Download").Clicks("Only you, without the background").Shows("looks-download").Clicks("Save picture").Sees("in the pictures folder");
        anna.Clicks("Publish").Sees("All done!");
    }

    [Fact]
    public void Who_goes_back_to_the_wardrobe_loses_no_look_that_he_did_not_give_up()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().Clicks("Create Looks Button").Sees("tag_mood").Clicks("icon_sticker").Clicks("sticker_sun").Sees("Clone");

        // The question comes only with the second Escape, and a third one closes it again without
        // giving anything up.
        anna.Presses(Engine.Input.Key.Escape).Presses(Engine.Input.Key.Escape).Sees("Leave without saving?").Presses(Engine.Input.Key.Escape).DoesNotSee("Leave without saving?");
        // The count is 3: the avatar, the background and the sun.
        anna.Finds(() => Look()!.Elements!.Count == 3).Presses(Engine.Input.Key.Escape).Clicks("Leave").Sees("My things");
        // The look given up above must not come back, and a new one without changes is left
        // without a question.
        anna.Clicks("Create Looks Button").Sees("tag_mood").Waits(1).Presses(Engine.Input.Key.Escape).Sees("My things");

        // The pointer has to rest on the background first, because the helper presses whatever
        // button lies under it.
        Assert.False(anna.Clicks("Create Looks Button").Sees("tag_mood").Waits(1).PointsAt("backdrop_candy").Ask(IsAddedBeforeTheLook));
        // The press made while the look was hidden is not lost: the background is added once the
        // look is shown, and then counts as a change.
        anna.Finds(() => HasCandy()).Waits(1).Presses(Engine.Input.Key.Escape).Clicks("Leave").Sees("My things");
    }

    /// <summary>As on a slow machine, where the shop is there before the look.</summary>
    private static bool IsAddedBeforeTheLook()
    {
        // Hiding the editor stands for a look that is not there yet. The result is read before
        // `Show()`, since the background may be added from then on.
        CurrentLooksEditor.Value!.Hide();
        App.Events.ObjectUnder()!.GetInParents<Button>()!.OnSubmit();
        var isAdded = HasCandy();
        CurrentLooksEditor.Value!.Show();
        return isAdded;
    }

    /// <summary>
    /// Needs an open look. It compares the key of the graphics, so it tells this background from
    /// the one that a look begins with.
    /// </summary>
    private static bool HasCandy() => Look()!.Elements!.Exists(element => element is SpriteElementModel { GraphicsKey: "backdrop_candy" });

    [Fact]
    public void A_look_is_there_again_as_it_was_after_the_program_was_killed_and_is_published_only_once()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().Clicks("Create Looks Button").Sees("tag_mood");
        anna.Clicks("backdrop_candy").Clicks("tag_mood").Clicks("mood_happy").Clicks("icon_sticker").Clicks("sticker_sun").Clicks("sticker_heart").Shows("looks-before-end");

        // The first copy may have been written after the first change. The further wait lets the
        // mood and both stickers get into it.
        anna.Finds(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, "Looks") != null).Waits(6).Restarts();
        // Four elements are the avatar, the background, the sun and the heart. The mood belongs to
        // the avatar and is checked separately.
        anna.Sees("tag_mood").Finds(() => Look()!.Elements!.Count == 4 && Pose().Mood.Name == "mood_happy").Shows("looks-again");
        // Escape at the question about the waiting look decides nothing, so the same look can
        // still be taken up at the second click.
        anna.Presses(Engine.Input.Key.Escape).Clicks("Keep it").Sees("My things").Clicks("Create Looks Button").Sees("A look is still waiting").Shows("looks-unfinished").Presses(Engine.Input.Key.Escape).DoesNotSee("A look is still waiting").Clicks("Create Looks Button").Clicks("Go on with it").Sees("tag_mood").Finds(() => Look()!.Elements!.Count == 4 && Pose().Mood.Name == "mood_happy").Waits(1);
        // A second sun makes 5. "Leave" gives up only what was added since the look was taken up,
        // so the next line finds 4 again.
        anna.Clicks("icon_sticker").Clicks("sticker_sun").Finds(() => Look()!.Elements!.Count == 5).Waits(1).Clicks("Close looks").Clicks("Leave").Sees("My things");
        anna.Clicks("Create Looks Button").Clicks("Go on with it").Sees("tag_mood").Finds(() => Look()!.Elements!.Count == 4 && Pose().Mood.Name == "mood_happy").Waits(1);

        // One order may not be enough if the game repeats its request. Three let the repeats go
        // unanswered too, and what is left over is cancelled below.
        for (var request = 0; request < 3; request++)
            town.Backend.LoseAnswers("/content");
        anna.ExpectsErrors("CreateUGCRequest", "ordered", "Ugc Data not found").Clicks("Publish").Types("Sunny", into: "What is your look called?").Clicks("Publish").Sees("There is no connection right now");
        town.Backend.CancelOrderedFailures();
        anna.Restarts();
        // The title typed before the connection failed is still there after the restart and can be
        // changed.
        anna.Sees("tag_mood").Clicks("Publish").Types("Sunny side up", into: "Sunny").Clicks("Publish").Sees("All done!").Clicks("View").Sees("Sunny side up");
        // The look had already been stored once without the game knowing. Publishing it again
        // under another title must not make a second one.
        Assert.Single(town.Backend.CreationsOf(anna.ProfileId), creation => creation.Type == "Looks");
        // Once published, the look no longer waits as unsaved work, so the game starts in a room
        // and not in the editor.
        anna.Restarts().StandsIn().DoesNotSee("tag_mood");
    }

    [Fact]
    public void A_look_that_was_stored_without_an_answer_and_given_up_is_not_replaced_by_the_next_one()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().Clicks("Create Looks Button").Sees("tag_mood").Clicks("backdrop_candy");

        for (var request = 0; request < 3; request++)
            town.Backend.LoseAnswers("/content");
        anna.ExpectsErrors("CreateUGCRequest", "ordered", "Ugc Data not found").Clicks("Publish").Types("Sunny", into: "What is your look called?").Clicks("Publish").Sees("There is no connection right now").Clicks("OK");
        town.Backend.CancelOrderedFailures();
        // Giving up the look also has to cut its tie to what the store received. Otherwise the
        // next look would be taken for the same one and overwrite it.
        anna.Sees("tag_mood").Waits(1).Presses(Engine.Input.Key.Escape).Clicks("Leave").Sees("My things");

        // Both titles are seen: "Snowball" as the new look and "Sunny" as the one stored without
        // an answer.
        anna.Clicks("Create Looks Button").Sees("tag_mood").Clicks("Publish").Types("Snowball", into: "What is your look called?").Clicks("Publish").Sees("All done!").Clicks("View").Sees("Snowball").Sees("Sunny");
    }

    [Fact]
    public void Who_chooses_a_background_or_an_effect_while_the_looks_still_open_gets_the_phone_all_the_same()
    {
        // The helper takes the viewer from the editor before the looks are shown, so the editor
        // has to exist by then.
        var anna = town.Anybody("Anna").OpensTheWardrobe().Finds(() => CurrentLooksEditor.Value is not null);

        // Still 2 elements: the chosen background takes the place of the one that was loading and
        // does not lie beside it.
        anna.Does(OpensAndChoosesABackgroundAtOnce).Clicks("Publish").Sees("What is your look called?").Clicks("Cancel").Finds(() => Look()!.Elements!.Count == 2);
        // The effect chosen last wins, and only one is kept: avatar, background and effect make 3.
        anna.Does(ChoosesTwoEffectsAtOnce).Finds(() => Effect() == "effect_stars" && Look()!.Elements!.Count == 3);
    }

    [Fact]
    public void The_phone_stays_in_sight_though_a_list_scrolls_while_the_window_is_resized()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().Clicks("Create Looks Button").Sees("tag_mood").Waits(1);

        // Once to a high window and once to a wide one, because the phone has to fit either shape.
        // The pictures taken are what shows it.
        anna.Does(() => ResizesWhileAListScrolls(540, 960)).Shows("looks-made-high");
        anna.Does(() => ResizesWhileAListScrolls(1280, 720)).Shows("looks-made-wide");
    }

    /// <summary>A list that scrolls to its start lays out everything at once, before the cameras of that frame have moved.</summary>
    private static async Task ResizesWhileAListScrolls(int width, int height)
    {
        App.Screen.Resize(width, height);
        await App.Loop.NextFrame();
        App.Layout.ForceAll();
    }

    /// <summary>The background may load within a frame, so both happen between two frames.</summary>
    private static async Task OpensAndChoosesABackgroundAtOnce()
    {
        var viewer = CurrentLooksEditor.Value!.Get<DressingRoomLooksViewer>()!;
        DressingRoomLooks.Instance!.Show();
        // Guards the test itself: had the first background already loaded, the choice below would
        // no longer overlap with it and would prove nothing.
        Assert.True(viewer.IsLoadingBackground);
        await viewer.SetBackground("backdrop_candy", CancellationToken.None);
    }

    private static Task ChoosesTwoEffectsAtOnce()
    {
        var viewer = CurrentLooksEditor.Value!.Get<DressingRoomLooksViewer>()!;
        // Both calls are started before either is awaited, hearts first, so the stars are the
        // later choice whichever finishes loading first.
        return Task.WhenAll(viewer.SetEffect("effect_hearts", CancellationToken.None), viewer.SetEffect("effect_stars", CancellationToken.None));
    }

    [Fact]
    public void A_look_of_clothes_alone_is_there_again_after_the_program_was_killed_while_it_got_its_title()
    {
        // Changes what she wears before the look begins, so that the outfit compared at the end is
        // not the one she started with.
        var anna = town.Anybody("Anna").OpensTheWardrobe().Does(() => Task.FromResult(VyxAvatarModel.Active!.RemoveTypes(["top"])));
        var outfit = anna.Outfit;
        // Both ways out of the title question are tried. Neither may turn an untouched look into
        // unsaved work, so Escape then leaves without asking.
        foreach (var refusal in (string[])["Throw away", "Cancel"])
        {
            anna.Clicks("Create Looks Button").Sees("tag_mood").Clicks("Publish").Sees("What is your look called?").Waits(1.5).Clicks(refusal).Sees("tag_mood").Waits(1);
            anna.Presses(Engine.Input.Key.Escape).Sees("My things");
        }

        anna.Clicks("Create Looks Button").Sees("tag_mood");
        // The typed title is the only change here. The wait lets it be stored before the kill, and
        // the look has to come back on the strength of it.
        anna.Clicks("Publish").Types("Sunny", into: "What is your look called?").Waits(7).IsKilled().StartsTheGame().Sees("Publish").Shows("looks-clothes-again");
        // Taking up the look must dress her in the same clothes, still without the top.
        Assert.Equal(outfit, anna.Outfit);
        anna.Clicks("Publish").Sees("Sunny").Clicks("Publish").Sees("All done!").Clicks("Back").Sees("My things");
    }

    [Fact]
    public void An_unsaved_look_also_stays_for_who_leaves_before_he_sees_it_again()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().Clicks("Create Looks Button").Sees("tag_mood").Clicks("icon_sticker").Clicks("sticker_sun").Waits(7);

        // Her look would otherwise sometimes be there before she can leave.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(0.5));
        // She closes the looks as soon as their screen is active, while the slow answers keep her
        // own look from being there.
        anna.Restarts().Does(LeavesAtOnce);
        town.Backend.AnswerAfter(TimeSpan.Zero);
        // The sun is still in it, 3 elements in all, so closing a look that had not finished
        // loading did not overwrite the stored one.
        anna.Sees("My things").Clicks("Create Looks Button").Clicks("Go on with it").Sees("tag_mood").Finds(() => Look()!.Elements!.Count == 3);
        // "Throw it away" starts afresh with the 2 elements of a new look.
        anna.Waits(1).Presses(Engine.Input.Key.Escape).Clicks("Keep it").Sees("My things").Clicks("Create Looks Button").Clicks("Throw it away").Sees("tag_mood").Waits(1).Finds(() => Look()!.Elements!.Count == 2);
    }

    [Fact]
    public void An_unsaved_look_stays_though_its_things_cannot_be_looked_up_when_it_is_taken_up_again()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().Clicks("Create Looks Button").Sees("tag_mood").Clicks("icon_sticker").Clicks("sticker_sun").Waits(7).ClosesTheGame();

        // Ordered while the game is closed, so that it already strikes when the look is taken up
        // at the start.
        town.Backend.Fail("/shops/listings/");
        anna.ExpectsErrors("listings").StartsTheGame().Sees("Your unsaved work did not load").Shows("looks-not-taken-up").Clicks("OK").Sees("My things");
        town.Backend.CancelOrderedFailures();
        // "OK" only puts the message away. The look goes on waiting and loads completely once the
        // listings answer again.
        anna.Clicks("Create Looks Button").Clicks("Go on with it").Sees("tag_mood").Finds(() => Look()!.Elements!.Count == 3);
    }

    [Fact]
    public void An_unsaved_look_that_never_loads_can_be_thrown_away_for_a_new_one()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().Clicks("Create Looks Button").Sees("tag_mood").Clicks("icon_sticker").Clicks("sticker_sun").Waits(7).ClosesTheGame();

        town.Backend.Fail("/shops/listings/");
        anna.ExpectsErrors("listings").StartsTheGame().Sees("Your unsaved work did not load").Clicks("Throw it away").Sees("My things");
        // After "Throw it away" no question about a waiting look comes up, and the new one has no
        // sticker.
        anna.Clicks("Create Looks Button").Sees("tag_mood").Waits(1).Finds(() => Look()!.Elements!.Count == 2);
    }

    [Fact]
    public void Who_may_not_show_a_look_to_everybody_yet_keeps_it_for_himself()
    {
        var gus = town.Newcomer("Gustav").SignsUp().StandsIn().OpensTheWardrobe().Clicks("Create Looks Button").Sees("tag_mood");

        // A newcomer who wants to show the look to everybody is asked to register first. Escape
        // declines that and leads back to the title question, not out of it.
        gus.Clicks("Publish").Types("Snowball", into: "What is your look called?").Clicks("Everybody").Clicks("Publish").Sees("Keep your avatar!").Presses(Engine.Input.Key.Escape).DoesNotSee("Keep your avatar!").Shows("looks-guest");
        // The box is not ticked again, so this time the look is published without asking him to
        // register.
        gus.Types("Sunny", into: "Snowball").Clicks("Publish").Sees("All done!").Clicks("View").Sees("Sunny");
        Assert.Single(town.Backend.CreationsOf(gus.ProfileId), creation => creation.Type == "Looks");
    }

    [Fact]
    public void Whoever_registers_to_show_a_look_to_everybody_shows_it_with_the_next_click()
    {
        var gus = town.Newcomer("Gustav").SignsUp().StandsIn().OpensTheWardrobe().Clicks("Create Looks Button").Sees("tag_mood");

        // The line is pale as long as he may not choose it.
        gus.Clicks("Publish").Types("Snowball", into: "What is your look called?").Finds(() => InkOfEverybody() < 0.5f);
        gus.Clicks("Everybody").Clicks("Publish").Sees("Keep your avatar!").Registers().DoesNotSee("Your avatar is yours now");
        // Registering carries out the choice that led to it: the box is ticked without another
        // click.
        Assert.Equal("Public", gus.Ask(() => App.Scenes.Find<PublishUgcPopup>()!.GetPrivacy()));
        // Full ink although the box is now unticked shows that paleness stands for not being
        // allowed, not for not being chosen. The short wait lets the colour settle before it is
        // compared exactly.
        gus.Clicks("Everybody").Waits(0.7).Finds(() => InkOfEverybody() == 1f).Shows("looks-unticked").Clicks("Everybody").Clicks("Publish").Sees("All done!");
    }

    [Fact]
    public void A_look_that_begins_in_the_news_is_shown_among_ones_own()
    {
        var (anna, other) = (town.Anybody("Anna"), town.Registered("Benny").ProfileId);

        // Looking at Benny's works first leaves the browser set to another profile. "View" must
        // not go back to that one after Anna has published.
        anna.Does(() => Shows(other)).Finds(() => App.Scenes.Find<Zephra.Creations.UgcBrowserView>() != null).Waits(1).Presses(Engine.Input.Key.Escape).Waits(0.5).Does(FollowsTheNews).Clicks("Create Looks Button").Sees("tag_mood");
        anna.Clicks("Publish").Types("Snowball", into: "What is your look called?").Clicks("Publish").Sees("All done!").Clicks("View").Sees("Snowball");
    }

    /// <summary>How dark the line beside the box to tick is.</summary>
    private static float InkOfEverybody() => App.Scenes.Find<PublishUgcPopup>()!.GetAllInChildren<TextUI>().Find(text => text.SceneObject.Name == "Everybody may see it")!.Text.Color.A;

    private static Task Shows(string worksOf)
    {
        UGCBrowserManager.Instance.OpenForSpecificProfile(Zephra.Social.ProfileManager.Instance.GetOrCreateProfile(worksOf)!);
        return Task.CompletedTask;
    }

    private static async Task LeavesAtOnce()
    {
        // Waits for the screen to be active and not for the look to be loaded, so that closing
        // comes before it.
        await App.Loop.Until(() => DressingRoomLooks.Instance is { SceneObject.ActiveSelf: true }, CancellationToken.None);
        DressingRoomLooks.Instance!.CloseLooks();
    }

    private static Task FollowsTheNews()
    {
        Vyx2.Hud.NewsLinks.Follow(new Zephra.Hud.NewsItem { ClickAction = "OPEN_DRESSING_ROOM" });
        return Task.CompletedTask;
    }

    /// <summary>
    /// Null as long as no editor, viewer or model is there. It is read anew at each call, because
    /// reopening or restarting brings another model.
    /// </summary>
    private static UGCModel? Look() => CurrentLooksEditor.Value?.Get<DressingRoomLooksViewer>()?.GetModel<UGCModel>();

    /// <summary>
    /// Null without a look or an effect. Two effects at once make `SingleOrDefault` throw, so a
    /// leftover one cannot go unnoticed.
    /// </summary>
    private static string? Effect() => Look()?.Elements!.OfType<EffectElementModel>().SingleOrDefault()?.AssetKey;

    /// <summary>
    /// Throws unless the look has exactly one avatar, so it can be used only once a look is open.
    /// </summary>
    private static AvatarElementModel Pose() => Look()!.Elements!.OfType<AvatarElementModel>().Single();
}
