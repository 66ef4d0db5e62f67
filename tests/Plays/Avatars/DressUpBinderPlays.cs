/*
 * Drives DressUpShopToAvatarBinder by direct calls in a shop that Open builds by hand, without the
 * wardrobe's screen. The binder puts clicked items on the active avatar, takes them off and saves.
 * One player goes through three rounds that build on each other, with an item put back, one
 * removed and one bought, and each is checked against the binder or the stored outfit.
 */
using Engine;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays.Avatars;

public sealed class DressUpBinderPlays : IDisposable
{
    private readonly Town town = new();

    private static DressUpShopToAvatarBinder Binder => App.Scenes.Find<DressUpShopToAvatarBinder>()!;

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_hosted_shop_restores_what_was_replaced_and_saves_only_what_is_owned()
    {
        var anna = town.Anybody("Anna").Does(Open).Finds(() => Binder.GetModelsInUse().Count > 0);

        anna.Does(async () =>
        {
            var (hoodie, eyes) = (await Listed("girl_top_hoodie"), await Listed("eyes_cat"));
            Binder.ItemRendererClicked(eyes);
            Binder.RemoveButtonClicked(eyes);
            Binder.ItemRendererClicked(hoodie);
            // The hoodie is worn but not bought at this save. RemoveAndReplace then brings back
            // the top it had displaced, so HasChanged is false.
            Binder.SaveUGC();
            Binder.RemoveAndReplace(hoodie);
        });
        Assert.False(anna.Ask(() => Binder.HasChanged()));

        anna.Does(async () =>
        {
            var hoodie = await Listed("girl_top_hoodie");
            Binder.ItemRendererClicked(hoodie);
            Binder.RemoveButtonClicked(hoodie);
        }).Finds(() => VyxAvatarModel.Active!.GetItemByType("top") == null);
        Assert.DoesNotContain("girl_top_hoodie", anna.StoredOutfitOf(anna));

        anna.Does(async () =>
        {
            var hoodie = await Listed("girl_top_hoodie");
            Binder.ItemRendererClicked(hoodie);
            var owned = (VYXItemRelation)(await Services.Require<IManagedPurchaseService>().PurchaseItemsAsync(Current.Profile!.Id!, [hoodie], null, default))[0];
            owned.IsUsed = true;
            Binder.ItemBought(owned, hoodie);
            // The binder is gone from the scenes after this click, which is why the wait looks it
            // up by itself and allows null.
            Binder.DoneButtonClicked();
        }).Finds(() => App.Scenes.Find<DressUpShopToAvatarBinder>() == null);
        Assert.Contains("girl_top_hoodie", anna.StoredOutfitOf(anna));
    }

    private static async Task<VYXItemRelation> Listed(string itemId) =>
        (VYXItemRelation)(await Services.Require<IManagedListingService>().GetSpecificListingsAsync(["6-" + itemId], default))[0];

    private static Task Open()
    {
        var shop = new SceneObject("Shop");
        var preview = shop.AddComponent<VYX2AvatarPreview>();
        preview.AvatarRenderer = App.Resources.Load<Template>("templates/SkeletalAvatar").Instantiate(shop.Transform).Get<SkeletalAvatarRenderer>()!;
        shop.AddComponent<BuyOrRemoveController>();
        // AvatarPreview is set before Initialize. The models may come later, so the play waits
        // until GetModelsInUse has some.
        shop.AddComponent<DressUpShopToAvatarBinder>().AvatarPreview = preview;
        Binder.Initialize();
        return Task.CompletedTask;
    }
}
