/*
 * Plays scenes in which a player fills an art book page from the shop beside it, then buys, saves
 * or reopens what lies there. Most of them begin with OpensAPage, which waits until editor,
 * background and shop exist, and then ask small helpers about the page in the open editor. CountOf
 * recognises things by their item, while IsWorn and EmoteOnPage depend on the avatar that is
 * selected. One scene reopens a stored page and learns through two static fields, set by an event
 * handler, how it looked when the loading screen went.
 */
using System.Runtime.CompilerServices;
using Engine;
using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Creations;
using Zephra.UI;

namespace Plays.Creations;

/// <summary>The shop beside the page of an art book.</summary>
public sealed class PageShopPlays : IDisposable
{
    /// <summary>How much of the page is in view when the loading screen goes.</summary>
    private static float firstSight;

    /// <summary>Whether what she has put on the page is there by then.</summary>
    private static bool wasFilled;

    /// <summary>
    /// A new instance is made for each fact, so purchases and friendships stay within one scene.
    /// The two static fields above are not renewed with it.
    /// </summary>
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_page_whose_item_panel_does_not_come_can_still_be_left()
    {
        var anna = town.Registered("Anna").ExpectsErrors("artbook_joker_panel", "vertical_shop_layout").Clicks("Studio").Clicks("Pages").Sees("Create");
        // Only one request fails, and it is set up after the studio has opened, so it meets the
        // panel of the new page. The player must still get "Save" and "Back".
        town.Backend.FailOnce("layouts-Shops", 404);

        anna.Clicks("Create").Sees("Save").Picture("page-without-panel");
        anna.Clicks("Back").Sees("Create");
    }

    [Fact]
    public void What_is_clicked_lies_on_the_page_and_the_open_tab_slides_the_shop_away()
    {
        var anna = town.Anybody("Anna");
        town.Backend.GrantItem(anna.ProfileId, "pet_cat");
        // The cat was granted outside the running program, so it is started again before the page
        // is opened.
        OpensAPage(anna.Restarts().StandsIn());

        anna.Clicks("tag_pet").Clicks("pet_cat").Finds(() => CountOf("pet_cat") == 1).Clicks("icon_sticker");
        anna.Clicks("sticker_snail").Finds(() => CountOf("sticker_snail") == 1);
        anna.Clicks("sticker_snail").Finds(() => CountOf("sticker_snail") == 2);
        // The first click asks for the price and the second one pays: 500 less 15 is 485. One
        // purchase covers both snails, since nothing is missing afterwards. Result is read only
        // once the task is complete, so the question never blocks.
        anna.Clicks("BuyBtn").Sees("Buy for 15?").Waits(0.5).Clicks("BuyBtn").Sees("485").Finds(() => new ArtbookUnownedItemsSelectorController().IsAnythingMissing(default) is { IsCompletedSuccessfully: true, Result: false } && Selection.Item is StickerItemRelation);
        anna.Clicks("icon_picture").Clicks("page_promenade").Finds(() => CountOf("page_promenade") == 1 && CountOf("3528") == 0);
        // A second click on the background in use must neither remove it nor add another, whereas
        // a sticker is added again with each click.
        anna.Clicks("page_promenade").Waits(0.5).Finds(() => CountOf("page_promenade") == 1);
        anna.Clicks("icon_effect").Clicks("effect_stars").Finds(() => ArtBookEditor.Instance!.EffectElement != null);
        anna.Clicks("icon_music").Clicks("song_picnic").Finds(() => ArtBookEditor.Instance!.MusicElement != null);

        // A double click on a tab must count as opening it once, because something in the shop is
        // pointed at next. Only the later single click on the open tab slides the shop away.
        anna.DoubleClicks("icon_link").Waits(0.5).PointsAt("widget_arrow").Finds(() => App.Scenes.FindAll<Transform>().Any(part => part is { Name: "VipBadge", SceneObject.ActiveInHierarchy: true }));

        anna.Clicks("icon_link").Finds(() => !ArtbookShopController.Instance!.ShopTweener!.IsOpen);
        anna.Clicks("icon_friends").Shows("page-people").Clicks("Anna").Finds(() => ArtBookEditor.Instance!.AvatarCount == 1);
    }

    [Fact]
    public void What_lay_under_a_background_that_is_only_tried_comes_back_and_none_is_deleted_with_the_key()
    {
        var anna = OpensAPage("Anna");
        anna.Clicks("icon_picture").Clicks("page_beach").Finds(() => CountOf("page_beach") == 1);

        // Removing what she does not own takes the tried beach away, and the white page from the
        // beginning must return.
        anna.Clicks("Save").Clicks("Show me").Clicks("Remove").Sees("What is your page called?").Clicks("Cancel").Finds(() => IsWhite());
        anna.Clicks("icon_text").Shows("page-tabs-after-a-list").Finds(() => ArtbookShopController.Instance!.ShopTweener!.IsOpen).Clicks("icon_picture");
        // The beach is tried between gingham and promenade. After the removal gingham must come
        // back, so the way back passes over another picture that was only tried.
        anna.Clicks("page_gingham").Finds(() => CountOf("page_gingham") == 1).Clicks("page_beach").Finds(() => CountOf("page_beach") == 1).Clicks("page_promenade").Finds(() => CountOf("page_promenade") == 1);
        anna.Clicks("Save").Clicks("Show me").Clicks("Remove").Sees("What is your page called?").Clicks("Cancel").Finds(() => CountOf("page_gingham") == 1 && CountOf("page_promenade") == 0);
        // Delete removes a selected thing, but a page must keep its background. The half second
        // leaves time for a wrong deletion to show.
        anna.Clicks("icon_picture").Waits(1).Clicks("icon_picture").Clicks("page_promenade").Finds(() => CountOf("page_promenade") == 1).Presses(Engine.Input.Key.Delete).Waits(0.5).Finds(() => CountOf("page_promenade") == 1);

        // On a dark page her words are light.
        anna.Clicks("page_space").Finds(() => CountOf("page_space") == 1).Clicks("icon_text").PutsOnThePage("text_plain").Types("Good night").ClicksAt(200, 620).Shows("page-dark");
        anna.Finds(() => App.Scenes.FindAll<UGCTextElement>().Single().Box.Display.Color.R > 0.9f);
    }

    /// <summary>
    /// A plain background is a QuadElement, a picture from the shop is not. The counts make sure
    /// that neither tried picture is still lying on the page.
    /// </summary>
    private static bool IsWhite() => ArtBookEditor.Instance!.BackgroundElement is QuadElement && CountOf("page_beach") + CountOf("page_promenade") == 0;

    [Fact]
    public void An_avatar_on_the_page_gets_a_shop_of_its_own()
    {
        var anna = OpensAPage("Anna");

        anna.Clicks("icon_friends").Clicks("Anna").Finds(() => ArtBookEditor.Instance!.TargetUGCElement is AvatarElement);
        anna.Clicks("Animation");
        anna.Clicks("cheer").Finds(() => EmoteOnPage() == "cheer");
        // Stopping must also clear the mark in the shop, so no cell may still be shown as used
        // once the emote is gone.
        anna.Clicks("Stop emote").Finds(() => EmoteOnPage() == "" && !App.Scenes.FindAll<ArtbookAnimationRendererOwned>().Exists(cell => cell.GetItemRelation() is { IsUsed: true }));
        anna.Clicks("Shop things").Clicks("shrug").Finds(() => EmoteOnPage() == "shrug");
        anna.Clicks("Buy").Sees("440").Finds(() => ((AvatarElement)ArtBookEditor.Instance!.TargetUGCElement!).Emote.ItemRelation!.IsOwned()).DoesNotSee("Buy");

        // The click beside the avatar leaves its own shop, and the tabs of the page can be used
        // again.
        anna.ClicksAt(200, 600).Clicks("icon_sticker").Clicks("sticker_sun").Finds(() => CountOf("sticker_sun") == 1);
    }

    [Fact]
    public void A_stored_page_knows_its_things_again_and_counts_as_unchanged()
    {
        var anna = OpensAPage("Anna");
        anna.Clicks("sticker_snail").Finds(() => CountOf("sticker_snail") == 1);
        anna.Clicks("icon_friends").Clicks("Anna").Finds(() => ArtBookEditor.Instance!.AvatarCount == 1);
        anna.Clicks("Animation");
        anna.Clicks("Shop things").Clicks("shrug").Finds(() => EmoteOnPage() == "shrug");

        // The hash stands for the editor object itself and later tells a newly opened editor from
        // this one. The view is noted to be compared with the first sight of the stored page.
        var (former, view) = (anna.Ask(() => RuntimeHelpers.GetHashCode(ArtBookEditor.Instance)), anna.Ask(View));
        anna.Does(async () =>
        {
            // The handler is bound before the editor is opened again, or the end of the loading
            // screen could be missed.
            EventBus.Instance.BindToEvent<VYX2ScreenEvent>(RemembersTheFirstSight);
            var viewer = (UGCViewer)ArtBookEditor.Instance!.Get<ArtBookViewer>()!;
            (viewer.Title, viewer.Privacy) = ("Snail", "Private");
            await viewer.Save(CancellationToken.None);
            // The page is fetched by its id after saving, so the editor is built from what was
            // stored and not from the objects still in memory.
            UGCManager.Instance.OpenEditor((await UgcManager.GetUgcInfo(viewer.Id!, CancellationToken.None))!);
        });

        anna.Waits(2).Finds(() => ArtBookEditor.Instance is { AvatarCount: 1 } editor && RuntimeHelpers.GetHashCode(editor) != former && CountOf("sticker_snail") == 1);
        // The shrug was never bought, and the stored page must still know that something on it is
        // missing from her things.
        anna.Finds(() => new ArtbookUnownedItemsSelectorController().IsAnythingMissing(default) is { IsCompletedSuccessfully: true, Result: true });
        anna.Waits(2);
        // Looked at after two more seconds, because things that finish loading late must not make
        // an untouched page count as changed.
        Assert.False(anna.Ask(() => ArtBookEditor.Instance!.Get<ArtBookViewer>()!.IsDirty));
        Assert.Equal(view, anna.Ask(() => firstSight));
        Assert.True(anna.Ask(() => wasFilled));
    }

    private static float View() => App.Stage.MainCamera!.OrthographicSize;

    private static void RemembersTheFirstSight(VYX2ScreenEvent e)
    {
        // Zero means that nothing has been noted yet, so only the first end of a loading screen
        // counts and later ones cannot overwrite it.
        if (e.Type == VYX2ScreenEventType.HIDE_SPLASH_SCREEN && firstSight == 0f)
            (firstSight, wasFilled) = (View(), ArtBookEditor.Instance is { AvatarCount: 1 });
    }

    [Fact]
    public void A_friends_avatar_wears_his_things_or_the_players_own_until_he_leaves_the_page()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        town.Backend.Befriend(anna.ProfileId, benny.ProfileId);
        // Waits until the friendship has reached Anna's program, since Benny has to be in the list
        // when the page opens.
        anna.Sees("Friend on the bar");
        OpensAPage(anna).Clicks("icon_friends").Clicks("Benny").Finds(() => ArtBookEditor.Instance!.TargetUGCElement is AvatarElement);
        anna.Clicks("Clothes");
        anna.Clicks("Button_Unselected").Finds(() => !IsWorn("top"));
        anna.Clicks("Mine things").Clicks("SimpleButton").Finds(() => IsWorn("top"));
        anna.ClicksAt(650, 600).Finds(() => !ArtbookEditAvatarShopController.Instance!.IsOpen);

        town.Backend.AnswerAfter(TimeSpan.FromSeconds(1));
        // Answers take a second, and Escape comes after 0.6, while the clothes are still loading.
        // The long wait lets the late answer arrive, and it must not open the shop again.
        anna.Does(() => SelectsTheAvatar()).Clicks("Clothes").Waits(0.6).Presses(Engine.Input.Key.Escape).Waits(4);
        anna.Finds(() => ArtbookEditAvatarShopController.Instance is { IsOpen: false, ShopController: null }).Clicks("icon_sticker").DoubleClicks("sticker_sun").Clicks("sticker_heart").Finds(() => CountOf("sticker_sun") == 1 && CountOf("sticker_heart") == 1);

        town.Backend.AnswerAfter(TimeSpan.Zero);
        foreach (var words in (string[])["You are an idiot", "Call 01761234567", "Or 01761234568"])
            anna.Does(() => ArtBookEditor.Instance!.AddElement(new UGCTextModel { Text = words, Width = 500f }));
        // The refused parts are replaced by signs of the same length and the rest stays. Several
        // texts are refused in one saving, yet the next line allows only one popup.
        anna.ExpectsErrors("textFiltered").Saves("Together").Sees("Some of your words are not okay here.").Finds(() => WordsOnPage() == "Call ########### Or ########### You are an #####").Shows("page-words-refused");
        Assert.Equal(1, anna.Ask(() => App.Scenes.FindAll<GenericNotificationPopup>().Count()));
        anna.Clicks("OK").Saves().StandsIn().Clicks("Open").Sees("Changed: Today");
        // Benny leaves by blocking her after the page was saved. It is closed and opened again, so
        // that the preview shows the new state.
        town.Backend.Block(benny.ProfileId, anna.ProfileId);
        anna.Presses(Engine.Input.Key.Escape).Clicks("Open").Sees("Only you see it: somebody left").Shows("preview-left");
    }

    [Fact]
    public void A_song_is_heard_before_it_is_chosen_also_in_a_high_window()
    {
        var anna = OpensAPage(town.Anybody("Anna").ResizesTheWindow(540, 960));

        anna.Clicks("icon_music").Clicks("Listen").Finds(() => SoundPreviewer.CurrentMusicItemPlaying != null);
        anna.Clicks("Listen").Finds(() => SoundPreviewer.CurrentMusicItemPlaying == null);
        // Leaving the tab must stop the sample just as a second click on "Listen" does.
        anna.Clicks("Listen").Clicks("icon_text").Finds(() => SoundPreviewer.CurrentMusicItemPlaying == null);
    }

    [Fact]
    public void The_song_of_a_page_returns_when_the_player_has_heard_enough_of_another()
    {
        var anna = OpensAPage("Anna").Clicks("icon_music").Clicks("song_picnic").Finds(() => IsHeard());

        // The fourth "Listen" plays another song than the one on the page. The page's song must be
        // silent meanwhile and return when the sample is stopped, or, in the next line, when the
        // tab is left.
        anna.Clicks("Listen", skip: 3).Finds(() => SoundPreviewer.CurrentMusicItemPlaying != null && !IsHeard()).Clicks("Listen", skip: 3).Finds(() => IsHeard());
        anna.Clicks("Listen", skip: 3).Finds(() => !IsHeard()).Clicks("icon_text").Finds(() => IsHeard());
    }

    /// <summary>
    /// Sorted, so that the expected sentence does not depend on the order in which the texts are
    /// found.
    /// </summary>
    private static string WordsOnPage() => string.Join(" ", App.Scenes.FindAll<UGCTextElement>().Select(text => text.GetText()).Order());

    private static Task SelectsTheAvatar()
    {
        // Needs an avatar on the page, or Last throws. The scene uses it to choose Benny again
        // after a click beside him has ended the selection.
        ArtBookEditor.Instance!.SetSelectedElement(ArtBookEditor.Instance.AllElements().OfType<AvatarElement>().Last());
        return Task.CompletedTask;
    }

    private static bool IsHeard() => ArtBookEditor.Instance!.MusicElement is { Active: true, AudioSource.IsPlaying: true };

    /// <summary>
    /// The cast throws if something other than an avatar is selected, so a scene must not lose the
    /// selection before it asks.
    /// </summary>
    private static bool IsWorn(string type) => ((AvatarElement)ArtBookEditor.Instance!.TargetUGCElement!).GetAvatarModel()!.GetItemByType(type) != null;

    /// <summary>
    /// Null means that no avatar is selected, an empty name that the selected one has no emote.
    /// Comparing with "" therefore also proves that the avatar is still selected.
    /// </summary>
    private static string? EmoteOnPage() => (ArtBookEditor.Instance!.TargetUGCElement as AvatarElement)?.Emote.Name;

    private static int CountOf(string item) => ArtBookEditor.Instance!.AllElements().Count(element => element.GetModel()?.ItemRelation?.ItemId == item);

    private Player OpensAPage(string name) => OpensAPage(town.Registered(name));

    /// <summary>
    /// Opens the page directly, without the way through the studio. The background is awaited
    /// before the shop is asked for, and the ShopTweener because scenes read whether it is open.
    /// </summary>
    private static Player OpensAPage(Player player) => player
        .Does(() => UGCManager.Instance.CreateNew(UGCTypeStrings.ArtBooks))
        .Finds(() => ArtBookEditor.Instance != null && ArtBookEditor.Instance.BackgroundElement != null && ArtbookShopController.Instance!.ShopTweener != null);
}
