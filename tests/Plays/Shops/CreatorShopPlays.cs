/*
 * Plays the avatar creator that a newcomer meets before the first room. Clothes are tried on,
 * coloured and taken off, and the checks look at the active avatar, the creator's basket and, once
 * the profile is made, the inventory and wallet. A last play clicks through the tabs to see that
 * their pictures are there at once.
 */
using Engine;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays.Shops;

public sealed class CreatorShopPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_newcomer_tries_things_on_colours_her_top_and_takes_her_hat_off(bool onPhone)
    {
        var ann = town.Newcomer("Ann", onPhone).Clicks("Girl");

        // The striped top takes the place of the tee, as both are tops. That is why the tee is
        // missing from the outfit below and the basket counts one item, not two.
        ann.Clicks("Tops").Clicks("girl_top_tee").Clicks("girl_top_stripes").Clicks("Colors").Clicks("Swatch", skip: 9).Shows($"colors-{onPhone}").Clicks("Use");
        ann.Finds(() => VyxAvatarModel.Active!.GetAllItems().Any(item => item.ItemId == "girl_top_stripes" && item.Colors[0].ToHex() == "7FCDB3FF"));
        Assert.DoesNotContain("girl_top_tee", ann.Outfit);
        Assert.Equal(1, ann.Ask(() => BasketManager.Instance.GetBasket(BasketManager.AVATAR_CREATOR_BASKET).GetItemCount()));

        ann.Clicks("Accessories").Clicks("headwear_beanie").Shows($"hat-{onPhone}");
        Assert.Contains("headwear_beanie", ann.Outfit);
        ann.Clicks("TakeOffSelected").Finds(() => App.Scenes.FindAll<JokerPanelBase>().Count == 0);
        Assert.DoesNotContain("headwear_beanie", ann.Outfit);

        ann.Clicks("Eyes").Clicks("eyes_almond").Shows($"eyes-{onPhone}");
        // The texts change length with the language, so the open page is checked for cut-off text
        // in each of the two.
        foreach (var language in (string[])["de_de", "da_dk"])
        {
            ann.Does(() =>
            {
                Managers.LocalizationManager.LoadLanguage(language);
                return Task.CompletedTask;
            }).SeesNothingCutOff();
        }
    }

    [Fact]
    public void The_first_outfit_is_owned_in_the_chosen_colours_and_costs_nothing()
    {
        var ann = town.Newcomer("Annika").Clicks("Girl").Clicks("Tops").Clicks("girl_top_stripes").Clicks("Colors").Clicks("Swatch", skip: 9);

        // The profile must have its attributes before the inventory is asked, since the next step
        // uses the current profile's id.
        ann.Clicks("Next").Types("Annika", into: "name").Clicks("That's me!").Finds(() => MyProfile.Instance.HasAttributes);

        ann.Does(async () =>
        {
            // Reads the inventory and not the avatar, so the colour is proved for the owned item.
            // Single also fails if there is more than one top.
            var tops = await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(ServiceHelper.CurrentProfileId!, ["55"], null, default);
            Assert.Equal("7FCDB3FF", ((VYXItemRelation)Assert.Single(tops)).Colors[0].ToHex());
        });
        // The full 500 coins show that the outfit was free.
        ann.Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft) == 500);
    }

    [Fact]
    public void Every_tab_has_its_pictures_in_the_frame_of_the_click()
    {
        var ann = town.Newcomer("Ann").Clicks("Girl").Sees("Tops");

        // Clicking a tab and counting happen within one call to Ask, so pictures that only come in
        // a later frame are missed. The result is the caption of the first tab that fails, which
        // Until takes as its complaint, or null if none does.
        ann.Clicks("Skin").Until(() => ann.Ask(() =>
        {
            var tabs = App.Scenes.FindAll<ShopBrowserView>()[0].ViewModel!.ShopCategories;
            return tabs.FirstOrDefault(tab =>
            {
                tab.ExecuteOnClick!(tab);
                var cells = App.Scenes.FindAll<Vyx2.Shops.ShopItemRenderer>().Count;
                // A tab fails if it has no cells, or if cells and pictures differ in number, as
                // with 12 cells and 11 snapshots.
                return cells == 0 || App.Scenes.FindAll<SnapshotController>().Count != cells;
            })?.Category.Text;
        }));
    }
}
