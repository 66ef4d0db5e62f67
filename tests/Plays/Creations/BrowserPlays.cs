/*
 * Plays whole stories through the studio, where players browse, love, hide, delete and link what
 * they have made. A story first fills the shared Town and its Backend, then drives one or two
 * players by chained steps that name buttons and texts as they stand on the screen. Order matters:
 * a failure, delay or sanction has to be set in the Backend before the click that should meet it.
 * Helpers that read static state of the client, such as FindLink or PageIsSeen, are handed to a
 * player's Finds, Ask or Does instead of being called directly.
 */
using Engine;
using Engine.Input;
using Engine.UI;
using SkiaSharp;
using Vyx2.Creations;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Plays.Creations;

public sealed class BrowserPlays : IDisposable
{
    private const string Hoodie = "girl_top_hoodie";

    /// <summary>
    /// xUnit makes a new instance of the class for each test and disposes it afterwards, so no
    /// player, creation or prepared failure passes from one story to the next.
    /// </summary>
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Ben_finds_what_Ann_has_made_and_loves_it()
    {
        // The picture of a page shows even where its document is missing.
        var (ann, ben) = (town.Registered("Anna"), town.Registered("Benny").ExpectsErrors("Could not load UGC Binary"));
        // The tags in the title are there to be read: the player must see them as plain letters
        // and not as formatting.
        var look = town.Backend.AddCreation(ann.ProfileId, "Looks", "Pirate <b>on</b> a Sunday", Picture(600, 1000));
        // Even numbers become wide pages and odd ones tall looks, so the pages are 0, 2, 4, 6 and
        // 8, and the looks 1, 3, 5 and 7. That is why the page after the newest, 8, is number 6
        // and not 7.
        for (var i = 0; i < 9; i++)
            town.Backend.AddCreation(ann.ProfileId, i % 2 == 0 ? "ArtBooks" : "Looks", "Page number " + i, Picture(i % 2 == 0 ? 1200 : 600, i % 2 == 0 ? 900 : 1000));
        // One love lifts the oldest look above the four newer ones in "Best this week", so that
        // "Open" on the looks later finds the pirate. It also gives the list of lovers somebody to
        // show.
        town.Backend.Love(town.Backend.AddLookalike(ann.ProfileId, "Clara"), look);

        ben.Clicks("Studio").Clicks("Close").Clicks("Studio").Clicks("Pages").Sees("Page number").Clicks("By friends").Sees("Nothing by friends here yet").Shows("studio-none");
        town.Backend.Befriend(ann.ProfileId, ben.ProfileId);
        // The friendship was made in the Backend while the empty list was open. Leaving the tab
        // and coming back must bring the new answer, not the remembered emptiness.
        ben.Clicks("Recent").Sees("Page number").Clicks("By friends").Sees("Page number");
        ben.Clicks("Looks").Clicks("Best this week").Sees("Pirate <b>on</b>").Shows("studio-looks");
        ben.Clicks("Pages").Clicks("Best this week").Sees("Page number").Shows("studio-pages");
        ben.Clicks("Open").Sees("By Anna").Shows("preview-page").Clicks("Next").Sees("Page number 6").Shows("preview-next");
        // Escape must leave full screen but not the preview, so the same page has to be there
        // afterwards.
        ben.Clicks("Enter full screen").Finds(() => ArrowsStandBesideThePicture()).Shows("preview-full").Clicks("Hide or show buttons").Shows("preview-bare").Clicks("Hide or show buttons").Presses(Key.Escape).Sees("Page number 6");
        ben.Clicks("Close").Clicks("Looks").Clicks("Open").Sees("Pirate").Shows("preview-look").DoubleClicks("Who loved this").Sees("Who loves this").Shows("preview-lovers");
    }

    /// <summary>
    /// True once some friend on the activity bar carries news of type "UgcCreated". A newly saved
    /// home arrives under that type too, so a story must still read the card's text to know which
    /// news it is.
    /// </summary>
    private static bool HasNewsOfAWork() => Controllers.Get<ActivityBarController>().ActivityBarItemModels.Values.Any(friend => friend.GetActivityType() == "UgcCreated");

    /// <summary>
    /// Arrow and picture may have different parents, so both edges of the arrow go through world
    /// space into the picture's own coordinates before they are compared. With a picture from -300
    /// to 300, an arrow from -360 to -310 passes, while one from -320 to -290 overlaps and fails.
    /// Touching edges fail as well, and height is not looked at.
    /// </summary>
    private static bool ArrowsStandBesideThePicture()
    {
        var preview = App.Scenes.Find<UGCPreview>()!;
        var picture = preview.GetComponentByName<UIBase>("Creation")!.RectTransform;
        return new[] { "Previous", "Next" }.All(name =>
        {
            var arrow = preview.GetComponentByName<ButtonUI>(name)!.RectTransform;
            var (left, right) = (picture.WorldToLocalPoint(arrow.LocalToWorldPoint(new(arrow.Area.XMin, 0f, 0f))).X, picture.WorldToLocalPoint(arrow.LocalToWorldPoint(new(arrow.Area.XMax, 0f, 0f))).X);
            return right < picture.Area.XMin || left > picture.Area.XMax;
        });
    }

    [Fact]
    public void Ann_hides_her_look_and_throws_it_away()
    {
        var ann = town.Registered("Anna").MakesALook("My best hat");

        ann.Clicks("Studio").Clicks("Looks").Clicks("Mine").Sees("My best hat").Shows("studio-mine");
        // The title field is found by the text it holds at the moment, so each renaming has to
        // name the title before it. Visibility and title are changed in one save here, and both
        // must arrive.
        ann.Clicks("Everybody sees it").Sees("Your look").Shows("studio-privacy").Clicks("Show it to everybody").Types("My secret hat", into: "My best hat").Clicks("Save");
        ann.Sees("My secret hat").Clicks("Only you see it").Clicks("Cancel").DoesNotSee("Your look");

        ann.Clicks("Open").Sees("By Anna").Shows("preview-own").Clicks("Who may see it").Sees("Your look").ClicksAt(453, 332).Clicks("Save");
        ann.DoesNotSee("Your look").Clicks("Edit creation").Sees("Your look").Clicks("Cancel");

        // Muted from here on, she may still open the dialog, but a new title is refused. What she
        // typed must stay in the field after the message, so that her words are not lost.
        town.Backend.Sanction(ann.ProfileId, "muteforminutes", TimeSpan.FromHours(1));
        ann.Sees("No chat for").Presses(Key.Escape).DoesNotSee("No chat for").Waits(0.5);
        ann.Clicks("Edit creation").Sees("Your look").Types("My newest hat", into: "My secret hat").Clicks("Save").Sees("You can't show others new words right now").Clicks("OK").Sees("My newest hat").Clicks("Cancel");
        ann.Clicks("Delete creation").Sees("Do you want to delete this look?").Clicks("YES").DoesNotSee("By Anna").Shows("studio-deleted");
        // Her look was the sole creation in this town, so "Recent" must be empty now. A player who
        // has just registered is turned away from movies with a word about level 5, whereas a page
        // can be begun at once.
        ann.Clicks("Recent").Sees("Nothing here yet").Clicks("Movies").Clicks("Create").Sees("level 5").Clicks("OK").Clicks("Pages").Clicks("Create").Sees("Save");
    }

    [Fact]
    public void What_Ann_shows_hides_and_deletes_is_so_in_all_tabs_that_she_has_seen()
    {
        var ann = town.Registered("Anna").MakesALook("My best hat").MakesALook("My worst hat");

        // Both public tabs are opened before anything changes, so that their lists are already
        // loaded. The changes made under "Mine" must then reach lists that she has seen, not just
        // ones fetched later.
        ann.Clicks("Studio").Clicks("Looks").Clicks("Best this week").Sees("My best hat").Clicks("Recent").Sees("My best hat").Clicks("Mine");
        // The newest look comes first, so this is "My worst hat". The click at a fixed point in
        // the dialog turns its visibility over: here it hides the look, and two lines on the same
        // click shows it again. Moving things in that dialog means changing these numbers.
        ann.Clicks("Everybody sees it").Sees("Your look").ClicksAt(453, 332).Clicks("Save").Sees("Only you see it");
        ann.Clicks("Recent").Sees("My best hat").DoesNotSee("My worst hat").Clicks("Best this week").Sees("My best hat").DoesNotSee("My worst hat");
        ann.Clicks("Mine").Clicks("Only you see it").Sees("Your look").ClicksAt(453, 332).Clicks("Save").DoesNotSee("Only you see it").Clicks("Recent").Sees("My worst hat");

        // On a slow line she is back in the list before the answer comes.
        ann.Clicks("Mine").Clicks("Open").Clicks("Delete creation");
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(4));
        // She closes the preview while the deletion is still under way. Waiting until no request
        // is left makes sure that the lists are checked after the late answer and not before it.
        ann.Clicks("YES").Clicks("Close").DoesNotSee("By Anna").Finds(() => !HttpRequest.IsAnyUnderWay);
        // The cards are counted as well, because a card left behind without its title would escape
        // the search for text.
        ann.Clicks("Best this week").Sees("My best hat").DoesNotSee("My worst hat").Clicks("Mine").Sees("My best hat").Finds(() => App.Scenes.FindAll<UgcBrowserItemRenderer>().Count() == 1);

        ann.Clicks("Close").OpensProfileOf(ann.ProfileId).Clicks("Creations").Sees("My best hat").Clicks("Pages").Sees("Nothing to see here yet").DoesNotSee("Create").Shows("profile-nothing-made");
    }

    [Fact]
    public void From_a_page_Ben_comes_to_all_that_its_maker_has_made_and_from_there_to_the_clothes_shop()
    {
        var (anna, ben) = (town.Registered("Anna").MakesALook("My best hat"), town.Registered("Benny").ExpectsErrors("Could not load UGC Binary"));
        town.Backend.AddCreation(anna.ProfileId, "ArtBooks", "A whole page", Picture(1200, 1200));

        ben.Clicks("Studio").Clicks("Pages").Clicks("Open").Sees("By Anna").OpensProfileOf(anna.ProfileId).Clicks("Creations").Clicks("Open").Sees("By Anna").Sees("My best hat").Shows("studio-of-maker");
        // Trying on clothes must close both the preview and the browser behind it, so the view
        // itself is looked for, not just its words.
        ben.Clicks("Open HowToEarnFame Button").Clicks("Go", skip: 2).Sees("My things").TriesOn("tag_top", Hoodie).DoesNotSee("By Anna").Finds(() => App.Scenes.Find<UgcBrowserView>() == null).Shows("studio-to-shop");
        ben.Clicks("Close Button").StandsIn().Sees("Say something nice");
    }

    [Fact]
    public void Who_looks_at_another_page_while_he_makes_his_own_can_still_save_it()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny").ExpectsErrors("Could not load UGC Binary"));
        town.Backend.AddCreation(anna.ProfileId, "ArtBooks", "A whole page", Picture(1200, 1200));

        ben.BeginsAPage().PutsASticker().OpensProfileOf(anna.ProfileId).Clicks("Creations").Clicks("Pages").Clicks("Open").Sees("By Anna").Clicks("Close").DoesNotSee("By Anna").Clicks("Close").Clicks("Close profile");
        ben.Saves("My first page").StandsIn().Sees("My first page");

        // Once it has become old, the studio shows it to him after another save, too.
        ben.Clicks("Open").Clicks("Edit creation").Sees("Save").PutsASticker();
        // Forty newer pages, twenty from each of the two, push the first page far back in Ben's
        // own list as well as in the one for everybody. After the save it must still be shown
        // beside them.
        for (var newer = 0; newer < 40; newer++)
            town.Backend.AddCreation(newer % 2 == 0 ? anna.ProfileId : ben.ProfileId, "ArtBooks", "Newer", Picture(12, 12));
        ben.Saves().StandsIn().Sees("Newer").Sees("My first page").Shows("studio-saved-again");
    }

    [Fact]
    public void A_movie_that_Anna_has_saved_again_since_Ben_saw_it_in_the_studio_plays_as_it_is_now()
    {
        var (anna, ben) = (town.Shopper("Anna"), town.Registered("Benny"));
        // A clip lasts three seconds: two clips make 0:06, and the later saves with three and four
        // make 0:09 and 0:12.
        anna.BeginsAMovie().Clicks("New clip").Has(clips: 2).Clicks("Save").Types("The last bus", into: "What is your movie called?").Clicks("Publish").StandsIn().Sees("0:06");
        ben.Clicks("Studio").Clicks("Movies").Sees("The last bus").Sees("0:06");

        // Ben's list still holds the movie of two clips, so opening it must fetch the newest
        // state. The next save comes while his preview is open, and there the playing movie itself
        // has to catch up.
        anna.AddsAClip().Sees("0:09");
        ben.Clicks("Open").Finds(() => Clips() == 3).Shows("preview-saved-again");

        anna.AddsAClip().Sees("0:12");
        ben.Finds(() => Clips() == 4).Clicks("Close").Sees("0:12");

        // Gives 0 while there is no viewer or the last one shows no movie, so a condition that
        // asks too early is merely false and does not throw.
        static int Clips() => (DataModels.Get<SceneData>().LastViewer as MovieViewer)?.Clips.Count ?? 0;
    }

    [Fact]
    public void A_card_leads_to_a_new_look_and_its_end_to_the_room()
    {
        var (ann, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        town.Backend.Befriend(ann.ProfileId, ben.ProfileId);
        ben.Sees("Friend on the bar");
        ann.MakesALook("Brand new");

        ben.Finds(() => HasNewsOfAWork()).Clicks("Friend on the bar").Sees("I have a new look!").Clicks("Open").Sees("Brand new");
        // The first love is refused, so the heart must be taken back. The second click shows that
        // a refusal does not block the button.
        town.Backend.FailOnce($"{ben.ProfileId}/reactions", 403);
        ben.ExpectsErrors("CreateReactionRequest").Clicks("Love").DoesNotSee("loves this").Clicks("Love").Sees("loves this").Shows("preview-card").Clicks("Unlove").DoesNotSee("loves this");
        ben.Clicks("Close").StandsIn().ClicksFloor(2, -3).Sees("Say something nice");

        // He may have something else in mind than to leave the room.
        ann.MovesIn("Cosy").Clicks("Done").SavesHome("Cat house");
        ben.Finds(() => HasNewsOfAWork()).Clicks("Friend on the bar").Sees("I have done up my home!").Clicks("Visit").Sees("Do you want to visit").Shows("card-visit").Clicks("No").DoesNotSee("Do you want to visit").StandsIn();
    }

    [Fact]
    public void A_link_on_a_page_leads_to_a_creation_that_Ann_chooses()
    {
        var ann = town.Registered("Anna").ExpectsErrors("Could not load UGC Binary");
        var page = town.Backend.AddCreation(ann.ProfileId, "ArtBooks", "Where to go", Picture(1200, 1200));

        ann.BeginsAPage().Does(() => TakesTheBackgroundAway()).Does(() => BeginsALink());
        ann.Sees("Where to go").Clicks("Choose").Sees("Link to this").Shows("studio-link").Clicks("Link");
        // The chosen id must have reached the selected element, and the panel's small picture must
        // be loaded and active, not merely present.
        ann.DoesNotSee("Where to go").Finds(() => ((WidgetElementModel)ArtBookEditor.Instance!.GetSelectedElement()!.GetModel()!).LinkedUgcId == page).Finds(() => App.Scenes.FindAll<VYX2GameContentSnapshotUI>().Exists(picture => picture is { Loaded: true, Name: "Padded Preview", SceneObject.ActiveInHierarchy: true })).Shows("link-panel");

        ann.Saves("Guide").StandsIn().Sees("Guide").Clicks("Open").Sees("By Anna").Clicks("Enter full screen").Clicks("Hide or show buttons").DoesNotSee("By Anna").Sees("Link").Shows("preview-link");
        // The place is asked for after full screen is on and the buttons are hidden, because it
        // depends on how the picture lies on the screen at that moment.
        var place = ann.Ask(FindLink);
        ann.ClicksAt(place[0], place[1]).DoesNotSee("Link").Clicks("Hide or show buttons").Clicks("Leave full screen").Sees("Where to go");
    }

    [Fact]
    public void Who_links_to_a_page_that_nobody_else_sees_is_told_so()
    {
        var ann = town.Registered("Anna").BeginsAPage().PutsASticker().Clicks("Save").Types("My secret", into: "What is your page called?").Clicks("Show it to everybody").Clicks("Publish").StandsIn();

        // Linking to a hidden page of one's own is allowed. The choice goes through, and the
        // warning comes after it.
        ann.Sees("Only you see it").BeginsAnother().Does(() => BeginsALink()).Sees("My secret").Clicks("Choose").Clicks("Link").Sees("Others can only follow this link once");
    }

    /// <summary>A page that was stored long ago may have none.</summary>
    private static Task TakesTheBackgroundAway()
    {
        // Needs an open editor whose page still has its background.
        ArtBookEditor.Instance!.DeleteElement(ArtBookEditor.Instance.BackgroundElement!);
        return Task.CompletedTask;
    }

    private static async Task BeginsALink()
    {
        var link = await ArtBookEditor.Instance!.AddElement(new WidgetElementModel(UGCElementType.Widget));
        // Shifts the link along the camera's own axes, two to the right and one and a half up, so
        // that it moves across the view whichever way the camera is turned.
        link!.Transform.Position += App.Stage.MainCamera!.Transform.Right * 2f + App.Stage.MainCamera.Transform.Up * 1.5f;
        // The link must be selected before the browser opens, since the creation chosen there is
        // read back from the selected element.
        ArtBookEditor.Instance.SetSelectedElement(link);
        UGCBrowserManager.Instance.OpenWidgetLinkUGCBrowser("ArtBooks", "BrowserDataProviderMyUgc");
    }

    [Fact]
    public void A_link_in_a_movie_is_clicked_where_it_is_seen()
    {
        var ann = town.Shopper("Anna").ExpectsErrors("Could not load UGC Binary");
        var page = town.Backend.AddCreation(ann.ProfileId, "ArtBooks", "Where to go", Picture(1200, 1200));
        town.Backend.GrantVip(ann.ProfileId, TimeSpan.FromDays(1));

        // VIP is granted in the Backend before the restart, so that the client starts with it. The
        // wheel turns the row of icons until the link icon can be reached, and the arrow stays
        // selected after it is put down, which the cast in the next step relies on.
        ann.Restarts().StandsIn().BeginsAMovie().Clicks("icon_shape").PutsOnThePage("shape_heart").PointsAt("icon_text").TurnsTheWheel(-3).Clicks("icon_link").PutsOnThePage("widget_arrow").Shows("movie-shop").Does(() =>
        {
            ((WidgetElement)ArtBookEditor.Instance!.GetSelectedElement()!).SetUGCLink(page, null);
            return Task.CompletedTask;
        });
        ann.Clicks("Save").Types("Guide", into: "What is your movie called?").Clicks("Publish").StandsIn().Sees("Guide").Clicks("Open").Sees("By Anna");
        // When it ends, the movie shows its buttons by itself.
        ann.Clicks("Enter full screen").Finds(() => DataModels.Get<SceneData>().LastViewer is MovieViewer { Elapsed: 3f });
        // The movie has one clip, so 3 seconds elapsed means that it is over. Hiding the buttons
        // earlier would be undone by the end of the movie.
        ann.Clicks("Hide or show buttons").DoesNotSee("By Anna").Sees("Link").Shows("movie-link");
        var place = ann.Ask(FindLink);
        ann.ClicksAt(place[0], place[1]).Clicks("Hide or show buttons").Clicks("Leave full screen").Sees("Where to go");
    }

    /// <summary>Where it is seen in the picture of the page.</summary>
    private static float[] FindLink()
    {
        var viewer = (ArtBookViewer)DataModels.Get<SceneData>().LastViewer!;
        var picture = Managers.UIManager.GetInstance<ImageRawUI>("c797de69-72c5-4bbc-9084-39080bca4249")!.RectTransform;
        // The camera gives the link's centre as a share of its view, which is then laid over the
        // picture's area. With a left edge at -400, a width of 800 and a share of 0.75, the link
        // lies at -400 + 600 = 200.
        var share = viewer.Camera.WorldToViewport(viewer.AllElements().OfType<WidgetElement>().First().GetGlobalCenter());
        var corner = picture.LocalToWorldPoint(new(picture.Area.XMin + share.X * picture.Area.Width, picture.Area.YMin + share.Y * picture.Area.Height, 0f));
        var seen = Engine.UI.ScreenPoint.FromWorld(corner, Vyx2.UI.UIUtility.GetUICamera());
        // Screen points count from the bottom but ClicksAt counts from the top, so the height is
        // turned over: 400 on a screen of 640 becomes 240.
        return [seen.X, App.Screen.Height - seen.Y];
    }

    [Fact]
    public void Fifty_creations_are_not_the_end_for_who_leafs_on()
    {
        var ben = town.Registered("Benny").ExpectsErrors("Could not load UGC Binary");
        var maker = town.Backend.AddLookalike(ben.ProfileId, "Anna");
        foreach (var i in Enumerable.Range(1, 52))
            town.Backend.AddCreation(maker, "Looks", $"Look {i}", Picture(60, 100));

        ben.Does(() =>
        {
            UGCBrowserManager.Instance.OpenNormalUGCBrowser("Looks", "RecentUgc");
            return Task.CompletedTask;
        });
        ben.Sees("Look 52").Does(() =>
        {
            // The index counts from zero and the newest comes first, so 48 is Look 52 - 48 = 4. If
            // fifty come at a time, the first batch ends with Look 3, and the step to Look 2 has
            // to fetch more.
            Managers.ViewManager.GetExistingViewByType<UgcBrowserView>()!.ViewModel!.OpenItemAtCommand.Execute(48);
            return Task.CompletedTask;
        });
        ben.Sees("Look 4").Clicks("Next").Sees("Look 3").Clicks("Next").Sees("Look 2").Clicks("Next").Sees("Look 1").Clicks("Previous").Sees("Look 2");

        // The heart is there at once, and no impatient click falls through it and hides everything.
        var heart = ben.Ask(() => Aim.At("Love", 0).Place!.Value);
        // The heart's place was taken while Look 2 was open. With answers now a second late, the
        // click at that place lands on Look 3 before its data has come.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(1));
        ben.Clicks("Previous").ClicksAt(heart.X, ben.Window.Height - heart.Y).Sees("loves this").Sees("Look 3");
        town.Backend.AnswerAfter(TimeSpan.Zero);
        // Longer than the delay of one second, so the late answers have arrived by now and must
        // not have wiped out the love given before them.
        ben.Waits(1.5).Sees("loves this");
        ben.Clicks("Report creation").Sees("Report this").Shows("preview-report");
    }

    [Fact]
    public void What_cannot_be_shown_says_why_and_the_next_is_a_click_away()
    {
        var ben = town.Registered("Benny", onPhone: true).ExpectsErrors("snapshot", "UGCPreview failed", "GetUGC", "GetTopUGC", "UgcEdge", "Ugc");
        var maker = town.Backend.AddLookalike(ben.ProfileId, "Anna");
        var whole = town.Backend.AddCreation(maker, "ArtBooks", "A whole page", Picture(1200, 1200));
        // Three bytes that are no picture stand for a damaged file.
        town.Backend.AddCreation(maker, "ArtBooks", "A torn page", [1, 2, 3]);
        // The love puts the whole page before the newer torn one. So "Open" with one skipped opens
        // the torn page, and "Previous" leads to the whole one.
        town.Backend.Love(ben.ProfileId, whole);

        // Set before the studio opens, so its first list fails. Going to another tab must then
        // load as usual.
        town.Backend.FailOnce("query GetTopUGCs", status: 400);
        ben.Clicks("Studio").Sees("Click the tab to try again").Shows("studio-failed").Clicks("Pages").Sees("A torn page").Shows("studio-phone").Clicks("Open", skip: 1).Sees("is broken").Shows("preview-damaged-phone");
        ben.Clicks("Previous").Sees("A whole page").Sees("loves this").Shows("preview-phone").Clicks("Who loved this").Sees("Who loves this").Shows("preview-lovers-phone");
    }

    [Fact]
    public void A_page_whose_line_broke_while_it_loaded_is_seen_and_loved_once_the_line_is_back()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny").ExpectsErrors("GetUGCRequest", "GetReactionsRequest", "UGC Binary", "snapshot"));
        anna.BeginsAPage().PutsASticker().Saves("Sunny").StandsIn();

        ben.Clicks("Studio").Clicks("Pages").Sees("Sunny").Waits(2);
        // The failures are set after the list and its cards have had time to load, so they strike
        // the preview. It must recover by itself, as Ben neither closes nor reopens it.
        town.Backend.Fail("/reactions/");
        town.Backend.Fail("ugccdn");
        town.Backend.Fail("ugccdn");
        ben.Clicks("Open").Sees("By Anna").Clicks("Love").Sees("loves this").Finds(() => PageIsSeen(), "the page").DoesNotSee("is broken").Shows("preview-late");
    }

    /// <summary>
    /// The viewer is checked first, so the picture is not looked up before a page has been opened.
    /// A viewer alone is not enough: the picture must be visible too.
    /// </summary>
    private static bool PageIsSeen() => DataModels.Get<SceneData>().LastViewer is ArtBookViewer && Managers.UIManager.GetInstance<ImageRawUI>("c797de69-72c5-4bbc-9084-39080bca4249")!.Visible;

    [Fact]
    public void A_link_that_leads_nowhere_leaves_Ben_with_the_page_that_he_loves()
    {
        var ben = town.Registered("Benny").ExpectsErrors("GetUGCByIdEdgeRequest", "Could not load UGC Binary");
        var maker = town.Backend.AddLookalike(ben.ProfileId, "Anna");
        var home = town.Backend.AddCreation(maker, "MyHome", "Her home", Picture(1200, 1200));
        town.Backend.AddCreation(maker, "ArtBooks", "A whole page", Picture(1200, 1200));

        ben.Clicks("Studio").Clicks("Pages").Clicks("Best this week").Sees("Love it").Clicks("Open").Sees("By Anna").Clicks("Enter full screen");
        // One link leads to a home, which exists but is no page to look at, and the other to an id
        // that this town has not given out. Both must end in the same message.
        foreach (var link in new[] { home, "999999" })
            ben.Does(() => FollowsLink(link)).Sees("isn't here any more").Clicks("OK").DoesNotSee("isn't here any more");
        // A failed request must be told apart from a creation that is gone, hence the other
        // message.
        town.Backend.FailOnce("query GetUgcById", status: 400);
        ben.Does(() => FollowsLink("999999")).Sees("This could not be loaded").Clicks("OK").DoesNotSee("This could not be loaded");
        // After three failed links the love must still go to the page that was open all along. Its
        // card in the list then changes from "Love it" to the image named "Loved" without a
        // reload.
        ben.Clicks("Leave full screen").Sees("A whole page").Clicks("Love").Sees("loves this").Clicks("Close").DoesNotSee("By Anna").Sees("A whole page").DoesNotSee("Love it").Finds(() => App.Scenes.FindAll<Image>().Any(image => image.Name == "Loved")).Shows("studio-loved").ResizesTheWindow(540, 960).Shows("studio-high");
    }

    private static Task FollowsLink(string creation)
    {
        ArtBookViewer.OpenUGC(creation);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Gives the bytes of a plain blue PNG of the given size. If SAMPLE_PICTURES names a folder, a
    /// random file from it is used instead, and the size merely picks the kind: 1200 by 900 takes a
    /// page_ file, 600 by 1000 or a square takes a look_ file. The folder needs at least one file
    /// of the kind asked for, or the indexing throws.
    /// </summary>
    internal static byte[] Picture(int width, int height)
    {
        var samples = Environment.GetEnvironmentVariable("SAMPLE_PICTURES");
        if (samples is not null)
        {
            var files = Directory.GetFiles(samples, width > height ? "page_*.png" : "look_*.png");
            return File.ReadAllBytes(files[Random.Shared.Next(files.Length)]);
        }

        using var bitmap = new SKBitmap(width, height);
        bitmap.Erase(SKColors.SkyBlue);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
