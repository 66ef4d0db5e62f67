/*
 * Runs the mobile purchase path against a local backend, with FakeStore in the place of the
 * phone's store. StartTheGame wires a fresh bus, store wrapper and payment services around the one
 * FakeStore, so calling it again acts as a restart that keeps unconfirmed payments. Buy loads the
 * catalogue and opens the store's dialog, the test answers it, and the loop then runs until the
 * backend's reply has closed the purchase or raised a popup. Results are read from the wallet,
 * from Pending and from the popup names gathered over all starts.
 */
using EndToEnd.Net;
using Engine;
using LocalBackend;
using Zephra.Core;
using Zephra.Shops;

namespace EndToEnd.Shops;

public sealed class PhoneStoreTests : IDisposable
{
    private readonly SignedInPlayer player = new("Anna", new BackendSettings { DaysOfSale = 31 });
    private readonly FakeStore store = new();
    private readonly List<string> popups = [];
    private PaymentsService orders = null!;
    private IAPServiceMobile service = null!;

    public PhoneStoreTests()
    {
        player.Backend.Control.Register(player.ProfileId);
        player.Session.Profile!.SetCulture("en-GB");
        StartTheGame();
    }

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("android")]
    [InlineData("ios")]
    public void A_paid_purchase_is_delivered_and_closed_in_the_store(string phone)
    {
        StartTheGame(phone);
        Buy("6002");
        // Deferring leaves the dialog open, so the payment that follows belongs to the same
        // purchase.
        store.Defer();
        store.Pay();

        Finish(App.Loop.Until(() => store.Pending.Count == 0));
        // The player starts with 500 coins and this package brings 600.
        Assert.Equal(1100, Coins());
        Assert.Equal([nameof(PurchaseDeferredNotificationEvent)], popups);
    }

    [Fact]
    public void A_refusal_without_a_reason_keeps_the_purchase_for_the_next_start()
    {
        Buy("6002");
        // The backend turns down the next callback, so no coins arrive and the store must go on
        // holding the receipt.
        player.Backend.Control.FailOnce("callback", 400);
        store.Pay();
        Finish(App.Loop.Until(() => popups.Contains(nameof(PaymentRetryLaterPopupOpenEvent))));
        Assert.Equal((500, 1), (Coins(), store.Pending.Count));

        // The new services know nothing of the payment. Loading the catalogue starts the store
        // again, and its Initialize replays the pending receipt.
        StartTheGame();
        Catalogue();

        Finish(App.Loop.Until(() => store.Pending.Count == 0));
        Assert.Equal(1100, Coins());
    }

    [Fact]
    public void A_receipt_whose_answer_was_lost_is_shown_again_and_brings_nothing_more()
    {
        Buy("6002");
        // The backend handles the callback but its reply is lost, so the receipt has to be sent
        // twice. A second credit would give 1700 coins instead of 1100.
        player.Backend.Control.LoseAnswerOnce("callback");
        store.Pay();

        Finish(App.Loop.Until(() => store.Pending.Count == 0));
        Assert.Equal(1100, Coins());
        Assert.Empty(popups);
    }

    [Fact]
    public void A_subscription_is_closed_at_once_and_begins_when_the_store_tells_the_backend()
    {
        Buy("6050");
        var receipt = store.Pay();
        // No frame has run since Pay, so the purchase was closed within that call, without waiting
        // for the backend. That is why no subscription is active yet.
        Assert.Empty(store.Pending);
        Assert.Null(Finish(new SubscriptionService().GetActiveSubscription(default)));

        // Here the test speaks for the store and reports the payment, using the payload that Pay
        // returned.
        Finish(orders.CallbackPaymentOrder(receipt, "SUCCESS", "", "1", default));

        Assert.Equal("6050", Finish(new GetActiveSubscriptionRequest().Send(default))!.ContentId);
    }

    [Theory]
    [InlineData(PurchaseFailureReason.PaymentDeclined, nameof(PaymentDeclinedPopupOpenEvent))]
    [InlineData(PurchaseFailureReason.Unknown, nameof(PaymentUnknownMobileErrorPopupOpenEvent))]
    [InlineData(PurchaseFailureReason.UserCancelled, null)]
    public void The_player_hears_of_every_failure_but_his_own_cancelling(PurchaseFailureReason reason, string? popup)
    {
        Buy("2002");
        store.Refuse(reason);

        // SingleOrDefault gives null for an empty list and throws on two entries, so the cancelled
        // case demands no popup and the other cases exactly one.
        Assert.Equal(popup, popups.SingleOrDefault());
    }

    [Fact]
    public void The_store_is_not_asked_for_money_that_cannot_be_tied_to_its_order()
    {
        StartTheGame("ios");
        store.CanTagPurchases = false;

        // The purchase must stop before InitiatePurchase is reached, otherwise a dialog would be
        // open.
        Assert.Throws<ServiceException>(() => Buy("2002"));
        Assert.False(store.IsAsking);
    }

    [Fact]
    public void The_prices_are_those_that_the_store_will_charge_also_after_it_has_failed_to_start_once()
    {
        store.FailsToStart = true;
        // The same service is used again below, so a failed start must not be remembered as final.
        Assert.Throws<StoreException>(Catalogue);
        store.FailsToStart = false;
        // Lacks holds store ids, while the records are looked up by game product id: "vyx2-2010"
        // here is "2010" there.
        store.Lacks.Add("vyx2-2010");

        var records = Catalogue().ToDictionary(record => record.GameProductId);

        Assert.DoesNotContain("2010", records.Keys);
        // Without a sale there is no original cost. With one, the player pays the 3 shells of the
        // sale product and sees 4.99 as the former price.
        Assert.Equal(("4.99 shells", null), (records["6010"].Cost.Formatted, records["6010"].Sale.OriginalCost));
        Assert.Equal(("3 shells", "4.99 shells"), (records["14010"].Cost.Formatted, records["14010"].Sale.OriginalCost));
    }

    /// <summary>
    /// Store and popups are shared between starts, whereas the bus is new, so handlers of an
    /// earlier start hear nothing of events raised on the later one.
    /// </summary>
    private void StartTheGame(string phone = "android")
    {
        var bus = new EventBus();
        MobileIAPStore wrapper = phone == "ios" ? new AppleIAPStore(store, bus) : new AndroidIAPStore(store, bus);
        orders = new PaymentsService(bus);
        service = new IAPServiceMobile(wrapper, orders);
        bus.BindToEvent<PurchaseSucceededEvent>(new PurchaseSucceededEventHandler(orders, wrapper, bus).Execute);
        bus.BindToEvent<PurchaseFailedEvent>(new PurchaseFailedEventHandler(wrapper, bus).Execute);
        Note<PurchaseDeferredNotificationEvent>();
        Note<PaymentRetryLaterPopupOpenEvent>();
        Note<PaymentDeclinedPopupOpenEvent>();
        Note<PaymentUnknownMobileErrorPopupOpenEvent>();

        void Note<T>()
            where T : EventBase => bus.BindToEvent<T>(_ => popups.Add(typeof(T).Name));
    }

    /// <summary>
    /// SetupPackages works on the very list that is returned: it drops what the store lacks and
    /// puts in the store's prices. It also starts the store, so it has to come before a purchase.
    /// </summary>
    private List<PackageData> Catalogue()
    {
        var records = Finish(new OfferService(new TimeService()).GetAllPackages(default));
        Finish(service.SetupPackages(records, default));
        return records;
    }

    private void Buy(string id)
    {
        // Single throws if the product is not on offer or is listed twice, so a wrong id fails
        // here and not in the store.
        var record = Catalogue().Single(record => record.GameProductId == id);
        Finish(service.Purchase(new Package(id, record.Id, record.StoreId), default));
    }

    /// <summary>
    /// The request refreshes the shared Wallet model, and the amount is then read from there.
    /// Without it the test would see an old balance.
    /// </summary>
    private int Coins()
    {
        Finish(new GetWalletRequest(player.ProfileId).TrySend(default));
        return DataModels.Get<Wallet>().GetAmount(Currencies.Soft);
    }
}
