/*
 * Plays the campaign's fitting room, where a girl's and a boy's set are tried on, recoloured and
 * paid for with real money in the browser. Props in the room open the screen, and the checks
 * compare its preview avatar with the stored outfit, the inventory and the saved colours. One play
 * follows a registered player through the payment until her things arrive; the other shows that a
 * guest is sent to register first. Wears is the common step that checks the preview and hands the
 * player on for the next click.
 */
using Engine;
using Engine.Input;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays.Shops;

public sealed class CampaignWardrobePlays : IDisposable
{
    /// <summary>
    /// Both numbers are props that open the same fitting room through OpensWithProp.
    /// </summary>
    private const int Showcase = 710;
    private const int PetOnShow = 720;

    private readonly Town town = new();

    /// <summary>
    /// Searched anew at each read, since the screen is opened and closed several times in a play.
    /// It is null while the screen is closed, in spite of the exclamation mark.
    /// </summary>
    private static CampaignFittingRoom Room => App.Scenes.Find<CampaignFittingRoom>()!;

    public void Dispose() => town.Dispose();

    [Fact]
    public void Anna_tries_on_both_sets_and_gets_the_wings_in_the_colours_that_she_saw()
    {
        var anna = town.Registered("Anna");
        // Kept for the comparison after Leave, which proves that trying things on does not change
        // the stored outfit.
        var own = anna.StoredOutfitOf(anna);

        Wears(anna.OpensWithProp(Showcase).Sees("45 play money").Sees("for girls come with a year"), "dress_ball").Finds(() => Room.Pets.Transform.ChildCount == 2).Shows("campaign-girl");
        Wears(anna.Clicks("girl_headwear_crown"), "girl_headwear_crown", false);
        Wears(anna.Clicks("Boy").Sees("for boys"), "boy_top_rocket").Shows("campaign-boy");
        Wears(anna, "shoe_maryjanes", false).Clicks("Leave").StandsIn();
        Assert.Equal(own, anna.StoredOutfitOf(anna));

        Wears(anna.OpensWithProp(PetOnShow), "dress_ball").Clicks("Colour it", skip: 2).Clicks("Swatch", skip: 4).Shows("campaign-colours").Clicks("Use");
        var colours = anna.Ask(() => ColorHelper.ColorsToString(((VYXItemRelation)Room.AvatarPreview.AvatarModel!.GetItemByType("backaccessory")!).Colors));
        // The chosen colours must differ from the defaults, or the later check of the delivered
        // wings would also pass for uncoloured ones.
        Assert.NotEqual(colours, anna.Ask(() => ColorHelper.ColorsToString(((VYXItemRelation)Room.AvatarPreview.AvatarModel!.GetItemByType("backaccessory")!).DefaultColors)));
        Wears(Wears(anna.Clicks("Boy"), "boy_top_rocket").Clicks("Girl"), "dress_ball");

        anna.Clicks("45 play money").GoesToTheBrowser().Says("1 year of VIP").Answer("confirm");
        anna.Sees("on their way").Clicks("OK").Clicks("Hooray!").Sees("Your new things").Sees("Colour it").Clicks("claim").DoesNotSee("Your new things");
        // Until goes on while it is given a complaint and ends on null. OwnedWings gives null
        // before the delivery, which does not equal the chosen colours, so the play waits for
        // wings in just those colours.
        anna.Until(() => anna.WaitsFor(anna.Ask(OwnedWings)) == colours ? null : "has not got her wings in her colours");
        Assert.Single(anna.OpenedPages);

        anna.ResizesTheWindow(540, 960).OpensWithProp(Showcase).Sees("6 play money").Sees("Diamond package").Sees("Yours").DoesNotSee("Year of VIP").Finds(() => Room.Pets.Transform.ChildCount == 2).Shows("campaign-member");
        // The first click on the bunny hides the pets and the second brings them back.
        anna.Clicks("pet_bunny").Finds(() => !Room.Pets.AreVisible).Shows("campaign-pets-out").Clicks("pet_bunny").Finds(() => Room.Pets.AreVisible).Presses(Key.Escape).StandsIn();
        anna.Clicks("VIP shop").Sees("Yours: 6 of 6").Shows("vip-packages-owned").Clicks("Coins and diamonds").Sees("Yours: 6 of 6").ResizesTheWindow(1280, 720).Shows("vip-top-ups-owned");
    }

    [Fact]
    public void A_guest_takes_back_her_colours_and_is_asked_to_register_before_she_buys()
    {
        var dora = town.Newcomer("Dora").SignsUp().StandsIn();

        Wears(dora.OpensWithProp(Showcase).Clicks("Girl"), "dress_ball").Clicks("Colour it", skip: 2).Clicks("Swatch", skip: 4).Clicks("Use").Finds(() => HasStoredColours());
        dora.Clicks("Start again").Finds(() => !HasStoredColours());
        // Owned items may keep colours of their own; those not owned must be back in their
        // defaults after starting again.
        Wears(dora, "dress_ball").Finds(() => Room.AvatarPreview.AvatarModel!.GetAllItems().OfType<VYXItemRelation>().All(item => item.IsOwned() || item.Colors.SequenceEqual(item.DefaultColors)));
        // Asking to buy closes the fitting room, so Room turns null, and no payment page may have
        // been opened.
        dora.ResizesTheWindow(900, 900).Shows("campaign-square").Clicks("45 play money").Finds(() => Room == null).StandsIn().Sees("Choose a name and a password first");
        Assert.Empty(dora.OpenedPages);
    }

    private static bool HasStoredColours() =>
        ServiceLocator.GetInstance<IStorageService>().TryLoad(CampaignItemHelper.DIAMOND_ITEMS_COLOR_CHANGES_KEY + "backaccessory_wings", out string _);

    /// <summary>
    /// With the screen closed or no avatar loaded, the left side is null, which equals neither true
    /// nor false. So a missing preview does not pass as "off" either.
    /// </summary>
    private static Player Wears(Player player, string itemId, bool isWorn = true) => player.Finds(
        () => Room?.AvatarPreview.AvatarModel?.GetAllItems().Exists(item => item.ItemId == itemId) == isWorn, $"that {itemId} is {(isWorn ? "on" : "off")}");

    /// <summary>
    /// Gives the colours of the wings in the inventory as text, or null if the player has none.
    /// </summary>
    private static async Task<string?> OwnedWings() =>
        (await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(Current.Profile!.Id!, null, null, default))
        .OfType<VYXItemRelation>().Where(item => item.ItemId == "backaccessory_wings").Select(item => ColorHelper.ColorsToString(item.Colors)).FirstOrDefault();
}
