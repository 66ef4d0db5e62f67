/*
 * Plays through furnishing and saving a home, with restarts, kills and lost answers in between,
 * and checks which furniture, name and purchases are there afterwards. Each test takes a player
 * from its own town and drives the game by chained clicks, while `town.Backend` is told which
 * answers to delay, lose or refuse. Such an order has to be given before the click that sends the
 * request. Conditions read the running game's shared state, above all the current editor and the
 * copy stored locally under "MyHome". The private helpers act on the game directly, to bring about
 * an order of events that clicks would meet only by chance.
 */
using Engine;
using Engine.Input;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;
using static Plays.Creations.HomePlays;
using static Vyx2.Shops.VYXShopItemRendererConstants;

namespace Plays.Creations;

public sealed class HomeSavePlays : IDisposable
{
    /// <summary>
    /// The prop clicked to walk out of the home, so that the restart afterwards begins somewhere
    /// else.
    /// </summary>
    private const int DoorId = 10;

    /// <summary>
    /// xUnit creates the class anew for each test and each theory case, so no two of them share a
    /// town, its backend or its players.
    /// </summary>
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Furnishing_that_was_not_saved_goes_on_after_the_program_was_killed_and_what_is_tried_on_is_paid_before_it_stays()
    {
        // The saved home holds one piece, the bed. The counts further down build on that: 2 with
        // the chair, 3 with the stool.
        var anna = town.Anybody("Anna").MovesIn("Seaside").Clicks("Done").Places("bed_cat").SavesHome("By the sea").StandsAtHome();

        anna.Clicks("Furnish").Clicks("Shop").Places("chair_toast").Clicks("BuyBtn").Sees("Buy for").Waits(4).DoesNotSee("Buy for").Shows("home-colours");
        // The local copy is what the restart takes up, so it has to exist before the program ends.
        anna.Finds(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, "MyHome") != null).Restarts();
        // Two pieces are the saved bed and the unsaved chair. The pattern holds only for a check
        // that has already finished with true, so the chair must have come back as something not
        // yet owned.
        anna.Sees("Save").Finds(() => HomePlays.CountOfFurniture() == 2 && new MyHomeUnownedItemsSelectorController().IsAnythingMissing(default) is { IsCompletedSuccessfully: true, Result: true }).Shows("home-again");

        // On a slow line, the shop is there before the furniture, and once more after it.
        anna.Clicks("Back").Clicks("Keep it").StandsAtHome();
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(0.3));
        anna.Clicks("Furnish").Finds(() => CountOfFurniture() == 2).Waits(3).ClicksFurniture("chair_toast").Clicks("Remove Button").Finds(() => CountOfFurniture() == 1, "the chair gone");
        // The delay would otherwise slow down the purchases and the publishing that follow as
        // well.
        town.Backend.AnswerAfter(TimeSpan.Zero);
        anna.Clicks("Shop").Places("chair_toast").Waits(1);

        anna.Clicks("Save").Sees("Not all yours yet").Clicks("Show me").Shows("home-unowned");
        // Buying leads straight on to the name, and the program ends there: the chair is paid, but
        // the home is not yet published.
        anna.Clicks("Buy all").Sees("What is your home called?").Restarts();
        // This time Save goes directly to the name, without "Not all yours yet", which shows that
        // the purchase outlived the restart.
        anna.Sees("Save").Finds(() => HomePlays.CountOfFurniture() == 2).Waits(1).Clicks("Save").Sees("What is your home called?");
        town.Backend.LoseAnswerOnce("/content");
        anna.Clicks("Publish").StandsAtHome().HasCoins(450);
        // The answer to a request under /content was lost, so the game could not know whether it
        // had been carried out. Trying again must not leave a second home behind.
        Assert.Single(town.Backend.CreationsOf(anna.ProfileId), creation => creation.Type == "MyHome");

        // The stool has to be in the shop's list first, because the helper looks up its cell and
        // fails without one. The name is asked although the stool is unpaid, so the question about
        // unowned things has to come after Publish instead.
        anna.Clicks("Furnish").Clicks("Shop").Sees("pouf_strawberry").Does(TakesAStoolAndSavesAtOnce).Sees("What is your home called?").Finds(() => CountOfFurniture() == 3).Clicks("Publish");
        anna.Clicks("Show me").Clicks("Buy all").StandsAtHome().Finds(() => CountOfFurniture() == 3);
    }

    /// <summary>As on a slow machine, where the stool comes only after the question whether all is paid.</summary>
    private static Task TakesAStoolAndSavesAtOnce()
    {
        // The click goes straight to the cell and nothing is awaited before `Publish()`, so no
        // frame passes in which the stool could arrive.
        App.Scenes.FindAll<GenericItemRendererLoadable>().Find(cell => cell.Model is VYXItemRelation { ItemId: "pouf_strawberry" })!.DispatchEvent(ClickEventType.MainButton);
        MyHomeModeController.Instance!.Publish();
        return Task.CompletedTask;
    }

    [Fact]
    public void A_home_whose_changes_were_stored_without_an_answer_can_still_be_entered()
    {
        var anna = town.Anybody("Anna").ExpectsErrors("UpdateUGCRequest", "ordered").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome().Restarts().StandsAtHome();

        anna.Clicks("Furnish").Places("table_tea").Clicks("Save").Sees("What is your home called?");
        // The changes reach the store while the game hears nothing of it, so the two disagree
        // about the table from here on.
        town.Backend.LoseAnswers("/content");
        anna.Clicks("Publish").Sees("There is no connection right now").Clicks("OK").Clicks("Back").Clicks("Leave").StandsAtHome();
        // Orders left over would also spoil the save that follows.
        town.Backend.CancelOrderedFailures();

        // The store has the table that she has given up. What she sees when she saves is what counts.
        anna.Clicks("Furnish").Finds(() => MyHomeModeController.IsEditing).Clicks("Save").Clicks("Publish").StandsAtHome().Finds(() => CountOfFurniture() == 1);
        // The restart reads the home afresh, so a count of 1 shows that the second save replaced
        // the table in the store and not only on the screen.
        anna.Restarts().StandsAtHome().Finds(() => CountOfFurniture() == 1);
    }

    [Fact]
    public void Who_leaves_his_furnishing_for_a_game_is_asked_and_goes_on_where_his_session_ended()
    {
        var anna = town.Anybody("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();

        // `skip: 1` passes over the first "Go" and takes the next one.
        anna.Clicks("Furnish").Places("table_tea").Clicks("Open HowToEarnGlintCoins Button").Sees("Play games").Clicks("Go", skip: 1).Clicks("Breakfast Quiz").Sees("Leave without saving?").Shows("home-leave-for-game");
        anna.Presses(Key.Escape).DoesNotSee("Leave without saving?").Finds(() => MyHomeModeController.IsEditing && CountOfFurniture() == 2);

        // The session ends without the question about leaving, so the stored copy alone can bring
        // the table back at the next "Furnish".
        anna.Finds(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, "MyHome") != null).Does(() => ReturnsWithoutHisEditor()).StandsAtHome();
        anna.Clicks("Furnish").Finds(() => MyHomeModeController.IsEditing && CountOfFurniture() == 2);
        // Kept in the test because the copy is given up in the next step, while `GoesOnWith` needs
        // its bytes later.
        var unsaved = anna.Ask(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, "MyHome"))!;

        // Besides the count, the props that carry an inventory id are counted. A table that
        // finished loading after it was given up would make them two.
        anna.Does(() => ReturnsWithoutHisEditor()).StandsAtHome().Does(GivesUpWhatStillLoads).StandsAtHome().Finds(() => CountOfFurniture() == 1 && RoomViewer.Instance!.GetAllProps().Count(prop => prop.Model is { InventoryId.Length: > 0 }) == 1, "the saved bed alone");
        // The table is in the unsaved work and in his hand at once, yet it may stand there only
        // once: bed and table make 2. The rug then makes 3, and removing it leads back to 2, so
        // the editor still works.
        anna.Clicks("Furnish").Finds(() => MyHomeModeController.IsEditing).Does(() => GoesOnWith(unsaved)).Clicks("table_tea").Waits(1).Finds(() => CountOfFurniture() == 2).Places("rug_heart").Clicks("Remove Button").Finds(() => CountOfFurniture() == 2);
        anna.Clicks("Back").Clicks("Leave").StandsAtHome().Restarts().Sees("Save").Finds(() => CountOfFurniture() == 2).Waits(1).Clicks("Back").Clicks("Throw it away").StandsAtHome().Finds(() => CountOfFurniture() == 1);

        // Saving on the way to the game opens the name question, and cancelling that must also
        // call off the leaving: he is still editing, with both pieces.
        anna.Clicks("Furnish").Places("table_tea").Clicks("Open HowToEarnGlintCoins Button").Clicks("Go", skip: 1).Clicks("Breakfast Quiz").Clicks("Save").Sees("What is your home called?").Clicks("Cancel");
        anna.DoesNotSee("What is your home called?").Finds(() => MyHomeModeController.IsEditing && CountOfFurniture() == 2);
        // The same way with Publish does go on to the quiz, and the table is part of the home on
        // his return.
        anna.Clicks("Open HowToEarnGlintCoins Button").Clicks("Go", skip: 1).Clicks("Breakfast Quiz").Clicks("Save").Clicks("Publish").Clicks("Leave the quiz").StandsAtHome().Finds(() => CountOfFurniture() == 2);
    }

    /// <summary>As on a slow machine, where the furniture comes only after the question whether it is given up.</summary>
    private static async Task GivesUpWhatStillLoads()
    {
        // Both events are published in one go, so the wish to leave arrives before the furniture
        // can have loaded.
        foreach (var click in (MyHomeEditorEvent.EventType[])[MyHomeEditorEvent.EventType.EditButtonClicked, MyHomeEditorEvent.EventType.BackButtonClicked])
            EventBus.Instance.Publish(new MyHomeEditorEvent(click));
        await App.Loop.Until(() => Leave() is not null);
        await App.Loop.NextFrame();
        App.Events.Submit(Leave()!.SceneObject);

        // Searches by the name in the scene, not by the text on the button, and returns null until
        // the question is open. Both uses search afresh.
        static Button? Leave() => App.Scenes.FindAll<Button>().Find(button => button.Name == "Decline");
    }

    /// <summary>As on a slow machine, where the shop is there before the furniture, and he has taken up the table before it stands where it stood.</summary>
    private static async Task GoesOnWith(byte[] unsaved)
    {
        await App.Loop.Until(() => App.Scenes.FindAll<GenericItemRendererLoadable>().Exists(cell => cell.Model is VYXItemRelation { ItemId: "table_tea" }));
        // Not awaited yet: the lines below must run while the unsaved furniture is still loading.
        var loading = UnsavedHome.GoOn(MyHomeModeController.Instance!, CurrentMyHomeEditor.Value!, unsaved);
        var home = (MyHomeViewer)RoomViewer.Instance!;
        // Takes the last element of the room for the table, so this depends on the order of
        // furniture in the unsaved copy.
        home.ForgetLostPlaceOf(home.GetModel<RoomModel>()!.Elements![^1].InventoryId);
        // Ends the step only when loading is done, and lets an exception from it fail the test.
        await loading;
    }

    /// <summary>As after a session that has ended.</summary>
    private static async Task ReturnsWithoutHisEditor()
    {
        // Needs an open editor. Destroying it directly skips the question whether to save, and the
        // frame after it lets the removal take effect before the room is joined again.
        CurrentMyHomeEditor.Value!.Destroy();
        await App.Loop.NextFrame();
        await new RoomJoiner().Return();
    }

    /// <summary>
    /// The empty home is a case of its own: it is saved without a single piece having been placed.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_home_that_was_saved_stays_saved_after_a_restart(bool furnished)
    {
        var anna = town.Anybody("Anna").MovesIn("Cosy").Clicks("Done");
        if (furnished)
            anna.Places("bed_cat");

        anna.SavesHome("Cat house").StandsAtHome().ClicksProp(DoorId).StandsIn();
        // A copy left over after saving would be taken up as unsaved work at the next start and
        // open the editor, which the missing "Save" below rules out too.
        Assert.Null(anna.Ask(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, "MyHome")));
        anna.Restarts().StandsIn().DoesNotSee("Save");
    }

    [Fact]
    public void A_home_is_entered_as_it_was_saved_though_the_store_does_not_describe_it()
    {
        var anna = town.Anybody("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();

        anna.Clicks("Furnish").Places("table_tea").Clicks("Save").Sees("What is your home called?").ExpectsErrors("GetUGCInfoFederationRequest");
        // Only the request that describes the home is refused, not the saving. The table must
        // therefore show without that description.
        town.Backend.FailOnce("federationgateway", 400);
        anna.Clicks("Publish").StandsAtHome().Finds(() => CountOfFurniture() == 2);
    }

    [Fact]
    public void Who_was_at_home_last_comes_home_again_once_his_home_answers()
    {
        var anna = town.Anybody("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();
        var home = town.Backend.CreationsOf(anna.ProfileId).Single(creation => creation.Type == "MyHome").Id;
        anna.ClosesTheGame();

        // The path holds the id of her home, so other content still loads. Nothing lifts this
        // failure later: the test counts on its being used up before "Try again".
        town.Backend.Fail($"/content/{home}");
        anna.ExpectsErrors("GetUGCInfoRequest").StartsTheGame().Sees("Something went wrong").Clicks("Try again").StandsAtHome();
    }

    [Fact]
    public void A_home_gets_its_new_name_at_the_second_try()
    {
        var anna = town.Anybody("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome().Clicks("Furnish");

        town.Backend.FailOnce("/content", status: 400);
        // The new name is typed only once. The second Publish sends it without further typing, so
        // it has to survive the refusal.
        anna.ExpectsErrors("UpdateUGCRequest", "400").Clicks("Save").Types("Dog house", into: "Cat house").Clicks("Publish").Clicks("OK").Clicks("Save").Clicks("Publish").StandsAtHome();
        anna.Restarts().StandsAtHome().Sees("Dog house");
    }

    [Fact]
    public void A_name_that_was_only_typed_waits_with_the_unsaved_furniture_and_is_given_up_with_it()
    {
        var anna = town.Anybody("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome().Clicks("Furnish").Places("table_tea");

        // The table alone may already have caused a copy, so finding one would not prove that the
        // name is in it. The wait gives the typed name time to be stored before the kill.
        anna.Clicks("Save").Types("Dog house", into: "Cat house").Clicks("Cancel").Clicks("Save").Sees("Dog house").Waits(6).IsKilled().StartsTheGame();
        // "Keep it" shows the home as saved, with 1 piece, while the copy with 2 pieces and the
        // new name goes on waiting.
        anna.Sees("Save").Finds(() => CountOfFurniture() == 2).Waits(1).Clicks("Save").Sees("Dog house").Clicks("Cancel").Clicks("Back").Clicks("Keep it").StandsAtHome().Finds(() => CountOfFurniture() == 1);
        anna.Clicks("Furnish").Finds(() => MyHomeModeController.IsEditing && CountOfFurniture() == 2).Waits(1).Clicks("Back").Clicks("Throw it away").StandsAtHome();
        // A name typed without any change to the furniture is dropped: Back asks nothing, and the
        // next line finds the home still saved as "Cat house".
        anna.Clicks("Furnish").Finds(() => MyHomeModeController.IsEditing).Clicks("Save").Sees("Cat house").Types("Bird house", into: "Cat house").Clicks("Cancel").Clicks("Back").StandsAtHome();
        anna.Clicks("Furnish").Finds(() => MyHomeModeController.IsEditing && CurrentMyHomeEditor.Value!.IsSavedAs("Cat house"), "her home saved as it is");
        anna.Clicks("Save").Sees("Cat house").Types("Dog house", into: "Cat house").Clicks("Publish").StandsAtHome();
        anna.Restarts().StandsAtHome().Sees("Dog house");
    }

    [Fact]
    public void Who_leaves_her_furnishing_without_a_line_is_told_and_at_home_again_once_there_is_one()
    {
        var anna = town.Anybody("Anna").ExpectsErrors("").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome().Clicks("Furnish").Sees("Another style");

        town.StopBackend();
        anna.Clicks("Back").Sees("No connection");
        town.StartBackend();

        // Walking to a spot on the floor proves that she is really in the room again and not
        // merely looking at it.
        anna.StandsAtHome().DoesNotSee("No connection").ClicksFloor(0, 0).SeesStanding(anna, 0, 0, within: 0.5f);

        anna.Clicks("Furnish").Sees("Another style");
        // The backend runs, but answers so late that the game treats it as no connection. The
        // delay is lifted only after "Try again", so that attempt begins on the slow line.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(60));
        anna.Clicks("Back").Sees("No connection").Clicks("Try again");
        town.Backend.AnswerAfter(TimeSpan.Zero);
        anna.StandsAtHome().Clicks("Furnish").Sees("Another style");
    }

    [Fact]
    public void What_was_dyed_and_a_song_that_was_bought_are_after_a_restart_as_before()
    {
        var anna = town.Anybody("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();

        anna.Clicks("Furnish").Clicks("Shop").Places("chair_toast").Does(() => DyesIt()).Clicks("tag_music").Clicks("song_rain").Waits(1).Finds(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, "MyHome") != null).Waits(6).Restarts();
        // Three pieces: the bed, the chair and what the click on the song added.
        anna.Sees("Save").Finds(() => CountOfFurniture() == 3).Waits(1).Clicks("Save").Clicks("Show me").Clicks("Buy all").Clicks("Publish").StandsAtHome();
        Assert.True(anna.WaitsFor(anna.Ask(() => HasABlueChair())));

        // Opening the editor and going back asks nothing only if the loaded home counts as
        // unchanged. A colour or song that came back differently would bring up the question.
        anna.Restarts().StandsAtHome().Clicks("Furnish").Waits(2).Clicks("Back").DoesNotSee("Leave without saving?").StandsAtHome();
    }

    /// <summary>One of those that everybody can pick.</summary>
    private static Color Blue => Color.FromBytes(0x72, 0x9F, 0xE9);

    private static Task DyesIt()
    {
        // Relies on the chair still being selected from having just been placed; with nothing
        // selected this throws.
        var chair = CurrentMyHomeEditor.Value!.GetSelectedProp()!.Model!.ItemRelation!;
        chair.Colors = [Blue];
        return Task.CompletedTask;
    }

    /// <summary>
    /// Asks the inventory and not the room, so it shows that the chair was bought in its new
    /// colour. The list pattern accepts exactly one colour; none or two give false.
    /// </summary>
    private static async Task<bool> HasABlueChair() =>
        (await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(Current.Profile!.Id!, null, null, default))
            .OfType<VYXItemRelation>().Any(item => item.ItemId == "chair_toast" && item.Colors is [var color] && color == Blue);
}
