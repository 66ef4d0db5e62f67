using System.Numerics;
using Engine;
using Engine.Input;
using Vyx2.Account;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;

namespace Plays.Creations;

public sealed class HomePlays : IDisposable
{
    private const int DoorId = 10;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Ben_walks_about_in_the_home_that_Anna_has_furnished_and_loves_it()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));

        anna.MovesIn("Cosy").Sees("Done").Shows("home-first-furniture").Clicks("Done").Places("bed_cat").Shows("home-editor");
        anna.PointsAt("rug_heart").DragsBy(-600, 150).Finds(() => CountOfFurniture() == 2);
        anna.SavesHome("A little house for a hundred sleepy cats").StandsAtHome().Sees("hundred sleepy cats").Waits(1).Shows("home");
        anna.Clicks("World Map").Finds(() => Managers.UIManager.GetFirstInstanceOf<WorldMapPopup>()?.GetComponentById("map-home") is { Visible: true }).Shows("home-on-map").Clicks("CloseButton").DoesNotSee("Where to?");

        ben.OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().Sees("By Anna").ClicksFloor(0, 0).SeesStanding(ben, 0, 0, within: 0.5f);
        ben.Clicks("Love this home").Sees("Take the love back").Clicks("Comments").Sees("Press Enter to send it.").Waits(1).Shows("home-visited");
        ben.Clicks("Close comments").DoesNotSee("Press Enter to send it.");

        anna.Clicks("Furnish").Sees("Tea table").PointsAtFurniture("bed_cat").DragsBy(40, 20).Finds(() => CurrentMyHomeEditor.Value!.GetSelectedProp() != null).Places("table_tea").Clicks("Save").Clicks("Publish").StandsAtHome();
        ben.Finds(() => RoomViewer.Instance is MyHomeViewer && RoomViewer.Instance.GetModel<RoomModel>() is { Elements.Count: 3 }).StandsAtHome().Sees("By Anna").ClicksProp(DoorId).StandsIn();

        ben.OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().Sees("By Anna").ExpectsErrors("roomNotFound");
        town.Backend.Block(anna.ProfileId, ben.ProfileId);
        ben.StandsIn().Sees("The visit is over").Shows("home-closed").Clicks("OK");
        Assert.Single(ben.Log, line => line.Contains("roomNotFound", StringComparison.Ordinal));
        ben.OpensProfileOf(anna.ProfileId).Clicks("Home").Sees("Nobody opens the door").Clicks("OK");
    }

    [Fact]
    public void Furnishing_that_was_not_saved_goes_on_after_the_program_was_killed_and_what_is_tried_on_is_paid_before_it_stays()
    {
        var anna = town.Registered("Anna").MovesIn("Seaside").Clicks("Done").Places("bed_cat").SavesHome("By the sea").StandsAtHome();

        anna.Clicks("Furnish").Clicks("Shop").Places("chair_toast").Waits(1).Shows("home-colours");
        anna.Finds(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, "MyHome") != null).Restarts();
        anna.Sees("Save").Finds(() => DataModels.Get<SceneData>().LastViewer!.GetModel<RoomModel>()!.Elements!.Count == 2 && new MyHomeUnownedItemsSelectorController().IsAnythingMissing(default) is { IsCompletedSuccessfully: true, Result: true }).Waits(1).Shows("home-again");

        anna.Clicks("Back").Clicks("Save").Sees("Your home looks great!").Clicks("Show me").Waits(1).Shows("home-unowned");
        anna.Clicks("Buy all").Sees("What is your home called?").Restarts();
        anna.Sees("Save").Finds(() => DataModels.Get<SceneData>().LastViewer!.GetModel<RoomModel>()!.Elements!.Count == 2).Waits(1).Clicks("Save").Sees("What is your home called?");
        town.Backend.LoseAnswerOnce("/content");
        anna.Clicks("Publish").StandsAtHome().HasCoins(450);
        Assert.Single(town.Backend.CreationsOf(anna.ProfileId), creation => creation.Type == "MyHome");
    }

    [Fact]
    public void A_home_whose_changes_were_stored_without_an_answer_can_still_be_entered()
    {
        var anna = town.Registered("Anna").ExpectsErrors("UpdateUGCRequest", "ordered").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome().Restarts().StandsAtHome();

        anna.Clicks("Furnish").Places("table_tea").Clicks("Save").Sees("What is your home called?");
        town.Backend.LoseAnswers("/content");
        anna.Clicks("Publish").Sees("There is no connection right now").Clicks("OK").Clicks("Back").Clicks("Leave").StandsAtHome();
        town.Backend.CancelOrderedFailures();

        // The store has the table that she has given up. What she sees when she saves is what counts.
        anna.Clicks("Furnish").Finds(() => MyHomeModeController.IsEditing).Clicks("Save").Clicks("Publish").StandsAtHome().Finds(() => CountOfFurniture() == 1);
        anna.Restarts().StandsAtHome().Finds(() => CountOfFurniture() == 1);
    }

    [Fact]
    public void Who_leaves_his_furnishing_for_a_game_is_asked_and_goes_on_where_his_session_ended()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();

        anna.Clicks("Furnish").Places("table_tea").Clicks("Open HowToEarnGlintCoins Button").Sees("Play games").Clicks("Go").Clicks("Breakfast Quiz").Sees("Leave without saving?").Shows("home-leave-for-game");
        anna.Presses(Key.Escape).DoesNotSee("Leave without saving?").Finds(() => MyHomeModeController.IsEditing && CountOfFurniture() == 2);

        anna.Finds(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, "MyHome") != null).Does(() => ReturnsWithoutHisEditor()).StandsAtHome();
        anna.Clicks("Furnish").Finds(() => MyHomeModeController.IsEditing && CountOfFurniture() == 2);
    }

    /// <summary>As after a session that has ended.</summary>
    private static async Task ReturnsWithoutHisEditor()
    {
        CurrentMyHomeEditor.Value!.Destroy();
        await App.Loop.NextFrame();
        await new RoomJoiner().Return();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_home_that_was_saved_stays_saved_after_a_restart(bool furnished)
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done");
        if (furnished)
            anna.Places("bed_cat");

        anna.SavesHome("Cat house").StandsAtHome().ClicksProp(DoorId).StandsIn();
        Assert.Null(anna.Ask(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, "MyHome")));
        anna.Restarts().StandsIn().DoesNotSee("Save");
    }

    [Fact]
    public void A_home_is_entered_as_it_was_saved_though_the_store_does_not_describe_it()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();

        anna.Clicks("Furnish").Places("table_tea").Clicks("Save").Sees("What is your home called?").ExpectsErrors("GetUGCInfoFederationRequest");
        town.Backend.FailOnce("federationgateway", 400);
        anna.Clicks("Publish").StandsAtHome().Finds(() => CountOfFurniture() == 2);
    }

    [Fact]
    public void Anna_sits_down_on_a_chair_that_stands_at_her_table()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("chair_heart").Places("table_tea").Does(() => PutsTheTableBeforeTheChair()).SavesHome("Tea house").StandsAtHome();

        anna.ClicksFurniture("chair_heart").SeesPlaying(anna, "sit").Waits(1).Shows("home-at-table");
    }

    [Fact]
    public void Anna_and_Ben_sit_side_by_side_on_her_sofa_and_she_can_still_move_it()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        town.Backend.GrantItem(anna.ProfileId, "sofa_cloud");
        anna.Restarts().StandsIn().MovesIn("Cosy").Clicks("Done").Places("sofa_cloud").SavesHome("Cloud house").StandsAtHome().ClicksFurniture("sofa_cloud").SeesPlaying(anna, "sit");

        ben.OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().SeesPlaying(anna, "sit").Finds(() => FreeSeat() != null).ClicksProp(ben.Ask(FreeSeat)!.Value).SeesPlaying(ben, "sit").Waits(1).Shows("home-sofa");
        anna.SeesPlaying(ben, "sit").SeesStanding(ben, ben.Place.X, ben.Place.Z);
        Assert.InRange(Vector3.Distance(anna.Place, ben.Place), 0.7f, 0.9f);

        anna.Clicks("Furnish").Sees("Tea table").ClicksFurniture("sofa_cloud").Finds(() => SelectedFurniture() != null);
    }

    private static int? FreeSeat() => RoomViewer.Instance!.GetAllProps().Find(prop => prop.Model!.AssetName == "sofa_cloud")?.GetAllInChildren<RoomProp>().Find(seat => seat is { IsInteractive: true, IsUsable: true })?.Id;

    [Fact]
    public void Who_was_at_home_last_comes_home_again_once_his_home_answers()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();
        var home = town.Backend.CreationsOf(anna.ProfileId).Single(creation => creation.Type == "MyHome").Id;
        anna.ClosesTheGame();

        town.Backend.Fail($"/content/{home}");
        anna.ExpectsErrors("GetUGCInfoRequest").StartsTheGame().Sees("Something went wrong").Clicks("Try again").StandsAtHome();
    }

    /// <summary>The front of new furniture is at its right.</summary>
    private static Task PutsTheTableBeforeTheChair()
    {
        var furniture = RoomViewer.Instance!.GetAllProps();
        furniture.Find(prop => prop.Model!.AssetName == "chair_heart")!.Transform.LocalPosition = new(-0.5f, 0f, 0.5f);
        furniture.Find(prop => prop.Model!.AssetName == "table_tea")!.Transform.LocalPosition = new(1f, 0f, 0f);
        return Task.CompletedTask;
    }

    [Fact]
    public void Furniture_is_dragged_and_flipped_and_moves_out_only_when_the_next_home_is_ready()
    {
        var anna = town.Registered("Anna", onPhone: true).MovesIn("Cosy").Clicks("Done").Places("bed_cat").Waits(1).Shows("home-phone");

        var place = anna.Ask(PlaceOfBed);
        anna.Clicks("Flip Button").Waits(0.3).PointsAtFurniture("bed_cat").DragsBy(-60, 40).Waits(0.3).Shows("home-dragged");
        Assert.NotEqual(place, anna.Ask(PlaceOfBed));

        anna.Clicks("tag_music").Clicks("Shop").Clicks("tag_music").Clicks("song_lullaby").Waits(1).Shows("home-song");
        anna.SavesHome("Cat house").StandsAtHome().Sees("Cat house").Waits(0.5).Shows("home-phone-lived-in");

        town.Backend.FailOnce("/content", status: 400);
        anna.ExpectsErrors("MyHomeEditor.ResetLayout", "UpdateUGCRequest", "400").Clicks("Furnish").Clicks("Another style").Clicks("Seaside").Clicks("Move in").Clicks("Yes");
        anna.Sees("Your new home isn't ready").Clicks("OK").Finds(() => CountOfFurniture() == 2).Shows("home-moved-back");
        anna.Clicks("Another style").Clicks("Seaside").Clicks("Move in").Clicks("Yes").Finds(() => CountOfFurniture() == 0).Waits(1).Shows("home-moved");
    }

    [Fact]
    public void Who_cannot_move_to_another_style_has_his_unsaved_furnishing_back()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome().Clicks("Furnish").Places("table_tea");

        town.Backend.FailOnce("/content", status: 400);
        anna.ExpectsErrors("MyHomeEditor.ResetLayout", "UpdateUGCRequest", "400").Clicks("Another style").Clicks("Seaside").Clicks("Move in").Clicks("Yes");
        anna.Sees("Your new home isn't ready").Clicks("OK").Waits(2).Finds(() => CountOfFurniture() == 2).Waits(6).Restarts().Sees("Save").Finds(() => CountOfFurniture() == 2);
    }

    [Fact]
    public void Who_wants_to_live_in_the_home_that_he_furnishes_does_so()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome().Clicks("Furnish").Places("table_tea");

        anna.OpensProfileOf(anna.ProfileId).Clicks("Home").Clicks("Leave").StandsAtHome().Finds(() => CountOfFurniture() == 1);
    }

    [Fact]
    public void Who_was_interrupted_while_moving_in_has_his_furniture_already()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Sees("Done");
        town.Backend.FailOnce("/content", status: 400);
        anna.ExpectsErrors("CreateUGCRequest", "FirstHome", "400").Clicks("Done").Clicks("OK").StandsIn().Clicks("World map").Clicks("My home").Clicks("Cosy").Clicks("Move in").Places("bed_cat");
    }

    [Fact]
    public void Guests_hear_nothing_of_a_home_that_is_saved_as_it_was()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();
        var visited = ben.OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().Sees("By Anna").Ask(() => LastChatRoomRequest.Value!.ResourceName);

        anna.Clicks("Furnish").Clicks("Save").Clicks("Publish").StandsAtHome();
        Assert.Equal(visited, ben.Waits(4).Ask(() => LastChatRoomRequest.Value!.ResourceName));
    }

    [Fact]
    public void A_home_gets_its_new_name_at_the_second_try()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome().Clicks("Furnish");

        town.Backend.FailOnce("/content", status: 400);
        anna.ExpectsErrors("UpdateUGCRequest", "400").Clicks("Save").Types("Dog house", into: "Cat house").Clicks("Publish").Clicks("OK").Clicks("Save").Clicks("Publish").StandsAtHome();
        anna.Restarts().StandsAtHome().Sees("Dog house");
    }

    [Fact]
    public void A_table_that_arrives_while_the_bed_is_dragged_stands_beside_it()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").PointsAtFurniture("bed_cat").Does(() => HoldsTheBedUntilATableArrives());

        var gap = anna.Ask(GapBetweenBedAndTable);
        Assert.True(gap.X > -0.01f || gap.Z > -0.01f, $"The table stands in the bed: {gap}");
    }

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
        return Vector3.Abs(bed.Center - table.Center) - bed.Extents - table.Extents;
    }

    private static RoomProp Furniture(string asset) => RoomViewer.Instance!.GetAllProps().Find(prop => prop.Model!.AssetName == asset)!;

    [Fact]
    public void A_guest_finishes_his_comment_before_the_furnished_home_loads()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.MovesIn("Cosy").Clicks("Done").Places("bed_cat");
        ben.OpensProfileOf(anna.ProfileId).Waits(2).Clicks("Home").StandsAtHome().Sees("By Anna");
        anna.SavesHome("Cat house").StandsAtHome();
        ben.Sees("Cat house").StandsAtHome().Clicks("Comments").Types("Where did you buy", into: "Write something nice");

        anna.Clicks("Furnish").Places("table_tea").Clicks("Save").Clicks("Publish").StandsAtHome();
        ben.Waits(10).Sees("Where did you buy").Presses(Key.Enter).Clicks("Close comments").Finds(() => RoomViewer.Instance?.GetModel<RoomModel>() is { Elements.Count: 2 });
    }

    [Fact]
    public void Anna_moves_in_although_she_is_done_before_the_shop_has_opened()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Finds(() => ShopController.Basket != null).Does(() => PutsBasket(null));

        anna.Clicks("Done").Waits(1).Does(() => PutsBasket(ShopController.Basket)).Places("bed_cat");
    }

    [Fact]
    public void What_Anna_has_selected_and_listens_to_ends_when_she_leaves_the_editor_without_a_change()
    {
        var anna = town.Registered("Anna", onPhone: true).MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();

        anna.Clicks("Furnish").Clicks("Shop").Clicks("tag_music").Clicks("Play").Finds(() => MyHomeMusicShopItemRenderer.ItemRelationCurrentlyPlaying != null);
        anna.PointsAt("Stop").TurnsTheWheel(-10).DoesNotSee("Stop").ClicksFurniture("bed_cat").Finds(() => SelectedFurniture() != null).Shows("home-listening");
        anna.Clicks("Back").StandsAtHome().Finds(() => SelectedFurniture() == null && MyHomeMusicShopItemRenderer.ItemRelationCurrentlyPlaying == null);
    }

    [Fact]
    public void Who_leaves_her_furnishing_without_a_line_is_told_and_at_home_again_once_there_is_one()
    {
        var anna = town.Registered("Anna").ExpectsErrors("").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome().Clicks("Furnish").Sees("Another style");

        town.StopBackend();
        anna.Clicks("Back").Sees("No connection");
        town.StartBackend();

        anna.StandsAtHome().DoesNotSee("No connection").ClicksFloor(0, 0).SeesStanding(anna, 0, 0, within: 0.5f);
    }

    [Fact]
    public void Ben_comes_back_from_his_page_into_the_home_that_Anna_has_furnished_meanwhile()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();
        ben.OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().BeginsAPage();

        anna.Clicks("Furnish").Places("table_tea").Clicks("Save").Clicks("Publish").StandsAtHome();

        ben.Clicks("Back").StandsAtHome().Finds(() => CountOfFurniture() == 2);
    }

    [Fact]
    public void Anna_dresses_and_furnishes_only_one_after_the_other()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat");

        anna.Does(() => Opens(OpenFeatureEventType.ClothShop)).Waits(0.5).DoesNotSee("My things").SavesHome("Cat house").StandsAtHome().Sees("Furnish");
        anna.OpensTheWardrobe().Does(() => Opens(OpenFeatureEventType.TopUpScreen)).Sees("VIP packages").Presses(Key.Escape).DoesNotSee("VIP packages").DoesNotSee("Furnish");
        anna.Clicks("Close Button").Sees("Furnish");
    }

    [Fact]
    public void Nothing_brings_Anna_into_the_home_that_she_furnishes()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();

        anna.OpensTheWardrobe().Clicks("Close Button").Clicks("Furnish").Finds(() => MyHomeModeController.IsEditing).Waits(3).Finds(() => IsAway()).Shows("home-alone");
        anna.OpensProfileOf(anna.ProfileId).Clicks("Creations").Sees("Nothing here yet").Clicks("Close").Waits(3).Finds(() => IsAway()).Clicks("Close profile").Clicks("Back").StandsAtHome();

        static bool IsAway() => CurrentMultiplayerChatRoom.Value is { IsActive: false, Enabled: false };
    }

    [Fact]
    public void What_was_dyed_and_a_song_that_was_bought_are_after_a_restart_as_before()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();

        anna.Clicks("Furnish").Clicks("Shop").Places("chair_toast").Does(() => DyesIt()).Clicks("tag_music").Clicks("song_rain").Waits(1).Finds(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, "MyHome") != null).Waits(6).Restarts();
        anna.Sees("Save").Finds(() => CountOfFurniture() == 3).Waits(1).Clicks("Save").Clicks("Show me").Clicks("Buy all").Clicks("Publish").StandsAtHome();
        Assert.True(anna.WaitsFor(anna.Ask(() => HasABlueChair())));

        anna.Restarts().StandsAtHome().Clicks("Furnish").Waits(2).Clicks("Back").DoesNotSee("Leave without saving?").StandsAtHome();
    }

    /// <summary>One of those that everybody can pick.</summary>
    private static Color Blue => Color.FromBytes(0x72, 0x9F, 0xE9);

    private static Task DyesIt()
    {
        var chair = CurrentMyHomeEditor.Value!.GetSelectedProp()!.Model!.ItemRelation!;
        chair.Colors = [Blue];
        return Task.CompletedTask;
    }

    private static async Task<bool> HasABlueChair() =>
        (await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(Current.Profile!.Id!, null, null, default))
            .OfType<VYXItemRelation>().Any(item => item.ItemId == "chair_toast" && item.Colors is [var color] && color == Blue);

    [Fact]
    public void A_forged_home_costs_at_most_itself()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.ExpectsErrors("that is not his").Does(ForgeAHome);
        town.Backend.ShowUnchecked(town.Backend.CreationsOf(anna.ProfileId)[^1].Id);

        ben.ExpectsErrors("Failed to load prop", "MyHomeViewer", "PGCDownloadingInfoBase", "TryGetUgcSnapshot").OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().Sees("Mine!");
        ben.Finds(() => RoomViewer.Instance!.RoomScene!.Name == "home_cosy" && CountOfFurniture() > 1000 && RoomViewer.Instance.GetAllProps().Count < 250 && RoomViewer.Instance.GetAllProps().All(IsAtHome)).Waits(1).Shows("home-forged");
        ben.ClicksProp(DoorId).StandsIn();

        anna.Does(() => StoreAHome([1, 2, 3]));
        town.Backend.ShowUnchecked(town.Backend.CreationsOf(anna.ProfileId)[^1].Id);
        ben.ExpectsErrors("parsing failed", "ChatRoomManager").OpensProfileOf(anna.ProfileId).Clicks("Home").Clicks("Try again").StandsIn();
    }

    private static Task PutsBasket(BasketModel? basket)
    {
        Managers.GlobalValuesManager.Set<CurrentBasket>(basket);
        return Task.CompletedTask;
    }

    private static Task Opens(OpenFeatureEventType feature)
    {
        EventBus.Instance.Publish(new OpenFeatureEvent(feature));
        return Task.CompletedTask;
    }

    private static Task ForgeAHome()
    {
        string[] assets = ["bench", "vyx2_my_home_shop", "spinner_fullscreen", "no such thing", "../seed/wallet"];
        var forged = new RoomModel { Name = "x", Template = "basic_vip_club", Elements = [] };
        for (var i = 0; i < 2000; i++)
        {
            forged.Elements.Add(new PropModel
            {
                AssetName = assets[i % assets.Length], InventoryId = $"{i}", Id = i % 7, Position = new(float.NaN, 1e30f, i), Scale = new(1e20f), Colors = ["red", ""],
                InteractionOptions = [new InteractionOption { Actions = [new GoToRoomAction { Name = "basic_beach" }] }], DefaultInteractionOption = 99, MaxUsers = -5, Animation = "no",
            });
        }

        return StoreAHome(new RoomModelSerializerV3().SerializeModel(forged));
    }

    private static async Task StoreAHome(byte[] content)
    {
        var record = new PgcData { Content = content, Texts = [], InternalDataType = UGCViewer.PgcIdentifier, Version = 3 };
        List<PgcUploadingResource> files = [new(record.ToBson(), "", UGCViewer.PgcIdentifier)];
        var stored = await Services.UgcService!.CreateUgcAsync(Current.Profile!.Id!, "MyHome", "Mine!", "Private", null, "snapshot", files, default);
        MyProfile.Instance.Attributes!.SetDefaultMyHome(stored!.Id);
        await MyProfile.Instance.SaveAttributesAdditionalData(default);
    }

    private static bool IsAtHome(RoomProp prop) => prop.GetBounds().Size.Length() < 20f && prop.Transform.Position.Length() < 20f;

    private static string PlaceOfBed() => CurrentMyHomeEditor.Value!.GetSelectedProp()!.Transform.Position.ToString();

    private static UGCElement? SelectedFurniture() => CurrentMyHomeEditor.Value!.UgcSelection.SelectionModel.SelectedElement;

    private static int CountOfFurniture() => DataModels.Get<SceneData>().LastViewer!.GetModel<RoomModel>()!.Elements!.Count;
}
