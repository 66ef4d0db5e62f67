/*
 * Covers looks in the wardrobe, saved and put on again, and the wardrobe of somebody whose avatar
 * has no items. Both plays set up state behind the screen, by GrantItem or SetCache, and then go
 * on by clicks.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Zephra.Core;
using Zephra.Creations;

namespace Plays.Avatars;

public sealed class LooksPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_saved_look_puts_on_what_its_owner_has_and_can_be_taken_off_again()
    {
        var anna = town.Anybody("Anna");
        town.Backend.GrantItem(anna.ProfileId, "girl_top_hoodie");
        anna.Restarts().StandsIn().Does(() =>
        {
            Managers.LocalizationManager.LoadLanguage("de_de");
            return Task.CompletedTask;
        });

        anna.Clicks("Dressing room").Sees("Meine Sachen").TriesOn("tag_top", "girl_top_hoodie").OpensTheTab("Laden", "wardrobe_shop_clothes_girls");
        anna.TriesOn("tag_accessory", "backaccessory_wings").Shows("wardrobe-de").ClicksHisAvatar().Sees("Das hast du an").Shows("wardrobe-wearing-de");
        anna.MakesALook("Sonntag", PrivacyStatusStrings.Private).Clicks("Reset Button").DoesNotWear("girl_top_hoodie");
        var first = anna.Outfit;

        // The look was made with hoodie and wings on, but the wings were only tried on, so Preview
        // leaves them out.
        anna.OpensTheTab("Looks", "wardrobe_looks").Sees("Sonntag").Clicks("Preview Button").Wears("girl_top_hoodie").DoesNotWear("backaccessory_wings").Shows("wardrobe-looks-de");
        anna.Clicks("Unwear").DoesNotWear("girl_top_hoodie");
        // The outfit in first was read after Reset Button and before Preview, so Unwear has to
        // undo the look completely.
        Assert.Equal(first, anna.Outfit);
    }

    [Fact]
    public void An_avatar_that_cannot_be_fetched_is_not_dressed()
    {
        var anna = town.Anybody("Anna").Does(() =>
        {
            // A model without items, marked as complete, is what the wardrobe finds in the cache
            // for her.
            AvatarModelHelper.SetCache(Current.Profile!.Id!, new VyxAvatarModel { InventoryCompleted = true });
            return Task.CompletedTask;
        });

        anna.Clicks("Clothes shop").Sees("Your avatar is not here yet.").Clicks("OK").DoesNotSee("My things").StandsIn();
    }
}
