/*
 * Plays the shop behind the mirror, where clothes are tried on, coloured, marked as favourites and
 * bought for diamonds. VyxAvatarModel.Active is the avatar being dressed in the shop, while
 * StoredOutfitOf tells what was saved, and much of what is checked is when the first becomes the
 * second. The ways out matter for this: finishing with Done, closing with the arrow, or leaving
 * for another place, where things bought but not yet saved bring up the question whether to keep
 * them on.
 */
using Engine;
using Engine.Input;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Shops;

namespace Plays.Shops;

public sealed class DiamondShopPlays : IDisposable
{
    private const int Mirror = 700;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Anna_marks_colours_and_buys_one_of_two_things_and_wears_it_in_the_plaza()
    {
        var anna = town.Shopper("Anna");
        // Read before shopping, because the price is checked later as a difference to this
        // balance.
        var diamonds = town.Backend.BalanceOf(anna.ProfileId, Currencies.Hard);

        anna.OpensWithProp(Mirror).Sees("finest things").Shows("diamond-gender").Clicks("Girls").Sees("My things").Finds(() => VyxAvatarModel.Active != null).Shows("diamond-shop");
        anna.TriesOn("tag_top", "top_dino").Clicks("Swatch", skip: 4).Shows("diamond-colours");
        // Proves that the click on the swatch recoloured the selected item and did not just mark a
        // colour.
        anna.Finds(() => Selection.Item is VYXItemRelation item && !item.Colors.SequenceEqual(item.DefaultColors));
        anna.Finds(() => !CountsFavourites()).Clicks("Favorite").Finds(CountsFavourites).Clicks("Favorites Button").Sees("Favourites").Sees("Buy all").Shows("diamond-favourites").Clicks("Close list");
        // Opens and closes the profile over the shop, which must not lose the favourites.
        anna.Clicks("Profile").Clicks("Edit stage").Clicks("tag_emote").Clicks("Close profile").Finds(CountsFavourites);
        anna.TriesOn("tag_jacket", "jacket_biker").Clicks("RecolourBtn").DoesNotSee("Reset Button").Sees("Swatch").Shows("diamond-recolour").Clicks("Use").DoesNotSee("Swatch");
        anna.ClicksAt(270, 300).Sees("What you are wearing").Shows("diamond-wearing").Clicks("Close list");

        // The 9 is the price of both things together: 4 for the dinosaur top and 5 for the jacket.
        anna.Clicks("Done Button").Clicks("Show me").Sees("Buy or remove").Sees("9").Shows("diamond-buy-or-remove");
        // Notes the second entry before the popup closes. Remove below takes out one entry, and
        // the comparison with the stored outfit expects this second one to be left and bought.
        var bought = anna.Ask(() => App.Scenes.Find<BuyOrRemovePopup>()!.ViewModel!.Models[1].ItemRelation.ItemId!);
        anna.Clicks("Remove").Finds(() => App.Scenes.Find<BuyOrRemovePopup>()!.ViewModel!.Models.Count == 1).Clicks("Buy all").Sees("World Map").StandsIn();

        Assert.Equal([bought], anna.StoredOutfitOf(anna).Intersect(["top_dino", "jacket_biker"]));
        // Only the thing that was kept is paid for. Of 20 diamonds, the top would leave 16 and the
        // jacket 15.
        var left = diamonds - (bought == "top_dino" ? 4 : 5);
        anna.Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Hard) == left);
    }

    [Fact]
    public void A_girl_looks_at_the_boys_things_shapes_a_pair_of_eyes_and_leaves_as_she_came()
    {
        var anna = town.Anybody("Anna", onPhone: true);
        var own = anna.StoredOutfitOf(anna);

        anna.OpensWithProp(Mirror).Clicks("Boys").Sees("My things").Finds(() => VyxAvatarModel.Active != null).TriesOn("tag_top", "boy_top_rocket").DoesNotSee("dress_ball");
        // Reset undresses the selected top, and with nothing selected the swatches go too.
        anna.Sees("Swatch").Shows("diamond-high").Clicks("Reset Button").DoesNotWear("boy_top_rocket").DoesNotSee("Swatch");
        anna.Clicks("Beauty").Sees("hair_mohawk").TriesOn("tag_face", "eyes_starry").Clicks("FacePartAdjustmentBtn").Sees("Size slider").Shows("diamond-sliders");
        anna.Clicks("Close Button").Sees("World Map").StandsIn();
        Assert.Equal(own, anna.StoredOutfitOf(anna));

        // The dress is not hers, so the filter for her own things must hide it.
        anna.OpensWithProp(Mirror).Clicks("Girls").Sees("dress_ball").Clicks("My things").DoesNotSee("dress_ball").Shows("diamond-mine").Presses(Key.Escape).Sees("World Map");
    }

    [Fact]
    public void Who_buys_at_the_mirror_and_leaves_by_the_arrow_or_for_another_place_is_asked_whether_to_keep_it_on()
    {
        const string Skates = "girl_shoe_skates", Dino = "top_dino", Jacket = "jacket_biker";
        var anna = town.Shopper("Anna").OpensWithProp(Mirror).Clicks("Girls").TriesOn("tag_shoe", Skates).Clicks("BuyBtn").Finds(() => WearsOwn(Skates));

        anna.Clicks("Close Button").Sees("Keep it on?").Shows("diamond-keep").Clicks("Change back").Sees("World Map").StandsIn();
        // Changing back affects only what is worn. The skates stay owned, which is why the next
        // visit finds them under My things.
        Assert.DoesNotContain(Skates, anna.StoredOutfitOf(anna));

        // Escape answers neither way: the question goes and the shop stays open, so the arrow has
        // to ask again.
        anna.OpensWithProp(Mirror).Clicks("Girls").Clicks("My things").TriesOn("tag_shoe", Skates).Clicks("Close Button").Sees("Keep it on?").Presses(Key.Escape).DoesNotSee("Keep it on?");
        anna.Sees("My things").Clicks("Close Button").Clicks("Keep it on").Sees("World Map").StandsIn();
        Assert.Contains(Skates, anna.StoredOutfitOf(anna));

        // Ten more diamonds cover the top for 4 and the jacket for 5 that are bought below.
        town.Backend.Grant(anna.ProfileId, Currencies.Hard, 10);
        anna.OpensWithProp(Mirror).Clicks("Girls").TriesOn("tag_top", Dino).Clicks("BuyBtn").Finds(() => WearsOwn(Dino));
        anna.Clicks("Open HowToEarnFame Button").Sees("Go shopping").Shows("diamond-fame");
        // Today's goals open on top of the shop, so the avatar is still dressed after Escape. The
        // second Go leads to a quiz in another place, and there the question appears.
        anna.Clicks("Open HowToEarnGlintCoins Button").Clicks("Go").Sees("Today’s goals").Presses(Key.Escape).DoesNotSee("Today’s goals").Finds(() => WearsOwn(Dino));
        anna.Clicks("Open HowToEarnGlintCoins Button").Clicks("Go", skip: 1).Clicks("Breakfast Quiz").Clicks("Keep it on").Clicks("Leave the quiz").StandsIn();
        Assert.Contains(Dino, anna.StoredOutfitOf(anna));

        anna.OpensWithProp(Mirror).Clicks("Girls").TriesOn("tag_jacket", Jacket).Clicks("BuyBtn").Finds(() => WearsOwn(Jacket));
        // The first request to store the avatar fails and the game restarts right after Done, yet
        // the jacket must be in the stored outfit.
        town.Backend.FailOnce("/avatars");
        anna.Clicks("Done Button").Restarts().StandsIn();
        Assert.Contains(Jacket, anna.StoredOutfitOf(anna));

        // Being worn is not enough, since things are also worn while they are only tried on; the
        // item must be owned too.
        static bool WearsOwn(string itemId) => VyxAvatarModel.Active!.GetAllItems().Exists(item => item is VYXItemRelation thing && thing.ItemId == itemId && thing.IsOwned());
    }

    /// <summary>
    /// Tests whether the counter is there, not the number in it.
    /// </summary>
    private static bool CountsFavourites() => App.Scenes.FindByName("Favorites Counter Textfield") is not null;
}
