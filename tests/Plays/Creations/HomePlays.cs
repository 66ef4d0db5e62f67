/*
 * Plays the furnishing of one's own home with a single player: moving in, placing, dragging,
 * changing the style, saving and leaving. MovesIn and Places lead through the shop into the
 * editor, SavesHome publishes, and StandsAtHome waits until the player is back in the room.
 * Failures and delays from town.Backend show what remains of unsaved work. The private helpers run
 * inside the game and reach the editor, the shop and the room through its global values. The last
 * two, which read the selection and count the furniture, also serve HomeGuestPlays.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Shops;

namespace Plays.Creations;

public sealed class HomePlays : IDisposable
{
    /// <summary>
    /// Filled by the static handler in CountsClosings, which cannot capture a local variable, and
    /// read through Ask.
    /// </summary>
    private static int closings;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Anna_sits_down_on_a_chair_that_stands_at_her_table_and_drops_in_at_home_although_she_is_there()
    {
        // The counting must begin before SavesHome, since saving is what closes the editor.
        var anna = town.Anybody("Anna").MovesIn("Cosy").Clicks("Done").Places("chair_heart").Places("table_tea").Does(() => PutsTheTableBeforeTheChair()).Does(CountsClosings).SavesHome("Tea house").StandsAtHome();
        // Saving must announce the end of the editor exactly once: neither not at all nor a second
        // time when the room appears.
        Assert.Equal(1, anna.Ask(() => closings));

        anna.ClicksFurniture("chair_heart").SeesPlaying(anna, "sit").Waits(1).Shows("home-at-table");

        town.Backend.GiveGoals(anna.ProfileId, DailyQuestId.RandomDailyVisitMyHome);
        // Clearing the database makes the game fetch the goal that the backend has just given.
        // Going home must then count as a visit, although she does not change the room.
        anna.Does(QuestsDatabase.Clear).OpensProfileOf(anna.ProfileId).Clicks("Home").Finds(() => QuestsDatabase.TryGetOnlineQuestData(DailyQuestId.RandomDailyVisitMyHome, out var visit) && visit.Progress == 1);
    }

    private static Task CountsClosings()
    {
        EventBus.Instance.BindToEvent<MyHomeEditorEvent>(static e => closings += e.Type == MyHomeEditorEvent.EventType.Closed ? 1 : 0);
        return Task.CompletedTask;
    }

    /// <summary>The front of new furniture is at its right.</summary>
    private static Task PutsTheTableBeforeTheChair()
    {
        // The chair stands at x = -0.5 and the table at x = 1, so the table lies to the right of
        // the chair, on the side to which it faces.
        var furniture = RoomViewer.Instance!.GetAllProps();
        furniture.Find(prop => prop.Model!.AssetName == "chair_heart")!.Transform.LocalPosition = new(-0.5f, 0f, 0.5f);
        furniture.Find(prop => prop.Model!.AssetName == "table_tea")!.Transform.LocalPosition = new(1f, 0f, 0f);
        return Task.CompletedTask;
    }

    [Fact]
    public void Furniture_is_dragged_and_flipped_and_moves_out_only_when_the_next_home_is_ready()
    {
        var anna = town.Cast(Kind.Muted, "Anna", onPhone: true).MovesIn("Cosy").Clicks("Done").Places("bed_cat").Shows("home-phone");

        var place = anna.Clicks("Flip Button").Waits(0.3).Ask(PlaceOfSelected);
        // Escape ends the selection first, so the drag has to take hold of the bed by itself and
        // select it again. Otherwise PlaceOfSelected would have nothing to read.
        anna.Presses(Key.Escape).Finds(() => SelectedFurniture() == null).PointsAtFurniture("bed_cat").DragsBy(-60, 40).Waits(0.3).Shows("home-dragged");
        Assert.NotEqual(place, anna.Ask(PlaceOfSelected));

        // The long drag pushes the bed against the wall. Flipping it twice there must bring it
        // back to the very same place and not let it creep away from the wall.
        var atTheWall = anna.PointsAtFurniture("bed_cat").DragsBy(200, -100).Waits(0.3).Ask(PlaceOfSelected);
        Assert.Equal(atTheWall, anna.Clicks("Flip Button").Waits(0.3).Clicks("Flip Button").Waits(0.3).Shows("home-flipped").Ask(PlaceOfSelected));
        // A piece just placed is selected, so Delete removes the chair and leaves the bed.
        anna.Places("chair_heart").Presses(Key.Delete).Finds(() => CountOfFurniture() == 1);

        anna.Clicks("tag_music").Clicks("Shop").Clicks("tag_music").Clicks("song_lullaby").Shows("home-song");
        anna.SavesHome("Cat house").StandsAtHome().Sees("Cat house").Waits(0.5).Shows("home-phone-lived-in");

        // One refused upload during the change of style. She must get her old home back, with what
        // was in it.
        town.Backend.FailOnce("/content", status: 400);
        anna.ExpectsErrors("MyHomeEditor.ResetLayout", "UpdateUGCRequest", "400").Clicks("Furnish").Clicks("Another style").Clicks("Seaside").Clicks("Move in").Clicks("Yes");
        anna.Sees("Your new home isn't ready").Clicks("OK").Finds(() => CountOfFurniture() == 2).Shows("home-moved-back");
        // Two requests may open the screen only once. A second one would still show "Move in" at
        // the end, which is checked there.
        anna.Does(() => AsksTwiceForAnotherStyle()).Clicks("Seaside").Clicks("Move in");
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(1));
        // During the one second of waiting, the editor is moving and nothing can be aimed at in
        // the shop. So no furniture can be put into a room that is about to go.
        anna.Clicks("Yes").Finds(() => CurrentMyHomeEditor.Value!.IsMoving && Aim.At("chair_heart", 0).Place == null, "the shop behind a spinner");
        // The chair is the only piece in the count: the new room begins empty.
        anna.Clicks("chair_heart").Finds(() => SelectedFurniture() != null && CountOfFurniture() == 1, "the chair in the new room").DoesNotSee("Move in").Shows("home-moved");
    }

    /// <summary>As by a double click on a busy machine, where the first half has not opened the screen yet.</summary>
    private static Task AsksTwiceForAnotherStyle()
    {
        CurrentMyHomeEditor.Value!.LayoutChangeAttempt();
        CurrentMyHomeEditor.Value!.LayoutChangeAttempt();
        return Task.CompletedTask;
    }

    [Fact]
    public void Who_cannot_move_to_another_style_has_his_unsaved_furnishing_back()
    {
        var anna = town.Anybody("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome().Clicks("Furnish").Places("table_tea");

        town.Backend.FailOnce("/content", status: 400);
        anna.ExpectsErrors("MyHomeEditor.ResetLayout", "UpdateUGCRequest", "400").Clicks("Another style").Clicks("Seaside").Clicks("Move in").Clicks("Yes");
        // The unsaved table is back beside the saved bed. A restart then leads her into the editor
        // again, with both pieces.
        anna.Sees("Your new home isn't ready").Clicks("OK").Waits(2).Finds(() => CountOfFurniture() == 2).Waits(6).Restarts().Sees("Save").Finds(() => CountOfFurniture() == 2);
    }

    [Fact]
    public void Who_goes_home_from_the_wardrobe_or_an_editor_is_asked_about_what_is_unsaved_and_gets_there()
    {
        var anna = town.Anybody("Anna");
        town.Backend.RaiseTo(anna.ProfileId, level: 4);
        // The hoodie is bought and the wings are only tried on, so there is something unpaid to
        // ask about when she wants to go home.
        anna.Sees("Level up!").Clicks("OK").OpensTheWardrobe().TriesOn("tag_top", "girl_top_hoodie").Clicks("BuyBtn").HasCoins(500).TriesOn("tag_accessory", "backaccessory_wings");
        anna.OpensProfileOf(anna.ProfileId).Clicks("Home").Clicks("Keep it on").Clicks("Show me").Clicks("Remove").Sees("You have a home!").Clicks("close").Clicks("Close Button").StandsIn();

        anna.BeginsAPage().PutsASticker().OpensProfileOf(anna.ProfileId).Clicks("Home").Clicks("Save").Types("Sunny", into: "What is your page called?");
        town.Backend.FailOnce("/content", status: 400);
        // If publishing fails, the way home is given up too: she stays in the editor with her
        // page, and "Save" is still there.
        anna.ExpectsErrors("CreateUGCRequest").Clicks("Publish").Sees("Something went wrong.").Clicks("OK").DoesNotSee("You have a home!").Sees("Save");
        // The second attempt begins with the name already filled in, so what she typed before the
        // failure is not lost.
        anna.OpensProfileOf(anna.ProfileId).Clicks("Home").Clicks("Save").Sees("Sunny").Clicks("Publish").Sees("You have a home!").Shows("home-after-page").Clicks("close");

        anna.PutsOnThePage("sticker_heart");
        anna.OpensProfileOf(anna.ProfileId).Clicks("Home").Sees("Leave without saving?").Clicks("Leave");
        anna.Clicks("Cosy").Clicks("Move in").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome().Clicks("Furnish").Places("table_tea");

        // One piece is left: the bed was saved, while the table was given up by "Leave".
        anna.OpensProfileOf(anna.ProfileId).Clicks("Home").Clicks("Leave").StandsAtHome().Finds(() => CountOfFurniture() == 1);
    }

    [Fact]
    public void Who_was_interrupted_while_moving_in_has_his_furniture_already_and_stays_though_another_room_answers_late()
    {
        var anna = town.Anybody("Anna").MovesIn("Cosy").Sees("Done");
        town.Backend.FailOnce("/content", status: 400);
        anna.ExpectsErrors("CreateUGCRequest", "FirstHome", "400").Clicks("Done").Clicks("OK").StandsIn().Clicks("World map");

        // She changes her mind before the forest has a place for her.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(2));
        // The forest is asked for while answers take two seconds, and 0.2 seconds later the delay
        // is lifted for what follows. So the later choice, her home, is answered first and the
        // forest after it.
        anna.Clicks("Forest").Waits(0.2);
        town.Backend.AnswerAfter(TimeSpan.Zero);
        // The wait of four seconds lets the forest's answer arrive while she is choosing a style.
        // It must neither lead her away nor end the moving in.
        anna.Clicks("My home").Sees("Cosy").Waits(4).Clicks("Cosy").Clicks("Move in").Places("bed_cat").Waits(4).Finds(() => MyHomeModeController.IsEditing && CountOfFurniture() == 1, "her home");
    }

    [Fact]
    public void A_table_that_arrives_while_the_bed_is_dragged_stands_beside_it_and_nothing_new_stands_behind_other_things()
    {
        var anna = town.Anybody("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").PointsAtFurniture("bed_cat").Does(() => HoldsTheBedUntilATableArrives());

        var gap = anna.Ask(GapBetweenBedAndTable);
        // It is enough to be apart along x or along z. The small negative limit lets pieces touch
        // without counting as overlapping.
        Assert.True(gap.X > -0.01f || gap.Z > -0.01f, $"The table stands in the bed: {gap}");

        anna.Clicks("Shop");
        // A new piece is selected already, so a click on it ends the selection. That the selection
        // is gone shows that the click has met the piece itself and nothing in front of it.
        foreach (var piece in (string[])["sofa_cloud", "shelf_books", "wardrobe_arch", "pouf_strawberry"])
            anna.Places(piece).ClicksFurniture(piece).Finds(() => CurrentMyHomeEditor.Value!.GetSelectedProp() == null, $"{piece} under the pointer");
        // At most a fifth of a piece may be covered on the screen by another one.
        Assert.InRange(anna.Shows("home-crowded").Ask(LargestPartHidden), 0f, 0.2f);
        // Now nothing is selected, and a click must select just the piece aimed at, also with all
        // six in the room.
        foreach (var piece in (string[])["bed_cat", "table_tea", "sofa_cloud", "shelf_books", "wardrobe_arch", "pouf_strawberry"])
            anna.ClicksFurniture(piece).Finds(() => CurrentMyHomeEditor.Value!.GetSelectedProp()?.Model!.AssetName == piece, $"{piece} under the pointer");

        // Its buttons do not come between it and the pointer, also at the lower edge.
        var corner = anna.PointsAtFurniture("pouf_strawberry").DragsBy(-80, 110).Waits(0.5).Shows("home-front-corner").Ask(PlaceOfSelected);
        // DragsBy starts where the pointer was left by the last drag. If a button lay there, it
        // would catch the press and the place would stay the same.
        Assert.NotEqual(corner, anna.DragsBy(80, -60).Waits(0.3).Ask(PlaceOfSelected));
    }

    /// <summary>
    /// The order makes the overlap. The button goes down and a frame passes so that the game
    /// notices it, then the table is requested without waiting, and the bed is taken hold of while
    /// the table is on its way. The button is released only after the table has arrived. The
    /// pointer has to be on the bed before.
    /// </summary>
    private static async Task HoldsTheBedUntilATableArrives()
    {
        var editor = CurrentMyHomeEditor.Value!;
        App.Input.FeedButton(0, down: true);
        await App.Loop.NextFrame();
        var arriving = editor.AddProp("table_tea", default);
        editor.TakeHold(Furniture("bed_cat").Id);
        Assert.True(editor.IsDragging);
        await arriving;
        App.Input.FeedButton(0, down: false);
    }

    private static Vector3 GapBetweenBedAndTable()
    {
        var (bed, table) = (Furniture("bed_cat").GetBounds(), Furniture("table_tea").GetBounds());
        // Distance of the centres less both half sizes, for each axis. Centres 2 apart with half
        // sizes 1 and 0.6 leave a gap of 0.4; centres 1 apart give -0.6, an overlap along that
        // axis.
        return Vector3.Abs(bed.Center - table.Center) - bed.Extents - table.Extents;
    }

    /// <summary>The largest part of a piece that another one covers on the screen.</summary>
    private static float LargestPartHidden()
    {
        var seen = ((string[])["bed_cat", "table_tea", "sofa_cloud", "shelf_books", "wardrobe_arch", "pouf_strawberry"]).Select(asset => Seen(Furniture(asset).GetBounds())).ToList();
        // Compares each pair once, 15 pairs for six pieces, and divides the common area by the
        // smaller of the two. With areas of 100 and 40 and 10 in common, the result is 0.25. Which
        // of the two is in front does not matter.
        return seen.SelectMany((one, i) => seen.Skip(i + 1).Select(other => AreaOf(one.Intersect(other)) / MathF.Min(AreaOf(one), AreaOf(other)))).Max();

        static Rect Seen(Bounds bounds)
        {
            // The three lowest bits of the number choose between the low and the high side along
            // x, y and z: corner 5, binary 101, has x and z high and y low. The rectangle around
            // the eight projected corners is somewhat larger than the piece itself, so the covered
            // part is estimated on a rough outline.
            var corners = Enumerable.Range(0, 8).Select(corner => App.Stage.MainCamera!.WorldToScreen(bounds.Min + bounds.Size * new Vector3(corner & 1, corner >> 1 & 1, corner >> 2))).ToList();
            return Rect.FromEdges(corners.Min(corner => corner.X), corners.Min(corner => corner.Y), corners.Max(corner => corner.X), corners.Max(corner => corner.Y));
        }

        static float AreaOf(Rect rect) => rect.Width * rect.Height;
    }

    /// <summary>
    /// Takes the first prop with this asset name, so it suits rooms that hold one of a kind. If the
    /// piece is missing, the caller fails on null.
    /// </summary>
    private static RoomProp Furniture(string asset) => RoomViewer.Instance!.GetAllProps().Find(prop => prop.Model!.AssetName == asset)!;

    [Fact]
    public void Anna_moves_in_although_she_is_done_before_the_shop_has_opened()
    {
        // Takes the current basket away as soon as there is one, which puts the game back into the
        // state before the shop has opened.
        var anna = town.Anybody("Anna").MovesIn("Cosy").Finds(() => ShopController.Basket != null).Does(() => PutsBasket(null));

        // She clicks "Done" without a basket. A second later the same basket, which ShopController
        // still holds, is put back, and furnishing must work as usual.
        anna.Clicks("Done").Waits(1).Does(() => PutsBasket(ShopController.Basket)).Places("bed_cat");

        // The home has no name, since she has not saved it.
        anna.Clicks("Back").Clicks("Leave").StandsAtHome().Does(SpeakGerman).Clicks("Comments").Sees("Zuhause").Shows("home-without-name").Clicks("Close comments");
    }

    [Fact]
    public void What_Anna_has_selected_and_listens_to_ends_when_she_leaves_the_editor_without_a_change()
    {
        var anna = town.Anybody("Anna", onPhone: true).MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();

        anna.Clicks("Furnish").Clicks("Shop").Clicks("tag_music").Clicks("Play").Finds(() => MyHomeMusicShopItemRenderer.ItemRelationCurrentlyPlaying != null);
        // The song plays on although its cell has been emptied and no longer offers "Stop". So
        // leaving the editor must end it without the help of the cell.
        anna.Shows("home-listening").Does(EmptyTheCells).DoesNotSee("Stop").ClicksFurniture("bed_cat").Finds(() => SelectedFurniture() != null);
        anna.Clicks("Back").StandsAtHome().Finds(() => SelectedFurniture() == null && MyHomeMusicShopItemRenderer.ItemRelationCurrentlyPlaying == null);

        anna.Clicks("Furnish").Clicks("Shop").Clicks("tag_music").Sees("Play");
        // Ask hands back the task that was started inside the game, and WaitsFor lets the game run
        // until that task has its result.
        Assert.True(anna.WaitsFor(anna.Ask(ASongThatStillLoadsIsToBePaid)));
    }

    /// <summary>
    /// Clicks the first song that is neither owned nor free and asks at once, without a frame in
    /// between, whether anything is still to be paid. The answer must be yes although the song is
    /// still loading. At least one such cell must be in the list.
    /// </summary>
    private static Task<bool> ASongThatStillLoadsIsToBePaid()
    {
        App.Scenes.FindAll<GenericItemRendererLoadable>().Find(cell => cell.Model is MusicItemRelation song && !song.IsOwnedOrFree())!.DispatchEvent(VYXShopItemRendererConstants.ClickEventType.MainButton);
        return new MyHomeUnownedItemsSelectorController().IsAnythingMissing(default);
    }

    /// <summary>As the list does with a cell that is scrolled out of view.</summary>
    private static Task EmptyTheCells()
    {
        App.Scenes.FindAll<MyHomeMusicShopItemRenderer>().ForEach(cell => cell.Reset());
        return Task.CompletedTask;
    }

    [Fact]
    public void Anna_dresses_and_furnishes_only_one_after_the_other()
    {
        var anna = town.Anybody("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat");

        // While she furnishes, a request for the wardrobe must lead to nothing. The half second
        // gives it time to appear if it did.
        anna.Does(() => Opens(OpenFeatureEventType.ClothShop)).Waits(0.5).DoesNotSee("My things").SavesHome("Cat house").StandsAtHome().Sees("Furnish");
        // Escape closes only the shop for VIP packages. She is still in the wardrobe, so "Furnish"
        // must stay hidden until that is closed as well.
        anna.OpensTheWardrobe().Does(() => Opens(OpenFeatureEventType.TopUpScreen)).Sees("VIP packages").Presses(Key.Escape).DoesNotSee("VIP packages").DoesNotSee("Furnish");
        anna.Clicks("Close Button").Sees("Furnish");
    }

    [Fact]
    public void Nothing_brings_Anna_into_the_home_that_she_furnishes()
    {
        var anna = town.Anybody("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();

        // She begins to furnish right after closing the wardrobe, which is itself about to bring
        // her back into the room. Three seconds later she must still be away from it.
        anna.OpensTheWardrobe().Clicks("Close Button").Clicks("Furnish").Finds(() => MyHomeModeController.IsEditing).Waits(3).Finds(() => IsAway()).Shows("home-alone");
        anna.OpensProfileOf(anna.ProfileId).Clicks("Creations").Sees("Nothing to see here yet").DoesNotSee("Create").Clicks("Close").Waits(3).Finds(() => IsAway()).Clicks("Close profile").Clicks("Back").StandsAtHome();

        // Asks for a room that exists but is switched off in both ways. Without a current room the
        // pattern does not match, and the result is false.
        static bool IsAway() => CurrentMultiplayerChatRoom.Value is { IsActive: false, Enabled: false };
    }

    /// <summary>
    /// Sets the global value from which the game takes its basket. Null stands for a shop that has
    /// not opened yet.
    /// </summary>
    private static Task PutsBasket(BasketModel? basket)
    {
        Managers.GlobalValuesManager.Set<CurrentBasket>(basket);
        return Task.CompletedTask;
    }

    private static Task SpeakGerman()
    {
        Managers.LocalizationManager.LoadLanguage("de_de");
        return Task.CompletedTask;
    }

    /// <summary>
    /// Publishes the request to open a feature as an event, without a button. So it can also be
    /// made where the screen offers none.
    /// </summary>
    private static Task Opens(OpenFeatureEventType feature)
    {
        EventBus.Instance.Publish(new OpenFeatureEvent(feature));
        return Task.CompletedTask;
    }

    /// <summary>
    /// Text is easily compared before and after a move. A piece has to be selected, or the step
    /// fails on null.
    /// </summary>
    private static string PlaceOfSelected() => CurrentMyHomeEditor.Value!.GetSelectedProp()!.Transform.Position.ToString();

    internal static UGCElement? SelectedFurniture() => CurrentMyHomeEditor.Value!.UgcSelection.SelectionModel.SelectedElement;

    /// <summary>
    /// Counts the elements of the room's model and not the props built from them, so the two can
    /// differ. The result is -1 while there is no viewer, model or list, which keeps a room that
    /// has not loaded apart from an empty one with 0.
    /// </summary>
    internal static int CountOfFurniture() => DataModels.Get<SceneData>().LastViewer?.GetModel<RoomModel>()?.Elements?.Count ?? -1;
}
