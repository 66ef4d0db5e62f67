/*
 * Plays scenes of movie making against a Town, in which each player clicks, types and looks as a
 * person would. A chain on a player runs from left to right, so what one step leaves selected or
 * open is what the next one works on. Finds, Ask and Does take small functions that read or change
 * the running program, and the helpers at the end of the class supply them. Most of those helpers
 * go through Watched, which yields the movie last opened, and count tracks in its clips by index,
 * starting at 0.
 */
using Engine;
using Engine.Input;
using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Social;
using Zephra.UI;

namespace Plays.Creations;

public sealed class MoviePlays : IDisposable
{
    /// <summary>In world units.</summary>
    private const float LargeSun = 7f;

    /// <summary>
    /// xUnit makes a new instance of the class for each fact, so a scene starts with its own town,
    /// and Dispose ends it afterwards. Players and blocks therefore do not reach the next scene.
    /// </summary>
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_movie_in_which_Anna_walks_and_speaks_is_watched_by_Ben()
    {
        var (anna, ben) = (town.Shopper("Anna"), town.Registered("Benny"));

        anna.BeginsAMovie().ClicksTheActor().Clicks("Let walk").Shows("movie-walk");
        anna.Clicks("Let speak").Types("Wait for me!").Clicks("New clip").Has(clips: 2);
        // The button turns from "Play" to "Pause" and back again by itself, so the last Sees waits
        // for the end of the movie before saving begins.
        anna.Clicks("Rewind").Clicks("Play").Sees("Pause").Shows("movie-playing").Sees("0:03").Sees("Play");
        anna.Clicks("Save").Types("The last bus", into: "What is your movie called?").Clicks("Publish").StandsIn().Sees("The last bus").Sees("0:06");

        ben.Clicks("Studio").Clicks("Movies").Sees("The last bus").Clicks("Open").Sees("By Anna").Shows("movie-watched");
        // The list pattern fails quietly while there is no movie or no clip, so the question may
        // be asked before loading is over. Two clips of 3 seconds give the 6 at which Elapsed has
        // to stop, which is also the "0:06" above.
        ben.Finds(() => Watched() is { Clips: [var first, ..] } && first.GetSubtitle()!.Text == "Wait for me!").Finds(() => Watched()!.Elapsed == 6f);
    }

    [Fact]
    public void Clips_are_carried_lengthened_emptied_and_deleted_and_a_friend_joins_the_cast()
    {
        var (anna, ben) = (town.Shopper("Anna", onPhone: true), town.Registered("Benny"));
        town.Backend.Befriend(anna.ProfileId, ben.ProfileId);

        // Two clicks in one frame may open only one popup: a single OK has to be enough to make
        // "Who is it?" disappear.
        anna.BeginsAMovie().Shows("movie-begun").Clicks("icon_friends").ClicksTwiceInOneFrame("RoleNameButton").Clicks("OK").DoesNotSee("Who is it?");
        // With skip: 1 the second button of that name is clicked, which leads to the friends; the
        // first one brings back the maker's own avatar. The popup must have put the focus into its
        // name field, because the next Types names no field.
        anna.Clicks("MainButton", skip: 1).Clicks("Benny").Finds(() => App.Scenes.Find<EditRolePopup>()?.GetComponentByName<InputFieldUI>("Input Name")?.InputField.IsFocused == true);
        // Backspace comes after a click on a colour and must not take a letter from the name:
        // "Professor" is looked for in full afterwards.
        anna.Types("Professor").Clicks("Colour 6").Presses(Key.Backspace).Clicks("OK");
        anna.DoesNotSee("Who is it?").Sees("Professor").Shows("movie-cast");
        // Asking the same actor to speak again must lead back to his own subtitle and not count
        // him as a second speaker. The words typed then have to arrive in the first clip.
        anna.Clicks("Let speak").Waits(0.5).ClicksTheActor().Clicks("Let speak").DoesNotSee("Somebody is already speaking").Types("Hello").Finds(() => Watched()!.Clips[0].GetSubtitle()!.Text == "Hello");

        anna.DoubleClicks("Clip").Waits(0.5).Clicks("Length of clip").Types("2.5", into: "Input Duration").Clicks("OK").Sees("2.5 s");
        // Typing 12 leaves 9 in the field, so too long a time is cut down while it is being
        // written, and OK takes over the 9.
        anna.Clicks("New clip").Has(clips: 2).Clicks("Clip", skip: 1).Clicks("Length of clip").Types("12", into: "Input Duration").Sees("9").Clicks("OK").Sees("9 s");
        anna.Clicks("Clip").Clicks("Empty clip").Clicks("Yes").Finds(() => ArtBookEditor.Instance!.BackgroundElement is QuadElement).Shows("movie-emptied");
        // The numbers are the clips left after each deletion. Two clips become one, and deleting
        // that one again leaves one, because a movie keeps at least one clip; it then has the 3
        // seconds of a new clip.
        foreach (var left in (int[])[1, 1])
            anna.Clicks("Clip").Clicks("Delete clip").Clicks("Yes").Has(left);
        anna.Sees("3 s").Shows("movie-deleted");

        var annaId = anna.ProfileId;
        // The friendship ends on Ben's side while Anna still has him in her open movie, so her
        // program learns of it only when she publishes.
        ben.Does(() => Managers.RelationshipManager.DeleteRelationship(annaId));
        // The first attempt is refused and logs an expected error. "Take out" removes Benny, which
        // leaves one avatar, and the next line publishes without typing the title again, so it
        // must have been kept.
        anna.ExpectsErrors("strangerShown").Clicks("Save").Types("Alone", into: "What is your movie called?").Clicks("Publish").Sees("You and Benny are no longer friends").Clicks("Take out").Finds(() => ArtBookEditor.Instance!.AvatarCount == 1);
        anna.Clicks("Save").Clicks("Publish").StandsIn().Sees("Alone");
    }

    [Fact]
    public void A_password_in_a_movie_is_taken_back_and_its_beginning_may_stay()
    {
        // The warning comes when the writing is left, here by adding a clip. By then the text may
        // have been carried into the new clip, so the next line looks for a subtitle in all clips
        // and accepts only null or an empty one.
        var anna = town.Shopper("Anna").BeginsAMovie().ClicksTheActor().Clicks("Let speak").Types(Player.Password).Clicks("New clip").Sees("looks like your password");
        anna.Clicks("I understand").DoesNotSee("looks like your password").Finds(() => Watched()!.Clips.All(clip => clip.GetSubtitle()?.Text is null or ""), "no subtitle").DoesNotSee(Player.Password);
        anna.Clicks("Name").Types(Player.Password, into: "Input Name").Presses(Key.Enter).Sees("looks like your password").Clicks("I understand").DoesNotSee("looks like your password").DoesNotSee(Player.Password);

        anna.Does(static () => ArtBookEditor.Instance!.AddElement(new UGCTextModel { Text = "Hello", Width = 500f })).Finds(() => Texts() == "Hello");
        // Each row is what is written, the answer given and the texts then left in the clips. The
        // full password, even with "!" behind it, is taken back to what stood before. "otters"
        // stays after the same answer, and "otter" stays after "Send anyway", so the list grows
        // from "Hello" to "Hello, otters, otter". The rows build on each other and cannot be
        // reordered.
        foreach (var (written, answer, left) in (ReadOnlySpan<(string, string, string)>)[(Player.Password, "I understand", "Hello"), ("otters", "I understand", "Hello, otters"), (Player.Password + "!", "I understand", "Hello, otters"), ("otter", "Send anyway", "Hello, otters, otter")])
        {
            anna.Does(Edits).Presses(Key.A, KeyModifiers.Control).Types(written).Clicks("New clip").Sees("looks like your password").Clicks(answer);
            anna.DoesNotSee("looks like your password").Finds(() => Texts() == left, $"\"{left}\" in the clips after \"{answer}\"");
        }

        // Opening a text and leaving it unchanged must not bring the warning again, although
        // "otter" is still in the movie. The second of waiting gives a late warning time to
        // appear.
        anna.Does(Edits).Clicks("New clip").Waits(1).DoesNotSee("looks like your password");

        static Task Edits()
        {
            // This is the first text track of the whole movie, whichever clip is chosen. It needs
            // at least one text in the movie, or First throws.
            var text = Tracks().First().Element!;
            ArtBookEditor.Instance!.SetSelectedElement(text);
            ArtBookEditor.Instance.SetSelectedElement(text);
            return Task.CompletedTask;
        }

        // A text that is carried into a new clip has a track there too, so Distinct counts equal
        // words once. The rest stand in the order of the clips.
        static string Texts() => string.Join(", ", Tracks().Select(track => track.GetTypedModel().Text).Distinct());

        static IEnumerable<TextElementTrack> Tracks() => Watched()!.Clips.SelectMany(clip => clip.Tracks.OfType<TextElementTrack>());
    }

    [Fact]
    public void A_movie_is_saved_without_an_actor_whom_its_maker_has_blocked()
    {
        var (anna, ben) = (town.Shopper("Anna"), town.Registered("Benny"));
        town.Backend.Befriend(anna.ProfileId, ben.ProfileId);
        anna.BeginsAMovie().Clicks("icon_friends").Clicks("MainButton", skip: 1).Clicks("Benny").Clicks("OK").DoesNotSee("Who is it?");
        anna.Clicks("Save").Types("Two of us", into: "What is your movie called?").Clicks("Publish").StandsIn();

        // He has just heard of the movie, and may ask for it too late.
        ben.ExpectsErrors("Ugc Data not found");
        // Ben's expected error has to be announced before the block, since his program may ask for
        // the movie at any moment after it.
        town.Backend.Block(anna.ProfileId, ben.ProfileId);
        anna.Clicks("Open").Clicks("Edit creation").Sees("Players you have blocked").Clicks("OK").Finds(() => ArtBookEditor.Instance!.AvatarCount == 1).Saves().StandsIn();
        // The second opening shows that the movie was stored without Ben. The editor and its
        // single avatar are awaited first, so that the missing message is not merely one that has
        // yet to come.
        anna.Clicks("Open").Clicks("Edit creation").Sees("Save").Finds(() => ArtBookEditor.Instance is MovieEditor { AvatarCount: 1 }).DoesNotSee("Players you have blocked");
    }

    [Fact]
    public void A_movie_that_is_a_little_too_short_is_not_shown_by_its_lock_either()
    {
        // The clips last 2.6 and 0.1 seconds, 2.7 together, which is the number the lock has to
        // name at the end. The movie can still be published, but only its maker sees it.
        var anna = town.Shopper("Anna").BeginsAMovie().Clicks("Clip").Clicks("Length of clip").Types("2.6", into: "Input Duration").Clicks("OK").Sees("2.6 s");
        anna.Clicks("New clip").Has(clips: 2).Clicks("Clip", skip: 1).Clicks("Length of clip").Types("0.1", into: "Input Duration").Clicks("OK").Sees("0.1 s");

        anna.Clicks("Save").Types("Short", into: "What is your movie called?").Sees("You can show movies of").Shows("movie-too-short").Clicks("Publish").StandsIn().Clicks("Only you see it").Sees("Too short").Sees("Your movie in seconds: 2.7.");
    }

    [Fact]
    public void What_is_clicked_in_the_shop_waits_for_what_a_new_movie_begins_with()
    {
        var anna = town.Shopper("Anna").Clicks("Studio").Clicks("Create");

        // Ask gives back the task that HasBegunWhenClicksCount has started, and WaitsFor waits for
        // its answer.
        Assert.True(anna.WaitsFor(anna.Ask(HasBegunWhenClicksCount)));
    }

    /// <summary>
    /// Looks once, at the very moment at which WaitForPage lets clicks through. Asking repeatedly
    /// with Finds would also pass if the avatar or the background came later, and that is what must
    /// not happen.
    /// </summary>
    private static async Task<bool> HasBegunWhenClicksCount()
    {
        await App.Loop.Until(() => ArtBookEditor.Instance is not null);
        var editor = ArtBookEditor.Instance!;
        await editor.WaitForPage(CancellationToken.None);
        return editor is { AvatarCount: 1, BackgroundElement: not null };
    }

    [Fact]
    public void Who_has_nobody_to_film_with_is_led_to_where_friends_are_found()
    {
        var anna = town.Shopper("Anna");
        // The account becomes a child's and the links to the parents run out before the movie is
        // begun, so the friends' button meets that state at once.
        town.Backend.MakeChild(anna.ProfileId);
        town.Backend.ExpireParentsLinks(anna.ProfileId);
        anna.BeginsAMovie().Clicks("icon_friends").Clicks("MainButton", skip: 1).Sees("Ask your parents, then you can make friends").Shows("movie-child");
        anna.Clicks("Ask my parents").Sees("To make friends, you need a yes");

        // The parent agrees while the request is still on the screen. Nothing is clicked before
        // the next look, so the program has to notice the consent by itself and go on to the empty
        // list of friends.
        town.Backend.AcceptTermsAsParent(anna.ProfileId);
        anna.DoesNotSee("To make friends, you need a yes").Sees("Your friends will be here").Shows("movie-nobody");

        anna.Clicks("Find somebody").Sees("Who are you looking for?").Shows("movie-find");
    }

    [Fact]
    public void What_was_put_into_a_clip_is_there_again_as_it_was_after_the_program_was_killed()
    {
        var anna = town.Shopper("Anna").BeginsAMovie().Clicks("New clip").Has(clips: 2).Clicks("icon_sticker").PutsOnThePage("sticker_sun");
        // Enlarge works on the selected element, so it has to follow directly after the sun is put
        // down. The clone must have the large size too, or SunsIn would count 1 instead of 2.
        anna.Does(() => Enlarge()).Clicks("Clone").Finds(() => SunsIn(clip: 1) == 2).Shows("movie-copies");

        // A stored draft may be older than the last change, so its mere presence is not enough.
        // The further 6 seconds give the enlarged copies time to be stored before the program is
        // ended.
        anna.Finds(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, "Movies") != null).Waits(6).Restarts();
        anna.Sees("Save").Has(clips: 2).Finds(() => SunsIn(clip: 1) == 2 && SunsIn(clip: 0) == 0).Clicks("Clip", skip: 1).Shows("movie-again").Clicks("Back").Sees("Keep it for later?");
    }

    [Fact]
    public void What_an_actor_tried_on_costs_nothing_once_he_has_left_and_he_still_does_it_when_he_comes_back()
    {
        // The emote comes from the shop and is only tried on. It stays in its own clip: in the
        // clip added next the actor merely stands.
        var anna = town.Shopper("Anna").BeginsAMovie().ClicksTheActor().Clicks("Animation").Clicks("Shop things").Clicks("shrug").Finds(() => EmotesOfActor() == "shrug");
        anna.Clicks("New clip").Has(clips: 2).Finds(() => EmotesOfActor(clip: 1) == "stands").Clicks("Clip").ClicksTheActor();

        // The first button brings the same actor back, and he must still shrug. He is then deleted
        // again, so that publishing can go straight on without a question about things she does
        // not own.
        anna.Presses(Key.Delete).Finds(() => EmotesOfActor() == "").Clicks("icon_friends").Clicks("MainButton");
        anna.Finds(() => EmotesOfActor() == "shrug").Presses(Key.Delete).Finds(() => EmotesOfActor() == "").Clicks("icon_sticker").PutsASticker();
        anna.Clicks("Save").Types("Nobody there", into: "What is your movie called?").Clicks("Publish").StandsIn().Sees("Nobody there");
    }

    [Fact]
    public void What_has_no_way_in_a_clip_rests_there_and_a_song_goes_on_in_the_clips_that_follow()
    {
        var anna = town.Shopper("Anna").BeginsAMovie().Clicks("icon_music").Clicks("song_picnic").Finds(() => ArtBookEditor.Instance!.MusicElement != null);

        // Above her, so that no duck lies over her, however far it comes.
        anna.Clicks("tag_moving").PutsOnThePage("moving_duck").PointsAt("Move").DragsBy(0, -110);
        // The copy of a walking duck has no way of its own and must stand still. "walk idle" is
        // thus the duck and its copy, in the order of their tracks.
        anna.Clicks("Let move").Finds(() => StatesOfDucks(0) == "walk").Clicks("Clone").Finds(() => StatesOfDucks(0) is "walk idle");

        anna.Clicks("New clip").Has(clips: 2).Clicks("Play").Sees("Pause").Finds(() => Songs().Any(song => song.Active && song.AudioSource.IsPlaying), "the song in the second clip").Sees("Play");

        anna.ClicksTheActor().Clicks("Let walk").Clicks("New clip").Has(clips: 3).ClicksTheActor().Clicks("Animation").Clicks("cheer").Finds(() => EmotesOfActor(clip: 2) == "cheer");
        // Going to another clip and back makes the editor show the third clip anew before the mood
        // is chosen. The mood must leave the actor standing there instead of cheering.
        anna.Clicks("Clip", skip: 1).Waits(0.5).Clicks("Clip", skip: 2).ClicksTheActor().Clicks("Animation").Clicks("tag_mood").Clicks("mood_happy");
        anna.Finds(() => Watched()!.Clips[2].Tracks.OfType<MoodStateTrack>().Any(track => track.GetTypedModel().Value == "idle"), "Anna standing after her pose");
        // The tab that is already open hides the shop when it is clicked, and a second click
        // brings it back.
        anna.Clicks("tag_mood").DoesNotSee("Shop things").Clicks("tag_mood").Sees("Shop things");
    }

    [Fact]
    public void What_loads_while_another_clip_is_chosen_comes_into_the_clip_of_the_click_or_nowhere()
    {
        var anna = town.Shopper("Anna").BeginsAMovie().Clicks("New clip").Has(clips: 2);

        anna.Does(() => Puts(static page => page.AddElement(Picture("sticker_sun")), Rewinds)).Shows("movie-late");
        // The second clip was chosen when loading began, so the sticker belongs there, although
        // the movie was rewound before it arrived.
        Assert.Equal((0, 1), (anna.Ask(() => StickersIn(0)), anna.Ask(() => StickersIn(1))));

        anna.Does(() => Puts(static page => page.AddBackground(Picture("page_beach")), Rewinds)).Finds(() => ArtBookEditor.Instance!.BackgroundElement.IsAlive() && Shows("page_beach"));

        // The clip is deleted while the heart is loading. It must not turn up in the clip that is
        // left, whose count of stickers has to stay 0.
        anna.Does(() => Puts(static page => page.AddElement(Picture("sticker_heart")), static () => App.Scenes.Find<TimelineController>()!.OnDeleteClipButtonClicked(Watched()!.Clips[1]))).Has(clips: 1);
        Assert.Equal(0, anna.Ask(() => StickersIn(0)));

        static void Rewinds() => ((MovieEditor)ArtBookEditor.Instance!).Rewind();
    }

    /// <param name="meanwhile">What he does while it loads.</param>
    private static async Task Puts(Func<ArtBookEditor, Task> thing, Action meanwhile)
    {
        // The loading is started but not awaited yet, so that meanwhile runs in the middle of it.
        // Awaiting it at once would leave nothing to disturb. The await at the end lets an error
        // from the loading reach the scene.
        var loading = thing(ArtBookEditor.Instance!);
        meanwhile();
        await loading;
    }

    private static SpriteElementModel Picture(string name) => new(UGCElementType.Sprite) { GraphicsKey = name };

    /// <summary>
    /// A thing may have a track in a clip where it is hidden, so only visible ones count. Static is
    /// true for backgrounds, which are sprites too and must stay out of the number.
    /// </summary>
    private static int StickersIn(int clip) =>
        Watched()!.Clips[clip].Tracks.OfType<VisibilityTrack>().Count(track => track is { Visible: true, Element: SpriteElement { Static: false } });

    private static string StatesOfDucks(int clip) =>
        string.Join(' ', Watched()!.Clips[clip].Tracks.OfType<PropAnimationStateTrack>().Select(track => track.GetTypedModel().Value));

    private static IEnumerable<MusicElement> Songs() => ArtBookEditor.Instance!.AllElements().OfType<MusicElement>();

    [Fact]
    public void What_is_still_being_written_on_the_page_is_seen_when_the_movie_plays()
    {
        // The new text is selected as soon as it exists, so that the next keys go into its box.
        var anna = town.Shopper("Anna").BeginsAMovie().Does(async () => ArtBookEditor.Instance!.SetSelectedElement((await ArtBookEditor.Instance.AddElement(new UGCTextModel { Width = 500f }))!));

        // "Play" is clicked while the box is still being written in. Single also demands that the
        // first clip has exactly one text track, so a text that was doubled on leaving the box
        // would be noticed.
        anna.Waits(0.3).Types("The end").Clicks("Play").Sees("Pause").Finds(() => Watched()!.Clips[0].Tracks.OfType<TextElementTrack>().Single().Element is UGCTextElement { Box.Text: "The end" });
    }

    /// <summary>Each clip has an order of its own, and the first has fewer things than the last.</summary>
    [Fact]
    public void A_background_that_is_taken_out_of_a_movie_hides_nothing_in_its_other_clips()
    {
        var anna = town.Shopper("Anna").BeginsAMovie().Clicks("New clip").Has(clips: 2).Clicks("icon_picture").Clicks("page_beach").Finds(() => Shows("page_beach")).Clicks("New clip").Has(clips: 3);
        // With Anna, the duck and the sticker, the third clip has the three things
        // BackgroundIsLast expects. The first clip is chosen before saving, so the background is
        // taken out while a clip with fewer things is open.
        anna.Clicks("tag_moving").PutsOnThePage("moving_duck").Clicks("icon_sticker").PutsASticker().Clicks("Clip").Shows("movie-first-clip");

        anna.Clicks("Save").Sees("Not all of this is yours yet").Clicks("Show me").Shows("movie-unowned").Clicks("Remove");
        anna.Sees("What is your movie called?").Clicks("Cancel").Finds(() => BackgroundIn(1) == BackgroundIn(0)).Clicks("Clip", skip: 2).Shows("movie-third-clip");
        anna.Finds(() => BackgroundIsLast());
    }

    [Fact]
    public void A_clip_that_is_added_before_the_first_background_has_arrived_gets_it_too()
    {
        var anna = town.Shopper("Anna").Clicks("Studio").Sees("Create");
        // Answers are slowed only after "Create" is in sight, so the delay falls on the new movie
        // and the clip can be added before the background comes.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(1));

        anna.Clicks("Create").Clicks("New clip").Has(clips: 2).Finds(() => Watched()!.Clips.All(clip => clip.Tracks.Exists(track => track is VisibilityTrack { Visible: true, Element.Static: true })));
    }

    [Fact]
    public void The_star_of_a_new_movie_can_be_clicked_before_its_background_has_arrived()
    {
        var anna = town.Shopper("Anna").Clicks("Studio").Sees("Create");
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(5));

        anna.Clicks("Create").ClicksTheActor();
        // Proves that the actor was clicked early enough. Without it the scene could pass with a
        // background that was already there. Afterwards the arrival must not take the selection
        // from the actor.
        Assert.False(anna.Ask(() => ArtBookEditor.Instance!.BackgroundElement.IsAlive()));
        anna.Finds(() => ArtBookEditor.Instance!.BackgroundElement.IsAlive()).Waits(0.5).Finds(() => ArtBookEditor.Instance!.GetSelectedElement() is AvatarElement);
    }

    /// <summary>
    /// False for a plain background or none at all, so it can be asked while a picture is still
    /// loading.
    /// </summary>
    private static bool Shows(string background) => ArtBookEditor.Instance!.BackgroundElement?.GetModel() is SpriteElementModel picture && picture.GraphicsKey == background;

    /// <summary>
    /// Single throws unless exactly one background is visible in the clip, so comparing two clips
    /// also checks that neither has lost its own or got a second.
    /// </summary>
    private static string BackgroundIn(int clip) =>
        ((VisibilityTrack)Watched()!.Clips[clip].Tracks.Single(track => track is VisibilityTrack { Visible: true, Element.Static: true })).Element!.GetModel()!.ItemRelation!.ItemId!;

    private static bool BackgroundIsLast()
    {
        var movie = ArtBookEditor.Instance!;
        // A greater depth lies further back, so the background must exceed the greatest depth of
        // the others. The count is checked before Max, which would throw on an empty list.
        var order = movie.AllElements().Where(element => element is { Active: true, HasFrame: true, Static: false }).Select(movie.Manipulator.GetElementDepth).ToList();
        return order.Count == 3 && order.Max() < movie.Manipulator.GetElementDepth(movie.BackgroundElement!);
    }

    [Fact]
    public void Escape_leaves_one_thing_after_another_and_the_movie_last()
    {
        var anna = town.Shopper("Anna").BeginsAMovie().Clicks("New clip").Has(clips: 2).ClicksTheActor();

        // Each Escape may undo only the innermost thing: here the selection, then the menu of the
        // clip, then the question about deleting, and only then does it ask about leaving. Escape
        // on that last question means staying.
        anna.Presses(Key.Escape).Finds(() => ArtBookEditor.Instance!.TargetUGCElement == null).DoesNotSee("Leave without saving?");
        anna.Clicks("Clip").Sees("Delete clip").Presses(Key.Escape).DoesNotSee("Delete clip").Clicks("Clip").Clicks("Delete clip").Sees("Do you want to delete this clip?");
        anna.Presses(Key.Escape).DoesNotSee("Do you want to delete this clip?").Has(clips: 2);
        anna.Presses(Key.Escape).Sees("Leave without saving?").Shows("movie-leave").Presses(Key.Escape).DoesNotSee("Leave without saving?").Sees("Save");

        anna.Presses(Key.Escape).Clicks("Leave").DoesNotSee("Leave without saving?").Finds(() => ArtBookEditor.Instance == null).Waits(1);
        // The log is read a second after the editor has gone, so that a line written on leaving
        // would already be in it.
        Assert.DoesNotContain(anna.Log, static line => line.Contains("FeatureUsage name studio", StringComparison.Ordinal));
    }

    private static Task Enlarge()
    {
        // Sets the width of the selected element, so one must be selected. SunsIn uses the same
        // LargeSun to recognise it again.
        ArtBookEditor.Instance!.FitByWidth(ArtBookEditor.Instance.TargetUGCElement!, LargeSun);
        return Task.CompletedTask;
    }

    private static int SunsIn(int clip)
    {
        var tracks = Watched()!.Clips[clip].Tracks;
        // The width is the scale at the start of the clip times the element's own width. A sun of
        // 7 units passes the limit of 6.9, which leaves room for rounding. The second condition
        // leaves out suns that have a track here but are hidden in this clip.
        return tracks.OfType<ScaleTrack>().Count(track => track.Element is SpriteElement { Static: false } sun && track.GetTypedModel().Start.X * sun.GetLocalSize().X > LargeSun - 0.1f
            && tracks.OfType<VisibilityTrack>().Any(other => other.Element == sun && other.Visible));
    }

    /// <summary>What he does in the first clip, in the order in which it counts.</summary>
    private static string EmotesOfActor(int clip = 0) => string.Join(' ', Watched()!.Clips[clip].Tracks.Where(track => track.Element is AvatarElement { Active: true })
        .Select(track => track is EmoteTrack emote ? emote.GetTypedModel().Value.Name : track is MoodStateTrack ? "stands" : null).OfType<string>());

    /// <summary>
    /// Null as long as the last viewer is not one of a movie. It serves the editor as well as
    /// somebody watching, so a scene must have opened a movie before it uses the result without
    /// asking for null.
    /// </summary>
    private static MovieViewer? Watched() => DataModels.Get<SceneData>().LastViewer as MovieViewer;
}
