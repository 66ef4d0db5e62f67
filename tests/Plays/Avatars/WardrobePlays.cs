/*
 * Plays the wardrobe from the first click to the outfit that others see: trying on, favourites,
 * buying, saving, and what happens when the backend refuses or its answer is lost. Each play works
 * on its own Town, whose Backend can be told to fail a request. Shelves, camera, counter and
 * avatars in the room are read by the private helpers, which run in the game of the player whose
 * step calls them. Anna begins with 500 coins, so HasCoins shows what was paid: 410 means one
 * hoodie for 90.
 */
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Shops;
using Zephra.UI;

namespace Plays.Avatars;

public sealed class WardrobePlays : IDisposable
{
    private const string Hoodie = "girl_top_hoodie";
    private const string Sailor = "top_sailor";
    private const string Beret = "headwear_beret";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Of_two_things_tried_on_one_is_bought_and_one_removed_and_everybody_sees_the_outfit()
    {
        var (anna, benny) = (town.Anybody("Anna"), town.Registered("Benny"));
        var annaId = anna.ProfileId;
        var first = anna.OpensTheWardrobe().Outfit;

        anna.TriesOn("tag_top", Hoodie).Clicks("Colors").DoesNotSee("My things").Shows("wardrobe-colours").Finds(() => !CountsFavourites()).Clicks("MixColor").PointsAt("Hue").DragsBy(90f, 0f).Clicks("Favorite").Finds(CountsFavourites).Finds(LikesItAsItIs).Clicks("Favorites").Sees("Favourites").Sees("Cosy hoodie");
        anna.ClicksHisAvatar().Sees("What you are wearing").Shows("wardrobe-wearing").Clicks("Remove").DoesNotWear(Hoodie).Clicks("Put back").Wears(Hoodie);
        anna.Clicks("Reset Button").DoesNotWear(Hoodie).Sees("My things");
        Assert.Equal(first, anna.Outfit);

        anna.TriesOn("tag_top", Hoodie).Clicks("Button_Selected").DoesNotWear(Hoodie).Shows("wardrobe-taken-off");
        // Button_Selected takes off without putting anything back, unlike Reset Button: no top is
        // left at all.
        Assert.Null(anna.Ask(() => VyxAvatarModel.Active!.GetItemByType("top")?.ItemId));

        anna.TriesOn("tag_top", Hoodie).OpensTheTab("Beauty", "wardrobe_shop_beauty").TriesOn("tag_face", "eyes_cat").Shows("wardrobe-face");
        anna.Clicks("Adjust").Sees("Shape the eyes").Clicks("Use").Sees("My things").Clicks("Adjust").Sees("Shape the eyes");
        anna.Clicks("Done Button").Clicks("Show me").Sees("Buy or remove").Sees("180").DoesNotSee("Color entry").Shows("wardrobe-buy-or-remove");
        // A double click buys once, 500 - 90 = 410. The second Remove belongs to the eyes, which
        // are then missing from the outfit in the room.
        anna.DoubleClicks("Buy").Sees("Yours").HasCoins(410).Clicks("Remove", skip: 1).DoesNotSee("Done").StandsIn();

        benny.Finds(() => WearsInRoom(annaId, Hoodie) && !WearsInRoom(annaId, "eyes_cat"));
        // The portrait saved here is 64 by 64, and its path is kept to compare. A different path
        // after the restart tells that a new one was made.
        var portrait = anna.Finds(() => WearsInRoom(annaId, Hoodie)).Does(KeepASmallPortrait).Ask(() => Current.Profile!.SnapshotFaceResourcePath);
        anna.Restarts().StandsIn().Finds(() => WearsInRoom(annaId, Hoodie)).HasCoins(410);
        anna.Finds(() => Current.Profile!.SnapshotFaceResourcePath != portrait, "a portrait of today's size").Shows("wardrobe-new-portrait");
        // A fully clear picture would give 0 and a fully covered one 1, so the range asks for one
        // that is neither.
        Assert.InRange(anna.WaitsFor(anna.Ask(PaintedShareOfPortrait)), 0.3f, 0.9f);

        var saved = benny.StoredOutfitOf(anna);
        anna.ClicksProp(310).Sees("My things").TriesOn("tag_top", Sailor).Clicks("Close Button").DoesNotSee("Done").StandsIn();
        anna.Finds(() => WearsInRoom(annaId, Hoodie));
        Assert.Equal(saved, benny.StoredOutfitOf(anna));
    }

    [Fact]
    public void A_wardrobe_whose_screen_does_not_come_leads_back_to_the_room()
    {
        var anna = town.Registered("Anna").ExpectsErrors("layouts-Avatars-wardrobe", "clothes_shop");
        town.Backend.FailOnce("layouts-Avatars-wardrobe", 404);

        anna.Clicks("Clothes shop").Sees("went wrong").Waits(0.5).Picture("wardrobe-without-screen");
        anna.Clicks("OK").StandsIn().OpensTheWardrobe();
    }

    [Fact]
    public void Anna_keeps_the_hair_she_began_with_and_can_get_the_others_that_she_could_have_chosen()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().OpensTheTab("Beauty", "wardrobe_shop_beauty");
        var first = anna.Ask(() => VyxAvatarModel.Active!.GetItemByType("hair")!.ItemId!);
        // Anna's first hair can differ, and the one to buy has to be another: with girl_hair_bob
        // it is girl_hair_waves, with anything else girl_hair_bob.
        var other = first == "girl_hair_bob" ? "girl_hair_waves" : "girl_hair_bob";

        anna.TriesOn("tag_hair", other).Shows("wardrobe-hair").Clicks("BuyBtn").HasCoins(440);
        anna.Clicks("tag_face").Clicks("Eyebrows").Finds(() => HasCell("brows_slit") && !HasCell("eyes_cat")).Finds(SeesFaceFromNear).Shows("wardrobe-eyebrows");

        anna.OpensTheTab("My things", "wardrobe_owned_beauty").Clicks("tag_hair").Finds(() => HasCell(first) && HasCell(other));
    }

    [Fact]
    public void Favourites_are_paid_once_and_what_is_out_of_reach_costs_nothing()
    {
        var anna = town.Anybody("Anna", onPhone: true).OpensTheWardrobe();

        anna.Clicks("tag_shoe").Clicks("tag_jacket").Clicks("tag_bottom").TriesOn("tag_top", Hoodie).Clicks("Favorite").Shows("wardrobe-phone");
        // A click on the cell that is already worn hides its name but leaves the item on.
        anna.Clicks(Hoodie).DoesNotSee("Cosy hoodie").Wears(Hoodie);
        anna.Clicks(Sailor).Sees("Sailor blouse").Clicks("Favorite").Clicks("Favorites").Sees("185").Shows("wardrobe-favourites");
        // Hoodie at 90 and blouse at 95 made 185. With the blouse removed, two submits in one
        // frame may cost only 90 together, which leaves 410.
        anna.Clicks("Remove", skip: 1).DoesNotSee("185").ClicksTwiceInOneFrame("Buy all").DoesNotSee("Buy all").HasCoins(410).Wears(Hoodie);
        // What is bought leaves the shop's shelf, while the blouse, no longer a favourite, is
        // still for sale there.
        anna.Finds(() => FavoritesController.GetAmountOfItemsInFavoritesBasket() == 0 && HasCell(Sailor) && !HasCell(Hoodie));
        anna.OpensTheTab("My things", "wardrobe_owned_clothes_girls").Finds(() => HasCell(Hoodie)).OpensTheTab("Shop", "wardrobe_shop_clothes_girls");

        anna.Clicks("tag_top").PointsAt("top_aloha").TurnsTheWheel(-5).Waits(0.5).Clicks("top_aloha").Wears("top_aloha");
        var place = anna.Ask(() => ShelfPosition());
        anna.Clicks("BuyBtn").Finds(() => !HasCell("top_aloha")).Shows("wardrobe-after-purchase");
        // At 0 the next check would hold even for a shelf that had jumped back to its top, so it
        // has to be scrolled.
        Assert.True(place > 0);
        Assert.Equal(place, anna.Ask(() => ShelfPosition()));

        anna.TriesOn("tag_accessory", "backaccessory_wings").Clicks("Favorite").Clicks("Favorites").Clicks("Buy all").Sees("VIP");
        // The wings are for VIPs: they stay in the favourites and cost nothing, so 325 is 410 less
        // the 85 for top_aloha.
        anna.HasCoins(325).Finds(() => FavoritesController.GetAmountOfItemsInFavoritesBasket() == 1);
    }

    [Fact]
    public void A_purchase_and_a_save_that_fail_are_told_and_can_be_tried_again()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().TriesOn("tag_top", Hoodie);
        var before = anna.StoredOutfitOf(anna);

        town.Backend.Fail("purchase");
        anna.ExpectsErrors("UnknownPurchaseException", "PurchaseItemsRequest").Clicks("BuyBtn").Sees("Look among your things before you buy this again").Clicks("OK");
        // Two submits in one frame again pay once, and the failed try has cost nothing.
        // InventoryId is null on a thing that is only tried on, so the check waits until the worn
        // hoodie is the owned one.
        anna.ClicksTwiceInOneFrame("BuyBtn").HasCoins(410).Finds(() => VyxAvatarModel.Active!.GetItemByType("top")!.InventoryId != null);

        town.Backend.FailOnce("/avatars", status: 400);
        // The single refused save must leave the stored outfit as it was, even though Done was
        // clicked twice.
        anna.ExpectsErrors("Could not save", "AvatarSnapshot").DoubleClicks("Done Button").Sees("Your outfit could not be saved.").Shows("wardrobe-not-saved").Clicks("OK");
        Assert.Equal(before, anna.StoredOutfitOf(anna));

        // What she wears is all hers, so the list of it offers nothing.
        anna.ClicksHisAvatar().Sees("What you are wearing").Clicks("Done").DoesNotSee("My things").StandsIn().HasCoins(410);
        Assert.Contains(Hoodie, anna.StoredOutfitOf(anna));
    }

    [Fact]
    public void Who_buys_without_a_line_reads_what_to_do_and_pays_once()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().TriesOn("tag_top", Hoodie).ExpectsErrors("");

        town.StopBackend();
        anna.Clicks("BuyBtn").Sees("Look among your things before you buy this again").Shows("wardrobe-no-line").Clicks("OK");
        town.StartBackend();
        anna.Waits(3).Clicks("BuyBtn").HasCoins(410);
    }

    [Fact]
    public void Lost_answers_and_a_hasty_done_leave_the_outfit_that_was_chosen_last()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().TriesOn("tag_top", Hoodie);

        town.Backend.LoseAnswerOnce("purchase");
        anna.ExpectsErrors("PurchaseItemsRequest").PointsAt("BuyBtn").Does(() =>
        {
            // Both submits are sent in one step, so Done arrives while the purchase is still under
            // way. Single throws unless exactly one button has the name.
            foreach (var name in (string[])["BuyBtn", "Done Button"])
                App.Events.Submit(App.Scenes.FindAll<ButtonUI>().Single(button => button.Name == name).SceneObject);
            return Task.CompletedTask;
        });
        anna.DoesNotSee("My things").StandsIn().HasCoins(410);
        var chosen = anna.StoredOutfitOf(anna);
        Assert.Contains(Hoodie, chosen);

        foreach (var leavesByBack in (bool[])[false, true])
        {
            anna.OpensTheWardrobe().Does(() => Task.FromResult(VyxAvatarModel.Active!.RemoveTypes(["top"])));
            // Five lost answers are enough to make one save fail in her eyes. The backend has
            // carried out the change all the same, which is why the stored outfit differs from the
            // chosen one although she is told that it could not be saved.
            for (var attempt = 0; attempt < 5; attempt++)
                town.Backend.LoseAnswerOnce("/avatars");
            anna.ExpectsErrors("Could not save", "AvatarSnapshot").Clicks("Done Button").Sees("Your outfit could not be saved.").Clicks("OK");
            town.Backend.CancelOrderedFailures();
            Assert.NotEqual(chosen, anna.StoredOutfitOf(anna));
            // Either way out has to repair the stored outfit: Close Button by itself, or Reset
            // Button followed by Done.
            _ = leavesByBack ? anna.Clicks("Close Button") : anna.Clicks("Reset Button").Wears(Hoodie).Clicks("Done");
            anna.DoesNotSee("My things").StandsIn();
            Assert.Equal(chosen, anna.StoredOutfitOf(anna));
        }

        anna.OpensTheWardrobe().Does(() => Task.FromResult(VyxAvatarModel.Active!.RemoveTypes(["top"])));
        // Ten lost answers cover the save of Done and also the one by which Close Button would put
        // the old outfit back, so the notice about a different outfit appears. The next visit,
        // with answers again, sets it right.
        for (var attempt = 0; attempt < 10; attempt++)
            town.Backend.LoseAnswerOnce("/avatars");
        anna.Clicks("Done Button").Sees("Your outfit could not be saved.").Clicks("OK").Clicks("Close Button");
        anna.Sees("Others may still see you in a different outfit.").StandsIn().Shows("wardrobe-not-undone").Clicks("OK");
        town.Backend.CancelOrderedFailures();
        anna.OpensTheWardrobe().Clicks("Close Button").DoesNotSee("My things").StandsIn();
        Assert.Equal(chosen, anna.StoredOutfitOf(anna));
    }

    [Fact]
    public void New_clothes_stay_on_although_the_game_is_closed_right_after_Done()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().TriesOn("tag_top", Hoodie).Clicks("BuyBtn").HasCoins(410);

        // The restart follows Done without waiting for the room, so the save may still be on its
        // way when the game closes.
        anna.Clicks("Done Button").Restarts().StandsIn();

        Assert.Contains(Hoodie, anna.StoredOutfitOf(anna));
    }

    [Fact]
    public void A_shelf_that_did_not_come_is_not_called_empty_and_comes_with_the_next_click()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().OpensTheTab("Beauty", "wardrobe_shop_beauty").OpensTheTab("Clothes", "wardrobe_shop_clothes_girls");

        town.Backend.FailOnce("/listings", status: 400);
        anna.ExpectsErrors("istings").Clicks("tag_top").Sees("This did not load.").DoesNotSee("This shelf is empty.").Shows("wardrobe-not-loaded");
        anna.Clicks("tag_top").Finds(() => HasCell(Hoodie)).DoesNotSee("This did not load.");
    }

    [Fact]
    public void What_was_given_away_or_bought_leaves_the_shelf_after_another_shop_was_open_over_the_wardrobe()
    {
        var anna = town.Anybody("Anna");
        var annaId = anna.ProfileId;
        anna.ClosesTheGame();
        town.Backend.RaiseTo(annaId, level: 8);
        town.Backend.GrantItem(annaId, Beret);
        var dora = town.Backend.AddLookalike(annaId, "Dora");

        anna.StartsTheGame().StandsIn().OpensTheWardrobe().OpensTheTab("My things", "wardrobe_owned_clothes_girls").Clicks("tag_accessory").Finds(() => HasCell(Beret));

        // Each hidden shop that opens makes the visible one current again.
        anna.Finds(() => App.Scenes.FindAll<ShopController>().Count(shop => shop.IsInitialized) == 4);
        anna.OpensProfileOf(dora).Clicks("Give a gift").Clicks("Pick a gift").Clicks(Beret).Clicks("Send").Clicks("Give it").Has(0, Beret).Clicks("Close profile");

        anna.ClicksHisAvatar().Sees("What you are wearing").ClicksHisAvatar().DoesNotSee("What you are wearing").Finds(() => !HasCell(Beret));

        // The stage's shop opens and closes over the tried-on hoodie, and BuyBtn afterwards has to
        // act on the wardrobe's shelf, not on the one that was current in between.
        anna.OpensTheTab("Shop", "wardrobe_shop_clothes_girls").TriesOn("tag_top", Hoodie).Clicks("Profile").Clicks("Edit stage").Clicks("tag_emote").Clicks("Close profile");
        anna.Clicks("BuyBtn").Has(1, Hoodie).Finds(() => !HasCell(Hoodie));

        // The mood is bought in the stage's shop while the shelf of moods lies behind it, and that
        // shelf has to learn that it is owned.
        anna.Clicks("Create Looks Button").Clicks("tag_mood").Finds(() => HasCell("mood_sleepy")).Clicks("Profile").Clicks("Edit stage").Picks("mood_sleepy").Clicks("Save").Clicks("Show me").Clicks("Buy all").Has(1, "mood_sleepy");
        anna.Clicks("Close profile").Finds(() => CellsOf("mood_sleepy").All(item => item.IsOwned()), "no price on the mood that was bought for the stage");
    }

    /// <summary>
    /// Z grows towards the face, so -6 counts as near and -8 does not.
    /// </summary>
    private static bool SeesFaceFromNear() => App.Scenes.Find<ClothesshopCameraSwitchController>()!.CameraBoundsController.Camera.Transform.Position.Z > -7;

    private static bool HasCell(string itemId) => CellsOf(itemId).Any();

    private static IEnumerable<VYXItemRelation> CellsOf(string itemId) =>
        Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>()!.GetAllInChildren<VYX2ItemCell>().Select(cell => cell.GetItemRelation()).OfType<VYXItemRelation>().Where(item => item.ItemId == itemId);

    /// <summary>Without the colour that she has only mixed.</summary>
    private static bool LikesItAsItIs() => FavoritesController.ItemsInFavoritesList is [var favourite] && favourite.Colors.SequenceEqual(favourite.DefaultColors);

    /// <summary>
    /// The counter is a text inside the basket button. Without the button, or without a text in it,
    /// the answer is false.
    /// </summary>
    private static bool CountsFavourites() => App.Scenes.Find<BasketButton>()?.GetInChildren<TextGraphic>() is not null;

    private static float ShelfPosition() =>
        Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>()!.GetComponentById("grid")!.Get<ScrollView>()!.Content!.AnchoredPosition.Y;

    /// <summary>
    /// Takes the mean alpha of the pixels: a picture half opaque and half clear gives 0.5.
    /// </summary>
    private static async Task<float> PaintedShareOfPortrait()
    {
        using var portrait = Managers.AssetManager.LoadUgcSnapshot(Current.Profile!.SnapshotFaceResourcePath!);
        return (await portrait)!.GetPixels().Average(pixel => pixel.A);
    }

    private static Task KeepASmallPortrait() => new AvatarSavingController().SavePortrait(new Texture(64, 64));

    /// <summary>
    /// A missing link, from the room to the avatar's renderer, gives false instead of an exception,
    /// so the steps can ask again while people are still arriving. Called from Benny's steps with
    /// Anna's id it tells what he sees of her.
    /// </summary>
    private static bool WearsInRoom(string profileId, string itemId) =>
        CurrentMultiplayerChatRoom.Value?.GetAvatarTransformIfExistFromProfileId(profileId)?.GetInChildren<SkeletalAvatarRenderer>()?.GetModel() is VyxAvatarModel avatar
        && avatar.GetAllItems().Exists(item => item.ItemId == itemId);
}
