/*
 * Plays the making of a page in the art book: putting stickers and friends on it, saving,
 * publishing and opening it again, and what is left of unsaved work after a kill, a sign-out, a
 * damaged record or a change on another machine. The editor keeps unsaved work in local storage,
 * where Kept reads it and two helpers spoil it. CountOfElements gives 1 for an empty page and one
 * more for each thing on it, and CountOfPages asks the service, so that a page stored twice would
 * show.
 */
using Engine;
using Engine.Input;
using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Plays.Creations;

public sealed class ArtBookPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_page_that_Anna_publishes_is_found_by_Ben()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));

        anna.BeginsAPage().PutsASticker().Presses(Key.Delete).DoesNotSee("Clone").PutsASticker().Shows("art-book");
        anna.Saves("Good morning", picture: "art-book-publish");
        anna.StandsIn().Sees("Good morning").Shows("art-book-published");

        ben.Clicks("Studio").Clicks("Pages").Sees("Good morning").Clicks("Open").Sees("By Anna").Shows("art-book-found");

        town.Backend.Sanction(anna.ProfileId, "muteforminutes", TimeSpan.FromHours(1));
        anna.Sees("No chat for").Presses(Key.Escape).DoesNotSee("No chat for").Clicks("Open").Clicks("Edit creation").Sees("Save").PutsOnThePage("sticker_heart").Clicks("Save");
        // The mute stops the new name at Publish, while opening and changing the page go on. What
        // she typed stays in the field.
        anna.Types("Good evening", into: "Good morning").Clicks("Publish").Sees("You can't show others new words right now").Clicks("OK").Sees("Good evening");
    }

    [Fact]
    public void A_guest_keeps_a_page_for_herself_and_registers_before_she_shows_it()
    {
        var guest = town.Newcomer("Gusta").SignsUp().StandsIn();

        guest.BeginsAPage().PutsASticker().Clicks("Save").Types("My secret", into: "What is your page called?").Sees("Register to show it to others").Shows("art-book-private");
        // Everybody is a choice that a guest can make but not carry out. Closing the request to
        // register falls back to a page for herself.
        guest.Clicks("Everybody").Clicks("Publish").Sees("Choose a name and a password to show your page to everybody.").Shows("art-book-guest").Clicks("Close").Sees("Only you see it for now. You can show it later.").Shows("art-book-waits");
        guest.Clicks("Publish").StandsIn().Sees("My secret").Shows("art-book-secret");

        guest.BeginsAnother().PutsASticker().Clicks("Save").Types("My sun", into: "What is your page called?").Clicks("Everybody").Clicks("Publish").Registers().Clicks("Cancel").DoesNotSee("My sun");
        guest.Clicks("Save").Sees("My sun").Clicks("Publish").StandsIn().Sees("My sun").DoesNotSee("Only you see it").Shows("art-book-registered");
    }

    [Fact]
    public void A_page_that_is_changed_stays_the_same_page_and_what_lies_on_it_is_paid()
    {
        var anna = town.Anybody("Anna").BeginsAPage().PutsASticker().Saves("Snail on holiday").StandsIn();

        anna.Clicks("Open").Clicks("Edit creation").Sees("Save").PutsOnThePage("sticker_snail").Clicks("BuyBtn").Sees("Buy for 15?").Shows("art-book-price").Clicks("Save");
        // With the list of unowned things open, the Delete key must not reach the page behind it,
        // so the snail is selected, Delete pressed, and the snail looked for. Buying it takes 15
        // of 500 coins and leaves 485.
        anna.Sees("Not all yours yet").Clicks("Show me").Sees("Buy all").Shows("art-book-unowned").Does(SelectsTheSnail).Presses(Key.Delete).Shows("art-book-not-deleted").Finds(() => Snail() != null).Clicks("Buy all").Clicks("Publish").StandsIn().Sees("485");

        // The page is opened for editing a second time, by way of her profile, while its editor
        // already holds an unsaved heart.
        anna.Clicks("Open").Clicks("Edit creation").Sees("Save").PutsOnThePage("sticker_heart").OpensProfileOf(anna.ProfileId).Clicks("Creations").Clicks("Open").Sees("By Anna").Clicks("Edit creation");
        anna.Clicks("Save").Clicks("Publish").DoesNotSee("By Anna").Finds(() => CountOfElements() == 4, "the page with its heart");

        Assert.Equal(1, anna.WaitsFor(anna.Ask(() => CountOfPages())));
    }

    [Fact]
    public void A_page_is_saved_without_what_its_owner_has_given_away_and_whom_she_has_blocked()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        anna.ClosesTheGame();
        town.Backend.Befriend(annaId, bennyId);
        town.Backend.RaiseTo(annaId, level: 8);
        town.Backend.GrantItem(annaId, "sticker_snail");
        anna.StartsTheGame().StandsIn().BeginsAPage().PutsASticker().PutsOnThePage("sticker_snail");
        anna.Clicks("icon_friends").Clicks("Benny").Finds(() => ArtBookEditor.Instance!.AvatarCount == 1).Saves("Snail on holiday").StandsIn();

        anna.GivesAway("sticker_snail", bennyId).Clicks("Open").Clicks("Edit creation").Sees("Something is missing").Clicks("Continue");
        // The page was saved with sticker, snail and Benny, which counts 4. The snail has been
        // given away, so 3 are left.
        anna.Sees("Save").Finds(() => CountOfElements() == 3).Saves().StandsIn();

        town.Backend.Block(annaId, bennyId);
        // Benny goes too, which leaves 2, but Back saves nothing. The next opening therefore tells
        // her again, and after Saves it does so no more.
        anna.Clicks("Open").Clicks("Edit creation").Sees("Players you have blocked").Clicks("OK").Finds(() => CountOfElements() == 2).Clicks("Back").StandsIn();
        anna.Clicks("Open").Clicks("Edit creation").Clicks("OK").Saves().StandsIn();
        anna.Clicks("Open").Clicks("Edit creation").Sees("Save").Finds(() => CountOfElements() == 2).DoesNotSee("Players you have blocked").Clicks("Back").StandsIn();
    }

    [Fact]
    public void Who_is_no_friend_any_more_is_named_before_others_see_a_page_with_him()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        var annaId = anna.ProfileId;
        town.Backend.Befriend(annaId, benny.ProfileId);
        anna.BeginsAPage().Clicks("icon_friends").Clicks("Benny").Finds(() => ArtBookEditor.Instance!.AvatarCount == 1);

        // The friendship ends while Benny already stands on the open page, so it is the saving
        // that has to notice it.
        benny.Does(() => Managers.RelationshipManager.DeleteRelationship(annaId));
        anna.ExpectsErrors("strangerShown").Saves("The two of us").Sees("You and Benny are no longer friends").Shows("art-book-former-friend").Clicks("Only for me").StandsIn().Sees("The two of us");
        anna.Clicks("Open").Clicks("Who may see it").Clicks("Everybody").Clicks("Publish").Sees("You and Benny are no longer friends").Shows("studio-former-friend").Clicks("OK");
        anna.Clicks("Edit creation").Sees("Save").PutsASticker().Clicks("Save").Clicks("Everybody").Clicks("Publish").Clicks("Take out").Finds(() => ArtBookEditor.Instance!.AvatarCount == 0);
        anna.Saves().StandsIn();

        benny.Clicks("Studio").Clicks("Pages").Sees("The two of us");
    }

    [Fact]
    public void What_was_not_saved_is_offered_again_after_the_program_was_killed()
    {
        var anna = town.Anybody("Anna", onPhone: true).BeginsAPage();
        anna.Clicks("Back").StandsIn();

        anna.BeginsAnother().PutsASticker().Finds(() => Kept() != null);
        anna.Clicks("Save").Types("Sunny", into: "What is your page called?").Clicks("Everybody").Waits(6).IsKilled().StartsTheGame();
        // Leaving while the kept page is still loading must not count as throwing it away: the
        // next start offers it again.
        anna.Does(LeavesWhileThePageLoads).StandsIn().Restarts();
        anna.Sees("Save").Finds(() => CountOfElements() == 2).Shows("art-book-again");

        anna.Clicks("Save").Sees("Sunny");
        // The name survives, the choice of Everybody does not: the popup is back at Private.
        Assert.Equal("Private", anna.Ask(() => App.Scenes.Find<PublishUgcPopup>()!.GetPrivacy()));
        anna.Clicks("Cancel").DoesNotSee("Sunny").Clicks("Back").Sees("Keep it for later?").Shows("art-book-leave").Clicks("Throw it away").StandsIn();
        anna.Restarts().StandsIn();
    }

    private static async Task LeavesWhileThePageLoads()
    {
        // The viewer exists before the page in it has loaded, so this wait ends in the middle of
        // loading. The sequence is detached so that the step does not wait for its end.
        await App.Loop.Until(() => App.Scenes.Find<ArtBookViewer>() is not null);
        new CancelArtbookEditingSequence(App.Scenes.Find<ArtBookViewer>()!).Run(CancellationToken.None).Detach("The page was not left");
    }

    [Fact]
    public void Who_is_led_out_of_the_editor_since_her_page_does_not_load_reads_why_and_loses_it_only_if_she_wants_to()
    {
        // The editor is destroyed before the record is spoiled, so that it cannot keep the page
        // anew over the damage.
        var anna = town.Anybody("Anna").BeginsAPage().PutsASticker().Finds(() => Kept() != null).Does(() => ReturnsWithoutHerEditor()).StandsIn().Does(DamagesThePage);

        // OK only closes the message, and the broken page stays stored, as the next step is
        // offered it once more. Throw it away is what empties Kept.
        anna.ExpectsErrors("Failed to load ugc").Restarts().Sees("your unsaved work is broken").Shows("art-book-broken").Clicks("OK").StandsIn();
        anna.Clicks("Studio").Clicks("Pages").Clicks("Create").Clicks("Go on with it").Sees("your unsaved work is broken").Clicks("Throw it away").StandsIn().Finds(() => Kept() == null);
    }

    [Fact]
    public void Who_is_signed_out_in_the_middle_of_a_page_is_led_back_to_it_each_time()
    {
        var anna = town.Registered("Anna").BeginsAPage().PutsASticker();

        // The second round shows that a page opened from storage is itself kept again.
        for (var time = 0; time < 2; time++)
            anna.LogsOut().Clicks("Anna").GivesPassword().Sees("Save").Finds(() => CountOfElements() == 2);
    }

    [Fact]
    public void Who_has_an_unfinished_page_says_what_becomes_of_it_before_another_one_opens()
    {
        var anna = town.Registered("Anna").BeginsAPage().PutsASticker().Saves("Good night").StandsIn();
        anna.BeginsAnother().PutsASticker().PutsOnThePage("sticker_heart").Finds(() => Kept() != null);
        anna.Does(() => ReturnsWithoutHerEditor()).StandsIn();

        anna.Clicks("Studio").Clicks("Pages").Clicks("Open").Clicks("Edit creation").Sees("A page is still waiting").Shows("art-book-unfinished").Presses(Key.Escape).DoesNotSee("A page is still waiting").Sees("By Anna");
        anna.Clicks("Edit creation").Clicks("Go on with it").Sees("Save").Finds(() => CountOfElements() == 3).Saves("Good morning").StandsIn().Clicks("Mine").Sees("Good morning").Sees("Good night");

        // Its own changes open without a question, and what she left once they had opened again is as it was then.
        anna.Clicks("Open").Clicks("Edit creation").Sees("Save").PutsOnThePage("sticker_heart").Restarts().Sees("Save").PutsASticker().Clicks("Back").Clicks("Leave").StandsIn();
        // The page had 3 elements, the heart made 4 before the restart and the sticker 5 after it.
        // Leave drops the sticker alone.
        anna.Clicks("Open").Clicks("Edit creation").Sees("Save").Finds(() => CountOfElements() == 4).Clicks("Back").Clicks("Keep it").StandsIn();
        anna.Clicks("Create").Clicks("Throw it away").Sees("Save").Finds(() => CountOfElements() == 1);

        // From work that has just opened again she is asked once.
        anna.PutsASticker().Restarts().Sees("Save").Does(BeginsAtOnce).Sees("A page is still waiting").Presses(Key.Escape).DoesNotSee("A page is still waiting").Finds(() => CountOfElements() == 2);
        // Waits(1) leaves time for a new page to open after all, which would count 1 and not 2.
        anna.Does(BeginsAtOnce).Clicks("Go on with it").Waits(1).Sees("Save").Finds(() => CountOfElements() == 2);

        // Who stays after all finds what she was about to leave.
        anna.PutsOnThePage("sticker_heart").Does(BeginsAtOnce).Clicks("Leave").Sees("A page is still waiting").Presses(Key.Escape).DoesNotSee("A page is still waiting").Restarts().Sees("Save").Finds(() => CountOfElements() == 3);

        // So does who finds the way closed.
        anna.ExpectsErrors("profileNotAllowed").PutsOnThePage("sticker_heart").Does(GoesToTheClub).Clicks("Leave").Sees("This room is only open to VIPs").Restarts().Sees("Save").Finds(() => CountOfElements() == 4);
        // Each journey that fails starts with one more thing on the page, so the counts 3, 4 and 5
        // tell that the newest change was kept and not an older state.
        anna.PutsOnThePage("sticker_heart").Does(VisitsWhoHasNoHome).Clicks("Leave").Clicks("OK").Restarts().Sees("Save").Finds(() => CountOfElements() == 5);
        anna.Does(BeginsAtOnce).Clicks("Throw it away").Sees("Save").Finds(() => CountOfElements() == 1).Clicks("Back").StandsIn();

        // What nobody can read any more is in no one's way.
        anna.Does(DamagesWhatIsKept).Does(BeginsAtOnce).Sees("Save").Waits(1).Finds(() => CountOfElements() == 1);
    }

    /// <summary>
    /// CreateNew may stop at a question that the play has to answer in its next step, so it is
    /// detached. Awaiting it here would block that answer.
    /// </summary>
    private static Task BeginsAtOnce()
    {
        UGCManager.Instance.CreateNew(UGCTypeStrings.ArtBooks).Detach("A page was not begun");
        return Task.CompletedTask;
    }

    private static Task GoesToTheClub()
    {
        ChatRoomManager.Instance.Visit("basic_vip_club").Detach("The club could not be entered");
        return Task.CompletedTask;
    }

    private static Task VisitsWhoHasNoHome()
    {
        GoToDefaultMyHome.Execute(Current.Profile!.Id!);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Null means that nothing unsaved is kept for the signed-in profile. The key is the type of
    /// creation, so there is one record for pages, whichever page it is about.
    /// </summary>
    private static byte[]? Kept() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, UGCTypeStrings.ArtBooks);

    /// <summary>
    /// The record itself stays readable and only its content is spoiled. The game can thus still
    /// tell that there was a page and say that it is broken.
    /// </summary>
    private static Task DamagesThePage()
    {
        var record = Kept()!.BsonConvert<PgcData>()!;
        record.Content = [1, 2, 3];
        Managers.LocalStorageManager.SaveForProfile(record.ToBson(), UGCTypeStrings.ArtBooks, Current.Profile!.Id);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Here the whole record is spoiled, so not even the page's data can be read from it, and a new
    /// page opens without a question.
    /// </summary>
    private static Task DamagesWhatIsKept()
    {
        Managers.LocalStorageManager.SaveForProfile([1, 2, 3], UGCTypeStrings.ArtBooks, Current.Profile!.Id);
        return Task.CompletedTask;
    }

    private static Task SelectsTheSnail()
    {
        ArtBookEditor.Instance!.SetSelectedElement(Snail()!);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Null when no snail is there. Elements without a model or without an item are passed over.
    /// </summary>
    private static UGCElement? Snail() => ArtBookEditor.Instance!.AllElements().FirstOrDefault(element => element.GetModel()?.ItemRelation?.ItemId == "sticker_snail");

    /// <summary>
    /// Takes the editor away without going through its own way out, so no question is asked and the
    /// kept record stays. The frame in between lets the editor go before she returns to the room.
    /// </summary>
    private static async Task ReturnsWithoutHerEditor()
    {
        ArtBookEditor.Instance!.Destroy();
        await App.Loop.NextFrame();
        await new RoomJoiner().Return();
    }

    [Fact]
    public void A_page_whose_saving_is_cut_off_is_neither_lost_nor_stored_twice()
    {
        var anna = town.Anybody("Anna").ExpectsErrors("CreateUGCRequest", "ordered", "Ugc Data not found").BeginsAPage().PutsASticker();

        town.Backend.Fail("/content");
        anna.Saves("Good night").Sees("Something went wrong.").Clicks("OK");
        // A lost answer differs from the failure before it: the backend may have stored the page
        // without her knowing. The single page at the end shows that saving again after the
        // restart did not create a second one.
        for (var request = 0; request < 3; request++)
            town.Backend.LoseAnswers("/content");
        anna.Saves().Sees("There is no connection right now").Shows("art-book-no-line");
        town.Backend.CancelOrderedFailures();
        anna.Restarts();
        anna.Saves().StandsIn().Clicks("Mine").Sees("Good night");

        Assert.Equal(1, anna.WaitsFor(anna.Ask(() => CountOfPages())));
    }

    [Fact]
    public void Changes_to_a_page_that_is_deleted_on_another_machine_are_not_lost()
    {
        var anna = town.Anybody("Anna").BeginsAPage().PutsASticker().Does(KeepsTheDeskAtHand).Saves("Good night").StandsIn().Clicks("Open").Clicks("Edit creation").Sees("Save").SeesTheDesk().PutsOnThePage("sticker_heart");
        var page = town.Backend.CreationsOf(anna.ProfileId).First(creation => creation.Type == "ArtBooks").Id;

        // The request to delete goes past her open editor, which learns of it only when she saves.
        anna.Does(() => new DeleteUgcRequest(Current.Profile!.Id!, page).Send(default)).ExpectsErrors("UpdateUGCRequest");
        anna.Saves().Sees("becomes a new one").Shows("art-book-deleted-elsewhere").Clicks("OK");
        anna.Saves().StandsIn().Clicks("Mine").Sees("Good night");
    }

    /// <summary>Its files stay in memory, so that the next desk is there at once.</summary>
    private static Task KeepsTheDeskAtHand()
    {
        foreach (var layout in (string[])["artbook_background", "artbook_overlay"])
            Managers.UIManager.OpenByResourceId<UILoadable>(null, layout, nameof(UIConfig.FixedLayers.Back), dontDestroy: true, showAtStart: false);
        return Task.CompletedTask;
    }

    [Fact]
    public void Unsaved_changes_to_a_page_do_not_replace_what_was_saved_on_another_machine_since()
    {
        var anna = town.Registered("Anna").BeginsAPage().PutsASticker().Saves("Good night").StandsIn().Clicks("Open").Clicks("Edit creation").Sees("Save").PutsOnThePage("sticker_heart").ClosesTheGame();

        // A second game signs in to Anna's account while the first is closed, with a heart that is
        // kept on its own machine only.
        var elsewhere = town.Newcomer("Anna").Clicks("Log in").LogsIn("Anna").StandsIn().Clicks("Studio").Clicks("Pages").Clicks("Open").Clicks("Edit creation").Sees("Save");
        elsewhere.PutsASticker().Saves().StandsIn().Sees("Good night").ClosesTheGame();
        anna.StartsTheGame().Sees("Save").Finds(() => CountOfElements() == 3).Saves().StandsIn().Clicks("Mine").Sees("Good night").Shows("art-book-of-two-machines");

        // Her 3 elements are saved as a page of their own beside the one changed elsewhere, hence
        // 2.
        Assert.Equal(2, anna.WaitsFor(anna.Ask(() => CountOfPages())));
    }

    [Fact]
    public void A_page_goes_on_without_what_was_only_tried_on()
    {
        var anna = town.Anybody("Anna").BeginsAPage().PutsASticker().Clicks("sticker_snail").Sees("BuyBtn");

        // Removing the snail must also clear the selection that pointed at it. Left behind, it
        // would name an element that is no longer on the page.
        anna.Does(() => DataModels.Get<SceneData>().LastViewer!.RemoveUnOwnedItems()).Finds(() => CountOfElements() == 2 && ArtBookEditor.Instance!.TargetUGCElement == null);
        anna.PutsOnThePage("sticker_heart").Saves("Sunny").StandsIn().Sees("Sunny");
    }

    /// <summary>What she sees on the page, which is less than the document has until all of it has loaded.</summary>
    internal static int CountOfElements() => DataModels.Get<SceneData>().LastViewer?.AllElements().Count() ?? 0;

    private static async Task<int> CountOfPages() => (await UgcManager.GetUserUgcList("ArtBooks", "", pageSize: 10, default))!.Entries.Count;
}
