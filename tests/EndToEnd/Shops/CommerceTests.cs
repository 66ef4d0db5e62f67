/*
 * Plays purchases, gifts, claims and shop pages against a backend under the test's control, which
 * can fail, lose answers or grant things behind the client's back. The constructor starts the
 * managers and sets up the services on an empty cache. Tests find things by Listed, start
 * purchases by Buy, and compare the inventory from Owned with the balance from Coins. Late
 * purchases are played by a failed purchase, then a grant on the backend, then a change of the
 * wallet. A player begins with 500 coins; a hoodie costs 90 and an ice cream 10.
 */
using EndToEnd.Net;
using Engine;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Assets;
using Zephra.Core;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;
using Zephra.Startup;
using Zephra.UI;

namespace EndToEnd.Shops;

/// <summary>Whatever fails or is clicked twice, a player is never charged without getting the thing, nor twice for it.</summary>
public sealed class CommerceTests : IDisposable
{
    private const string Clothes = "shop_vyx2_clothes";
    private const string Hoodie = "girl_top_hoodie";
    private const string IceCream = "icecream";

    private readonly SignedInPlayer player = new("Anna");
    private readonly EventBus bus = new();

    public CommerceTests()
    {
        Managers.AssetManager = AssetManagerFactory.CreateDefault();
        // The asset manager has to be ready before the managers start, and the services are set up
        // after both.
        Finish(Managers.AssetManager.InitializeAsync(GameConfig.Instance.AssetManager!, CancellationToken.None));
        Managers.Initialize();
        BeginWithEmptyCaches();
    }

    /// <summary>
    /// Looked up at each use, because the services are registered only in the constructor, after
    /// the fields are set.
    /// </summary>
    private static IManagedInventoryService Inventory => Services.Require<IManagedInventoryService>();

    /// <summary>
    /// Read from the session each time, so Owned and Buy follow when a test becomes another player.
    /// </summary>
    private string Me => player.Session.Profile!.Id!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void Before_anybody_signs_in_the_creators_shop_is_fetched_once_as_the_games_kinds()
    {
        player.Session.ClearIsLoggedIn();
        var shop = Watched.Install<IShopService>();

        var items = Listings("shop_vyx2_avatarcreator");
        // Counted after the first fetch, so that an equal count at the end shows that the second
        // one came from the cache.
        var calls = shop.Calls.Count;

        // The first set is the smaller one: the shop must hold at least these three kinds and may
        // hold more.
        Assert.Superset(
            new HashSet<Type> { typeof(VyxAvatarHairItemRelation), typeof(VyxAvatarEyesItemRelation), typeof(VyxAvatarSkinColorItemRelation) },
            items.Select(item => item.GetType()).ToHashSet());
        Assert.All(items, item => Assert.Equal(0m, item.Listing!.Price!.SalesPrice));
        Assert.Equal(items, Listings("shop_vyx2_avatarcreator"));
        Assert.Equal(calls, shop.Calls.Count);
    }

    [Fact]
    public void Who_signs_in_next_sees_nothing_of_the_colours_that_were_tried_on()
    {
        var hoodie = Listed(Hoodie);
        hoodie.Colors = [Color.Red];
        // The cache hands out the same object, so colours that are tried on stay on it until the
        // session's cache is cleared.
        Assert.Same(hoodie, Listed(Hoodie));

        ServiceLocator.GetInstance<ICacheProvider>().SessionCache.Clear();

        Assert.Equal(hoodie.DefaultColors, Listed(Hoodie).Colors);
    }

    [Fact]
    public void A_bought_hoodie_is_a_new_relation_in_the_chosen_colour_at_the_front_of_the_inventory()
    {
        // There has to be something older in the inventory, or being first in it would prove
        // nothing. Reading it now also means that the purchase has to update an inventory that is
        // already loaded.
        player.Backend.Control.GrantItem(Me, "girl_top_tee");
        Owned();
        var listed = Listed(Hoodie);
        listed.Colors = [Color.Red];

        var owned = (VYXItemRelation)Assert.Single(Finish(Buy(listed)));

        Assert.Equal([Color.Red], owned.Colors);
        Assert.Same(listed.Listing, owned.Listing);
        Assert.Same(owned, Owned()[0]);
        // A thing with colours is a relation of its own for each purchase and has no count, unlike
        // the ice cream, which counts up on one relation.
        Assert.Null(owned.InventoryRelation!.Count);
        Assert.False(listed.IsOwned());
        Assert.Equal(410, Coins());
    }

    [Fact]
    public void A_refused_purchase_changes_nothing()
    {
        var crown = Listings(Clothes).First(item => item.Listing!.IsVip);
        // Leaves 50 coins of 500, too few for a hoodie at 90.
        player.Backend.Control.Grant(Me, "soft", -450);

        Assert.Single(Assert.Throws<NotEnoughCurrencyException>(() => Finish(Buy(Listed(Hoodie)))).Items);
        Assert.Throws<UnknownPurchaseException>(() => Finish(Buy(crown)));

        Assert.Equal(50, Coins());
        Assert.Empty(Owned());
    }

    [Fact]
    public void A_purchase_that_never_gets_through_costs_nothing()
    {
        player.Backend.Control.Fail("purchase");

        // The client cannot know whether a purchase without an answer took place, so the exception
        // has to say that the items may be owned.
        Assert.True(Assert.Throws<UnknownPurchaseException>(() => Finish(Buy(Listed(Hoodie)))).MayOwnItems);

        Assert.Equal(500, Coins());
    }

    [Fact]
    public void A_double_click_pays_once_and_a_second_purchase_counts_up_even_in_another_shop()
    {
        var ice = Listed(IceCream, "shop_vyx2_icecream");

        // A quick answer could end the first purchase before the second click.
        player.Backend.Control.LoseAnswerOnce("purchase");
        // Both are started before either is finished. The second ends with an empty list and
        // without an error, and the first alone brings the item.
        var (first, second) = (Buy(ice), Buy(ice));

        Assert.Empty(Finish(second));
        var owned = Assert.Single(Finish(first));
        Assert.Equal(490, Coins());
        // The other shop sells the same item, so the purchase raises the count on the relation
        // that is already owned, which keeps its listing from the first shop.
        Assert.Same(owned, Assert.Single(Finish(Buy(Listed(IceCream, "shop_vyx2_juice")))));
        Assert.Equal(2u, Assert.Single(Owned()).InventoryRelation!.Count);
        Assert.Same(ice.Listing, owned.Listing);
    }

    [Fact]
    public void What_was_paid_arrives_although_the_caller_has_left_or_the_answer_was_lost()
    {
        var (hoodie, ice) = (Listed(Hoodie), Listed(IceCream, "shop_vyx2_icecream"));
        using var caller = new CancellationTokenSource();
        var purchase = Buy(hoodie, caller.Token);
        // Cancelled after the purchase has begun: the payment may be under way, so the item must
        // still come back.
        caller.Cancel();
        var owned = Assert.Single(Finish(purchase));

        // Each answer is lost once, yet the count goes 1, 2 and not further, so asking again does
        // not buy again.
        foreach (var count in (uint[])[1, 2])
        {
            player.Backend.Control.LoseAnswerOnce("purchase");
            Assert.Equal(count, Assert.Single(Finish(Buy(ice))).InventoryRelation!.Count);
        }

        player.Backend.Control.Fail("purchase");
        Assert.Throws<UnknownPurchaseException>(() => Finish(Buy(ice)));

        // Sorted by id, which puts the hoodie before the ice cream whatever the order of the
        // inventory.
        Assert.Equal([Hoodie, IceCream], Owned().Select(item => item.Item.Id).Order());
        Assert.Contains(owned, Owned());
    }

    [Fact]
    public void The_player_hears_of_a_purchase_that_arrives_after_he_was_told_that_it_failed()
    {
        var told = 0;
        EventBus.Instance.BindToEvent<OpenSimpleInfoPopupEvent>(_ => told++);
        var ice = Listed(IceCream, "shop_vyx2_icecream");
        // This failure is spent on one purchase; the next one goes through.
        player.Backend.Control.Fail("purchase");
        Assert.Throws<UnknownPurchaseException>(() => Finish(Buy(ice)));

        Finish(Buy(ice));
        // The wallet changes, but nothing has arrived except the second purchase, which must not
        // be taken for the failed one.
        DataModels.Get<Wallet>().SetAmount("soft", 489);
        // That nothing is told can only be checked after a fixed time, whereas an expected popup
        // is waited for with Until.
        Finish(App.Loop.Seconds(1));
        Assert.Equal(0, told);

        // The late arrival: the item is there on the backend, and the lower balance that follows
        // is the sign that something was paid.
        player.Backend.Control.GrantItem(Me, IceCream);
        DataModels.Get<Wallet>().SetAmount("soft", 479);
        Finish(App.Loop.Until(() => told > 0));
        Assert.Equal(2u, Assert.Single(Owned()).InventoryRelation!.Count);
    }

    [Fact]
    public void Who_types_hears_of_a_late_purchase_afterwards_and_can_buy_meanwhile()
    {
        var told = 0;
        EventBus.Instance.BindToEvent<OpenSimpleInfoPopupEvent>(_ => told++);
        player.Backend.Control.Fail("purchase");
        Assert.Throws<UnknownPurchaseException>(() => Finish(Buy(Listed(IceCream, "shop_vyx2_icecream"))));

        // While an input field is active the popup is held back, though the purchase has already
        // arrived. It must come once the field is left.
        RootUIContainer.ActiveInputField = (RectTransform)new SceneObject("chat", rect: true).Transform;
        player.Backend.Control.GrantItem(Me, IceCream);
        DataModels.Get<Wallet>().SetAmount("soft", 489);
        Finish(App.Loop.Seconds(1));
        Assert.Single(Finish(Buy(Listed(Hoodie))));
        Assert.Equal(0, told);

        RootUIContainer.ActiveInputField = null;
        Finish(App.Loop.Until(() => told > 0));
    }

    /// <summary>
    /// One thing that is a new relation for each purchase and one that counts up, as a late arrival
    /// is recognised in different data for each.
    /// </summary>
    [Theory]
    [InlineData(Hoodie, Clothes)]
    [InlineData(IceCream, "shop_vyx2_icecream")]
    public void A_late_purchase_that_he_gets_by_clicking_again_is_neither_paid_twice_nor_announced(string id, string shop)
    {
        var told = 0;
        EventBus.Instance.BindToEvent<OpenSimpleInfoPopupEvent>(_ => told++);
        var thing = Listed(id, shop);
        player.Backend.Control.Fail("purchase");
        Assert.Throws<UnknownPurchaseException>(() => Finish(Buy(thing)));
        // The grant takes no coins, so a balance that is still 500 shows that the second click did
        // not pay.
        player.Backend.Control.GrantItem(Me, id);

        Assert.Single(Finish(Buy(thing)));
        Assert.Equal(500, Coins());
        // The same sign that otherwise brings the popup; here the player already has the item in
        // hand, so it must stay silent.
        DataModels.Get<Wallet>().SetAmount("soft", 489);
        Finish(App.Loop.Seconds(1));

        Assert.Equal(0, told);
    }

    [Fact]
    public void Who_chose_another_colour_before_he_gets_a_late_purchase_is_told_that_it_is_the_first_one()
    {
        List<string?> told = [];
        EventBus.Instance.BindToEvent<OpenSimpleInfoPopupEvent>(popup => told.Add(popup.BodyKey));
        var hoodie = Listed(Hoodie);
        player.Backend.Control.Fail("purchase");
        Assert.Throws<UnknownPurchaseException>(() => Finish(Buy(hoodie)));
        player.Backend.Control.GrantItem(Me, Hoodie);

        // The late item has the colours of the first attempt. The second click hands over that one
        // without payment, so the player has to be told why the colour is not the one just chosen.
        hoodie.Colors = [Color.Blue];
        Assert.NotEqual(hoodie.Colors, ((VYXItemRelation)Assert.Single(Finish(Buy(hoodie)))).Colors);

        Assert.Equal(500, Coins());
        Assert.Equal("ZEP_PURCHASE_CAME_LATE", Assert.Single(told));
    }

    [Fact]
    public void A_long_inventory_whose_second_page_fails_arrives_whole_after_the_retry()
    {
        var views = new ViewManager();
        // The failed page asks for a retry in a popup, which needs a view manager and texts.
        ServiceLocator.GetInstance<IInjector>().Register<IViewManager>(views);
        ServiceLocator.GetInstance<IInjector>().Register<ILocalizationManager>(Managers.LocalizationManager);
        player.Backend.Control.GrantItem(Me, Hoodie, copies: 230);
        // Only the second call gets no page. The retry makes later calls, which are answered as
        // usual.
        Watched.Install<IProfileInventoryService>().Answer = (call, answer) => call == 2 ? Task.FromResult<InventoryPage?>(null) : answer;

        var load = Inventory.GetInventoryItemsAsync(Me, null, null, default);
        Finish(App.Loop.Until(() => Popup() is not null));
        Assert.Equal("Code: 4422", Popup()!.Body1);
        // The pages that did arrive must not be kept as if they were the whole inventory.
        Assert.False(Inventory.UserHasCachedInventory(Me, null));
        Popup()!.AcceptCommand.Execute();

        Assert.Equal(230, Finish(load).Count);

        // Searched anew at each call, and null until the view has appeared.
        static GenericPopupViewModel? Popup() => App.Scenes.FindAll<ViewModelView<GenericPopupViewModel>>().FirstOrDefault()?.ViewModel;
    }

    [Fact]
    public void A_failed_refresh_takes_nothing_away_and_a_strangers_inventory_asks_for_no_retry()
    {
        var owned = Assert.Single(Finish(Buy(Listed(Hoodie))));
        // One request is refused. The refresh must still end without an exception and leave the
        // known item in place.
        player.Backend.Control.FailOnce("inventory", 400);

        Finish(Inventory.RefreshItemsAsync(Me, [owned.InventoryRelation!.Id!], null, default));

        Assert.Equal([owned], Owned());
        // This ends by itself with an empty list, so nobody had to accept a retry.
        Assert.Empty(Finish(Inventory.GetInventoryItemsAsync(player.SignUpAnother("Benny"), null, null, default)));
    }

    [Fact]
    public void An_item_from_a_shop_keeps_its_description_when_it_is_looked_up_and_ids_cannot_lead_elsewhere()
    {
        var descriptions = Services.Require<IManagedItemDescriptionService>();
        var listed = Listed(Hoodie);

        // The id that is given twice comes back once, and the one with path characters brings
        // nothing.
        var found = Assert.Single(Finish(descriptions.GetItemRelationsFromLookUpAsync([Hoodie, "../x?y", Hoodie], default)));

        // The look-up shares the item object with the shop but has no listing, as it does not come
        // from a shop.
        Assert.Same(listed.Item, found.Item);
        Assert.Null(found.Listing);
        Assert.Empty(Finish(Services.Require<IManagedListingService>().GetSpecificListingsAsync([".."], default)));
        Assert.Empty(player.Log.Errors);
    }

    [Fact]
    public void Gifts_leave_the_givers_inventory_and_arrive_once_in_the_receivers()
    {
        var ben = player.SignUpAnother("Benny");
        var ice = Listed(IceCream, "shop_vyx2_icecream");
        var hoodie = Finish(Buy(Listed(Hoodie)))[0];
        Finish(Buy(ice));
        // The second ice cream brings the count to 2, so one can be given away and one stays.
        var ices = Finish(Buy(ice))[0];
        var gifts = Services.Require<IManagedGiftsService>();
        player.Backend.Control.RaiseTo(Me, level: 8);
        player.Backend.Control.AllowChat(Me);

        player.Backend.Control.Fail("edgegifts");
        Assert.False(Finish(gifts.GiveGift(ben, ices, "Yum", "", "sending 1", default)).Success);
        var gift = Finish(gifts.GiveGift(ben, hoodie, "For you", "", "sending 2", default)).Gift!;
        // Here the gift is made and only the answer is lost, so it must be reported as sent. Of
        // the two gifts of ice cream only this one counts, which is why one is left afterwards.
        player.Backend.Control.LoseAnswerOnce("edgegifts");
        Assert.True(Finish(gifts.GiveGift(ben, ices, "Yum", "", "sending 3", default)).Success);
        Assert.Equal(1u, Assert.Single(Owned()).InventoryRelation!.Count);
        Assert.False(Finish(gifts.OpenGift(gift.GiftId!, default)).Success);

        // The hoodie stands in the creation twice, and one element comes from no inventory at all.
        string?[] placed = [hoodie.InventoryRelation!.Id, ices.InventoryRelation!.Id, null, hoodie.InventoryRelation.Id];
        var creation = new UGCModel { Elements = [.. placed.Select(id => new EffectElementModel { InventoryId = id })] };
        // Another player's gifts cannot be asked for: the inner call throws a ServiceException,
        // while the removal leaves the creation as it is.
        Finish(GiftedItemsInUGCsUtility.RemoveItemsThatHaveBeenGiftedAway(creation, ben, default));
        Assert.Equal(placed, creation.Elements.Select(element => element.InventoryId));
        Assert.Throws<ServiceException>(() => Finish(GiftedItemsInUGCsUtility.GetInventoryIDsOfItemsThatHaveBeenGiftedAway(creation, ben, default)));
        Finish(GiftedItemsInUGCsUtility.RemoveItemsThatHaveBeenGiftedAway(creation, Me, default));
        // Both hoodies go, since the only one was given away. The ice cream stays because one is
        // left, and so does the element without an id.
        Assert.Equal(placed[1..3], creation.Elements.Select(element => element.InventoryId));

        player.Become("Benny", ben);
        // Being given a gift is not enough; the item belongs to the receiver only once it is
        // opened.
        Assert.Empty(Owned());
        Assert.True(Finish(gifts.OpenGift(gift.GiftId!, default)).Success);
        // Opening it again succeeds too, but the inventory still holds a single hoodie.
        Assert.True(Finish(gifts.OpenGift(gift.GiftId!, default)).Success);
        Assert.Equal(Hoodie, Assert.Single(Owned()).Item.Id);
    }

    [Fact]
    public void A_gift_that_has_arrived_is_told_as_sent_though_neither_its_answer_nor_the_history_comes_at_first()
    {
        var ben = player.SignUpAnother("Benny");
        var hoodie = Finish(Buy(Listed(Hoodie)))[0];
        player.Backend.Control.RaiseTo(Me, level: 8);
        player.Backend.Control.AllowChat(Me);

        // No answer to the gift itself arrives, and the first look at the history fails as well,
        // so success can only be told after asking for the history again.
        player.Backend.Control.LoseAnswers("mutation GiveGifts");
        player.Backend.Control.FailOnce("query GetGiftHistory", 400);
        var answer = Finish(Services.Require<IManagedGiftsService>().GiveGift(ben, hoodie, "For you", "", "sending 1", default));

        Assert.True(answer.Success);
        Assert.Empty(Owned());
    }

    [Fact]
    public void A_claim_is_announced_only_where_it_has_brought_an_item()
    {
        var announced = 0;
        var collects = new CollectsService(new CacheProvider(new TimeService()), bus);
        ServiceLocator.GetInstance<IInjector>().Register<ICollectsService>(collects);
        bus.BindToEvent<ClaimedRewardEvent>(_ => announced++);
        // Loads the inventory first, so the claim has to add to one that is already known.
        Owned();
        Task Claim(string guid) => Services.Require<IManagedCollectsService>().ClaimItem("level", guid, null, default);

        // An unknown claim throws and must not raise the event, so the count below stays at 1.
        Assert.Throws<NotFoundException>(() => Finish(Claim("7")));
        player.Backend.Control.AddItemCollects(Me, "level", Hoodie);
        // Fetched by force, so that the collect just added on the backend is seen and its id can
        // be claimed.
        Finish(Claim(Assert.Single(Finish(collects.GetItemCollects(forceFetch: true, default))).Guid!));

        Assert.Equal(1, announced);
        Assert.Equal(Hoodie, Assert.Single(Owned()).Item.Id);
    }

    [Fact]
    public void Pages_of_which_the_player_owns_everything_do_not_end_a_shop()
    {
        var all = Listings(Clothes);
        // With pages of 2, four owned things make the first two pages empty for a player who is
        // shown only what he lacks. The provider has to go on to the third.
        foreach (var item in all.Take(4))
            player.Backend.Control.GrantItem(Me, item.Item.Id!);
        var settings = new ShopProviderSettings { ShopLookUp = Clothes, PageSizeOverride = 2 };

        Assert.Equal(all.Skip(4), AllPages(new ShopDataProvider(settings, new ShopModel())));
        // The same shop behind the inventory: the owned things come first and are not repeated
        // among the shop's.
        Assert.Equal([.. Owned(), .. all.Skip(4)], AllPages(new InventoryAndShopDataProvider(settings, new ShopModel())));

        static List<object> AllPages(IDataProvider provider)
        {
            List<object> models = [];
            // MoveNext is a task that tells whether there is another page, so the loop needs no
            // step of its own.
            for (var pages = provider.GetEnumerator(); Finish(pages.MoveNext(default));)
                models.AddRange(pages.Current!);
            return models;
        }
    }

    private static void BeginWithEmptyCaches()
    {
        // Registered before the step runs, so that the services it sets up find the empty cache.
        ServiceLocator.GetInstance<IInjector>().Register<ICacheProvider>(new CacheProvider(new TimeService()));
        Finish(new SetupServicesStep().RunStep(CancellationToken.None));
    }

    /// <summary>
    /// Looks up the shop's id by its name, then asks for page 1 with room for 1000 listings, enough
    /// to have the tests' shops in one go.
    /// </summary>
    private static IReadOnlyList<IItemRelation> Listings(string shop) => Finish(Services.Require<IManagedListingService>()
        .GetShopListingsAsync(Finish(Services.Require<IManagedShopService>().LookUpShop(shop, null, default)).Id!, null, 1, 1000, default));

    /// <summary>
    /// Throws if the shop has no such item or has it twice.
    /// </summary>
    private static VYXItemRelation Listed(string id, string shop = Clothes) => (VYXItemRelation)Listings(shop).Single(item => item.Item.Id == id);

    /// <summary>
    /// Returns the running task, so that a test can cancel it, overlap two of them or catch how it
    /// fails.
    /// </summary>
    private Task<IReadOnlyList<IItemRelation>> Buy(IItemRelation item, CancellationToken ct = default) =>
        Services.Require<IManagedPurchaseService>().PurchaseItemsAsync(Me, [item], null, ct);

    private IReadOnlyList<IItemRelation> Owned() => Finish(Inventory.GetInventoryItemsAsync(Me, null, null, default));

    private int Coins()
    {
        // Asks the backend first, because tests set the wallet in memory by hand and that amount
        // would prove nothing about what was paid.
        Finish(Services.ProfileWalletService.GetWallet(Me).TrySend(default));
        return DataModels.Get<Wallet>().GetAmount(Currencies.Soft);
    }
}
