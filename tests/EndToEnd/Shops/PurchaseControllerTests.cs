/*
 * Buys shop items for soft currency through the purchase controller, the single-item purchase and
 * the basket, and checks what is owned and paid. The constructor brings up assets, managers and
 * services in turn, then places the basket in the global values and listens on the bus. BuyItem
 * and BuyItems return before the purchase is over, so those tests wait in End for the closing
 * event. The sums all start from the 500 coins asserted in the constructor.
 */
using EndToEnd.Net;
using Vyx2.Shops;
using Zephra.Assets;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Startup;

namespace EndToEnd.Shops;

public sealed class PurchaseControllerTests : IDisposable
{
    private readonly SignedInPlayer player = new("Anna");
    private readonly EventBus bus = new();
    private readonly List<VYXPurchaseEvent> steps = [];
    private readonly List<BuyVipGatingEvent> offers = [];
    private readonly BasketModel basket = new("clothes");

    public PurchaseControllerTests()
    {
        Managers.AssetManager = AssetManagerFactory.CreateDefault();
        Finish(Managers.AssetManager.InitializeAsync(GameConfig.Instance.AssetManager!, CancellationToken.None));
        Managers.Initialize();
        Finish(new SetupServicesStep().RunStep(CancellationToken.None));
        // Set only after Managers.Initialize, and it is this same instance that the basket test
        // fills.
        Managers.GlobalValuesManager.Set<CurrentBasket>(basket);
        bus.BindToEvent<VYXPurchaseEvent>(steps.Add);
        bus.BindToEvent<BuyVipGatingEvent>(offers.Add);
        Assert.Equal(500, Coins());
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_second_wish_is_dropped_and_each_bought_item_is_paired_with_its_listing()
    {
        var bow = Listed("10-bow");
        PurchaseController.BuyItems([Listed("10-think"), Listed("10-cry")]);
        // Comes while the first purchase is still under way, so it must be dropped, not queued.
        PurchaseController.BuyItem(bow);

        var end = End();
        // One event for the start and one for the end. A purchase of the bow would have added
        // more.
        Assert.Equal(2, steps.Count);
        Assert.Equal(["cry", "think"], end.NewlyOwnedInventoryItems!.Select(item => item.ItemId).Order());
        // Both lists must have the same order, since an item and its listing are matched by
        // position.
        Assert.Equal(end.NewlyOwnedInventoryItems!.Select(item => item.ItemId), end.UnownedShopItems!.Select(item => item.ItemId));
        // The two items cost 60 and 80, so 140 of the 500 coins are gone and the bow was not
        // charged.
        Assert.Equal(360, Coins());
    }

    /// <summary>
    /// Both sums exceed the 500 coins. The first case still yields the membership offer, which
    /// shows that this check precedes the one for money.
    /// </summary>
    [Theory]
    [InlineData("6-headwear_tophat", BuyVipGatingEventType.BUY_VIP_ITEM_NON_VIP, 510)]
    [InlineData("10-robot", BuyVipGatingEventType.NOT_ENOUGH_CURRENCY, 520)]
    public void The_membership_is_asked_for_before_the_money_and_nothing_is_paid(string listing, BuyVipGatingEventType offer, int price)
    {
        PurchaseController.BuyItems([Listed("10-backflip"), Listed(listing)]);

        // One item that cannot be bought stops the whole list: the backflip is not delivered
        // either.
        Assert.Null(End().NewlyOwnedInventoryItems);
        Assert.Equal((offer, true), (Assert.Single(offers).Type, offers[0].IsSoftCurrency));
        Assert.Equal(price, offers[0].Amount);
        Assert.Equal(500, Coins());
    }

    [Fact]
    public void What_is_sold_once_is_paid_once()
    {
        var think = Listed("10-think");
        Assert.True(Finish(PurchaseSingleItem.Execute(think, default))!.IsOwned());

        // The second call hands back the owned item without charging: 500 less 60 once is 440.
        Assert.True(Finish(PurchaseSingleItem.Execute(think, default))!.IsOwned());
        Assert.Equal(440, Coins());
    }

    [Fact]
    public void A_basket_is_bought_whole_and_only_once()
    {
        basket.AddModel(Listed("10-think"));
        basket.AddModel(Listed("10-cry"));

        Assert.Equal(2, Finish(PurchaseAllItemsInBasket.Execute())!.Count);
        // A repeated purchase yields null, and the balance below shows that the 140 coins were
        // taken once.
        Assert.Null(Finish(PurchaseAllItemsInBasket.Execute()));
        Assert.Equal(360, Coins());
    }

    private static VYXItemRelation Listed(string id) =>
        (VYXItemRelation)Finish(Services.Require<IManagedListingService>().GetSpecificListingsAsync([id], default))[0];

    /// <summary>
    /// Waits for a second event, as the first only marks the start, and returns the latest one. A
    /// purchase that never ends would keep it waiting.
    /// </summary>
    private VYXPurchaseEvent End()
    {
        Finish(Engine.App.Loop.Until(() => steps.Count > 1, default));
        return steps[^1];
    }

    private int Coins()
    {
        Finish(Services.ProfileWalletService.GetWallet(player.Session.Profile!.Id!).TrySend(default));
        return DataModels.Get<Wallet>().GetAmount(Currencies.Soft);
    }
}
