/*
 * Buys an item with a double click and then exchanges diamonds for coins, checking after both that
 * the wallet shows the new amounts without being asked to refresh.
 */
using Engine;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays.Shops;

public sealed class PurchasePlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_double_click_in_the_item_panel_pays_once_and_the_wallet_follows_purchase_and_exchange_by_itself()
    {
        var ann = town.Newcomer("Ann").HasAWallet().Does(async () =>
        {
            // The basket is set before the panel opens over it.
            Managers.GlobalValuesManager.Set<CurrentBasket>(BasketManager.Instance.GetBasket("clothes"));
            var listed = await Services.Require<IManagedListingService>().GetSpecificListingsAsync(["6-girl_top_hoodie"], default);
            ClothesShopJokerPanel.Open((VYXItemRelation)listed[0]).PlaceIn(Managers.UIManager.GetLayer("Critical")!);
        });

        ann.Sees("90").Shows("item-panel").DoubleClicks("90").DoesNotSee("90");
        // One payment leaves 500 - 90 = 410, while two would leave 320.
        ann.Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft) == 410);

        ann.Does(() => DataModels.Get<Wallet>().ExchangeCurrency(Currencies.Hard, Currencies.Soft, 50, default));
        // The exchange of 50 gives 410 + 50 = 460 coins and leaves 7 of the 57 diamonds.
        ann.Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft) == 460 && DataModels.Get<Wallet>().GetAmount(Currencies.Hard) == 7);
    }
}
