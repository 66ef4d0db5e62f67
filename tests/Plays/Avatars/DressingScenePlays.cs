/*
 * Goes through the scenes ClothesShop and DressingRoom with one shopper, to show that a purchase
 * lasts from one to the other, while the outfit is stored by Done Button and not by Close Button.
 * Enters changes the scene from code and hands back the same player for the next steps.
 */
using Vyx2.Avatars;
using Zephra.Core;

namespace Plays.Avatars;

/// <summary>No button leads to these scenes yet.</summary>
public sealed class DressingScenePlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void What_Anna_buys_in_the_clothes_shop_she_finds_in_the_dressing_room()
    {
        var anna = Enters(town.Shopper("Anna"), "ClothesShop");

        anna.TriesOn("tag_top", "top_dino").Clicks("Favorite").Clicks("RecolourBtn").Sees("Swatch").Clicks("Use").DoesNotSee("Swatch").Shows("scene-clothes-shop");
        anna.Clicks("BuyBtn").Finds(() => VyxAvatarModel.Active!.GetItemByType("top")!.InventoryId != null);
        anna.Clicks("Beauty").Sees("tag_hair").Clicks("Close Button").Sees("Say something nice").StandsIn();
        Assert.DoesNotContain("top_dino", anna.StoredOutfitOf(anna));

        Enters(anna, "DressingRoom").TriesOn("tag_top", "top_dino").DoesNotSee("Create Looks Button").Shows("scene-dressing-room");
        anna.Clicks("Done Button").Sees("Say something nice").StandsIn();
        Assert.Contains("top_dino", anna.StoredOutfitOf(anna));
    }

    /// <summary>
    /// ChangeTo is only the start of the change, so the tag and an initialized preview are awaited
    /// before anything is tried on.
    /// </summary>
    private static Player Enters(Player player, string scene) => player.Does(() =>
    {
        Managers.SceneManager.ChangeTo(scene, reloadIfSameAsCurrent: false);
        return Task.CompletedTask;
    }).Sees("tag_top").Finds(() => SkeletalAvatarPreview.Instance?.IsInitialized == true);
}
