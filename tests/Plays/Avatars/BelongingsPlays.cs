/*
 * Plays through what becomes of the clothes on the avatar when a player leaves the wardrobe,
 * depending on whether she owns them. Each play gets a fresh Town, which holds the players and the
 * backend, and leads Anna through a chain of steps that each start where the last one ended.
 * Things become hers by GrantItem or by buying, otherwise they are only tried on. The checks ask
 * the backend through StoredOutfitOf, since the avatar on her screen may wear more than was saved.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays.Avatars;

public sealed class BelongingsPlays : IDisposable
{
    private const string Dress = "dress_ball";
    private const string Wings = "backaccessory_wings";
    private const string Hoodie = "girl_top_hoodie";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_dress_that_was_only_tried_on_is_not_worn_after_a_look_and_a_restart_either()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().Clicks("tag_top").PointsAt("girl_top_hoodie").TurnsTheWheel(-5).Waits(0.5).Clicks(Dress).Wears(Dress);
        // The unfinished look goes to local storage under the key Looks, and the restart below has
        // to bring it back from there, so the play waits for the record first.
        anna.Clicks("Create Looks Button").Sees("tag_mood").Clicks("backdrop_candy").Finds(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!.Id, "Looks") != null).Waits(6);

        anna.Restarts().Sees("tag_mood").Wears(Dress).Clicks("Publish").Sees("Not yours yet").Clicks("Back").Sees("tag_mood");
        anna.Clicks("Close looks").Clicks("Throw it away").Sees("My things").Clicks("Done Button").Sees("Not yours yet").Clicks("Show me").Sees("Ball gown").Shows("belongings-wardrobe").Clicks("Remove").DoesNotSee("My things").StandsIn();

        Assert.DoesNotContain(Dress, anna.StoredOutfitOf(anna));
    }

    [Fact]
    public void What_comes_with_a_package_takes_the_place_of_what_was_tried_on()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().TriesOn("tag_accessory", Wings).Clicks("Done Button").Clicks("Show me").Sees("Morning wings");

        town.Backend.GrantItem(anna.ProfileId, Wings);
        // The backend alone knows of the grant until the inventory is loaded again. With the wings
        // owned nothing is left to buy, and the wardrobe closes without a further click.
        anna.Does(() => Services.Require<IManagedInventoryService>().TryReloadCachedInventory(Current.Profile!.Id!, null, default));

        anna.DoesNotSee("My things").StandsIn().Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Hard) == 10);
        Assert.Contains(Wings, anna.StoredOutfitOf(anna));
    }

    [Fact]
    public void What_is_no_longer_sold_stays_in_the_list_when_all_the_rest_is_bought()
    {
        var anna = town.Anybody("Anna").OpensTheWardrobe().TriesOn("tag_top", Hoodie);
        // The wings go straight onto the model from their item description, past the shelves, so
        // that the list gets an entry that is not for sale. Single throws unless exactly one
        // relation comes back.
        anna.Does(async () => VyxAvatarModel.Active!.AddItem((IVyxAvatarItemModel)(await Services.Require<IManagedItemDescriptionService>().GetItemRelationsAsync([Wings], default)).Single()));
        anna.Clicks("Done Button").Clicks("Show me").Sees("Morning wings").Sees("Not for sale").Clicks("Buy all").Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft) < 500).Shows("belongings-unsold");

        // Buy all has paid for the hoodie and left the wings in the list, so the second Remove is
        // the one that belongs to them.
        anna.Clicks("Remove", skip: 1).DoesNotSee("My things").StandsIn();
        Assert.Contains(Hoodie, anna.StoredOutfitOf(anna));
        Assert.DoesNotContain(Wings, anna.StoredOutfitOf(anna));
    }

    [Fact]
    public void Who_leaves_by_the_arrow_or_for_another_place_is_asked_whether_to_keep_own_things_on()
    {
        var (anna, ben) = (town.Anybody("Anna"), town.Registered("Benny").MovesIn("Cosy").Clicks("Done").Places("bed_cat"));
        town.Backend.GrantItem(anna.ProfileId, Hoodie);
        town.Backend.GrantItem(anna.ProfileId, Wings);
        anna.Restarts().StandsIn().Clicks("Dressing room").Sees("My things").TriesOn("tag_top", Hoodie);

        anna.Clicks("Close Button").Sees("Keep it on?").Shows("belongings-keep").Clicks("Change back").DoesNotSee("My things").StandsIn();
        Assert.DoesNotContain(Hoodie, anna.StoredOutfitOf(anna));

        // Escape answers neither way: the question goes, the wardrobe stays and the hoodie is
        // still on for the next way out.
        anna.Clicks("Dressing room").Sees("My things").TriesOn("tag_top", Hoodie).Clicks("Close Button").Sees("Keep it on?").Presses(Engine.Input.Key.Escape).DoesNotSee("Keep it on?");
        anna.Sees("My things").Clicks("Open HowToEarnGlintCoins Button").Clicks("Go", skip: 1).Clicks("Breakfast Quiz").Sees("Keep it on?").Shows("belongings-keep-game").Clicks("Keep it on").Clicks("Leave the quiz").StandsIn();
        Assert.Contains(Hoodie, anna.StoredOutfitOf(anna));

        anna.Clicks("Dressing room").Sees("My things").TriesOn("tag_accessory", Wings).Clicks("Create Looks Button").Sees("tag_mood").Clicks("backdrop_candy").Sees("Publish").Waits(1).Clicks("Open HowToEarnGlintCoins Button").Clicks("Go", skip: 1).Clicks("Breakfast Quiz");
        // Two questions come in a row here, first about the unfinished look and then about the
        // clothes.
        anna.Clicks("Leave").Sees("Keep it on?").Shows("belongings-keep-look").Clicks("Change back").Clicks("Leave the quiz").StandsIn();

        anna.Clicks("Dressing room").Sees("My things").TriesOn("tag_accessory", Wings).OpensProfileOf(ben.ProfileId).Clicks("Home").Sees("Keep it on?").Shows("belongings-keep-home");
        town.Backend.FailOnce("/avatars", status: 400);
        // The one ordered failure hits the save behind Keep it on. She stays in the wardrobe
        // instead of moving on, and can choose again.
        anna.ExpectsErrors("Could not save", "AvatarSnapshot").Clicks("Keep it on").Sees("Your outfit could not be saved.").Clicks("OK").Sees("My things");
        anna.OpensProfileOf(ben.ProfileId).Clicks("Home").Clicks("Change back").StandsAtHome().Sees("By Benny");
        Assert.DoesNotContain(Wings, anna.StoredOutfitOf(anna));

        anna.Clicks("Dressing room").Sees("My things").TriesOn("tag_accessory", Wings).OpensProfileOf(ben.ProfileId).Clicks("Home").Clicks("Keep it on").DoesNotSee("My things").StandsAtHome();
        Assert.Contains(Wings, anna.StoredOutfitOf(anna));
    }
}
