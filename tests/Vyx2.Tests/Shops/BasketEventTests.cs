/*
 * Buys baskets through a fake purchase service and checks what the event handler makes of the
 * outcome. The constructor records quest and gate events, puts the fake shop in the service
 * registry, subscribes the handler and fills the wallet, so each test only has to fill the basket
 * and finish the purchase. A purchase that succeeds has to yield quest events and an empty basket;
 * one that fails has to keep the items and yield either a gate or a message.
 */
using Vyx2.Quests;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Tests.Shops;

public sealed class BasketEventTests : FlowFixture
{
    private readonly FakeShop shop = new();
    private readonly BasketModel basket = new("clothes");
    private readonly List<string> quests;
    private readonly List<(BuyVipGatingEventType, bool, decimal?)> gates;

    public BasketEventTests()
    {
        quests = Record<DailyQuestClientProgressEvent, string>(e => e.Type);
        gates = Record<BuyVipGatingEvent, (BuyVipGatingEventType, bool, decimal?)>(e => (e.Type, e.IsSoftCurrency, e.Amount));
        Services.Instance.Add(shop, typeof(IManagedPurchaseService));
        EventBus.Instance.Subscribe<BasketEventHandlerOverride>();
        // The cases below are worked out against these 100 coins: two items at 60 exceed them, two
        // at 40 or at 10 do not.
        DataModels.Get<Wallet>().SetAmount("soft", 100);
    }

    [Fact]
    public void Daily_quests_count_each_kind_of_thing_that_was_bought()
    {
        basket.AddModel(Item(10, isVip: true, "153"));
        basket.AddModel(Item(10, isVip: false, "73", "168"));

        Finish(basket.BuyAllItems(default));

        Assert.True(basket.IsEmpty());
        // The list is compared whole and in order: two items were bought, yet each quest type is
        // told once for the basket.
        Assert.Equal(
            ["random_daily_buy_something", "random_daily_buy_clothes", "random_daily_buy_vip_clothes", "random_daily_buy_vip_item", "random_daily_buy_furniture"],
            quests);
    }

    /// <summary>
    /// With a VIP item and no membership the VIP gate comes first, even at 2 × 40 = 80, which the
    /// wallet covers; the amount is then 0. Members, and baskets without VIP items, get the
    /// currency gate with the full price of 2 × 60 = 120, not the missing 20.
    /// </summary>
    [Theory]
    [InlineData(true, false, 60, BuyVipGatingEventType.BUY_VIP_ITEM_NON_VIP, 120)]
    [InlineData(true, false, 40, BuyVipGatingEventType.BUY_VIP_ITEM_NON_VIP, 0)]
    [InlineData(true, true, 60, BuyVipGatingEventType.NOT_ENOUGH_CURRENCY, 120)]
    [InlineData(false, false, 60, BuyVipGatingEventType.NOT_ENOUGH_CURRENCY, 120)]
    public void Who_cannot_buy_a_basket_is_offered_what_he_lacks(bool isVipItem, bool isMember, int price, BuyVipGatingEventType gate, int amount)
    {
        if (isMember)
            Player.Membership = new Membership { LastTierExpiry = DateTimeOffset.MaxValue };
        FailToBuyTwo(price, isVipItem);

        var (type, isSoft, needed) = Assert.Single(gates);
        // A gate without an amount would throw here, so even the case that needs no coins has to
        // carry 0 and not null.
        Assert.Equal((gate, amount), (type, (int)needed!.Value));
        Assert.Equal(amount > 0, isSoft);
        Assert.Equal(2, basket.GetItemCount());
        Assert.Empty(Messages);
    }

    [Fact]
    public void Who_seems_to_have_enough_hears_that_he_has_not()
    {
        FailToBuyTwo(price: 10, isVip: false);
        Assert.Equal(["VYX2_SHOP_NOTENOUGHMONEY_TEXT"], Messages);
        Assert.Empty(gates);
    }

    private static VYXItemRelation Item(int price, bool isVip, params string[] tags) =>
        new(new ItemDescription { Id = Guid.NewGuid().ToString(), Tags = [.. tags.Select(id => new ItemTag { Id = id })] })
        {
            Listing = new ItemListing { Price = new ListingPrice { Currency = "soft", SalesPrice = price }, IsVip = isVip },
        };

    private void FailToBuyTwo(int price, bool isVip)
    {
        // The shop refuses at any price, so the outcome depends on the basket, the wallet and the
        // membership, not on what the fake adds up.
        shop.Failure = new NotEnoughCurrencyException("soft");
        basket.AddModel(Item(price, isVip));
        basket.AddModel(Item(price, isVip: false));
        Finish(basket.BuyAllItems(default));
        RunFrames(3);
    }

    private sealed class FakeShop : ServiceBase, IManagedPurchaseService
    {
        public PurchaseException? Failure { get; set; }

        public Task PurchaseItemsAsyncNoUpdate(string profileId, IReadOnlyList<IItemRelation> items, string? gameId, CancellationToken token) =>
            throw new NotSupportedException();

        public Task<IReadOnlyList<IItemRelation>> PurchaseItemsAsync(
            string profileId, IReadOnlyList<IItemRelation> items, string? gameId, CancellationToken token) =>
            Failure is null ? Task.FromResult<IReadOnlyList<IItemRelation>>(items) : Task.FromException<IReadOnlyList<IItemRelation>>(Failure);
    }
}
