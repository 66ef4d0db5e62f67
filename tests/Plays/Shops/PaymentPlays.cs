/*
 * Plays through paying with play money: offers, checkout pages, delivery, subscriptions, gifts and
 * the end of a VIP's time. A purchase starts with a click in the game, GoesToTheBrowser then loads
 * the next page the game opened, and the answer given there comes back to the game as notices,
 * coins and things. The backend's clock is moved by hand, and a running game is told of it by
 * LearnsTheTime. Tests about greetings and the welcome offer build their own Town with
 * greetsPlayers, the others use the shared field. The private helpers at the end either drive a
 * player or read the state of his game for Finds, Ask and Until.
 */
using System.Text.RegularExpressions;
using Engine;
using Engine.Input;
using Engine.UI;
using Vyx2.Avatars;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays.Shops;

public sealed partial class PaymentPlays : IDisposable
{
    /// <summary>
    /// The checkout page says this in English even after the shop was switched to Germany and shows
    /// its prices in Spieltaler.
    /// </summary>
    private const string PlayMoney = "This is play money. Nothing is charged.";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_VIP_is_told_when_her_time_is_over_also_while_she_plays()
    {
        using var greeting = new Town(greetsPlayers: true);
        var ella = greeting.Registered("Ella");
        // One day of VIP and a clock moved on by two days while the game is closed, so her time
        // has run out before she starts again.
        greeting.Backend.GrantVip(ella.ProfileId, TimeSpan.FromDays(1));
        ella.ClosesTheGame();
        greeting.Backend.AdvanceClock(TimeSpan.FromDays(2));

        Shows(ella.StartsTheGame().Sees("Your days this month").Presses(Key.Escape).Sees("Your VIP time is over"), "vip-ended").Clicks("Stay a VIP").Sees("1 month").Clicks("Close");
        // Until goes on while its function returns a complaint and ends on null. Escape is pressed
        // on each try, because more than one greeting may still be waiting.
        ella.Until(() => ella.Presses(Key.Escape).Ask(() => InitialPopupsProcess.IsDone) ? null : "is still being greeted");

        greeting.Backend.GrantVip(ella.ProfileId, TimeSpan.FromMinutes(2));
        // The grant is made at the backend only, so the game has to ask for the membership before
        // it knows the new end.
        ella.Does(static () => Controllers.Get<MembershipController>().UpdateCurrentUserMembership(default)).Waits(2).DoesNotSee("Your VIP time is over");

        // It was renewed meanwhile, as subscriptions are.
        greeting.Backend.GrantVip(ella.ProfileId, TimeSpan.FromMinutes(2));
        // The game has been told of the first two minutes only. At the backend the two grants add
        // up to four, so after three minutes she is still a member, and the game has to find that
        // out instead of announcing the end.
        greeting.Backend.AdvanceClock(TimeSpan.FromMinutes(3));
        ella.LearnsTheTime().Waits(4).DoesNotSee("Your VIP time is over").Finds(() => DataModels.Get<UserSession>().Profile!.IsMember);

        // Six minutes have now passed against the four that were granted, so this time the notice
        // is right.
        greeting.Backend.AdvanceClock(TimeSpan.FromMinutes(3));
        ella.LearnsTheTime().Sees("Your VIP time is over").Clicks("OK").DoesNotSee("Your VIP time is over");
    }

    [Fact]
    public void A_new_player_finds_the_welcome_offer_again_and_gets_it_although_no_notice_reaches_her()
    {
        using var greeting = new Town(greetsPlayers: true);
        var ella = ComesOnHerSecondDay(greeting);

        Shows(ella.Sees("Welcome offer").Sees("5d 23h"), "welcome-offer").ClicksAt(40, 400).DoesNotSee("14 days of VIP");
        ella.Until(() => ella.Presses(Key.Escape).Ask(() => InitialPopupsProcess.IsDone) ? null : "is still being greeted");
        Shows(ella.Sees("WelcomeOfferButton"), "welcome-button").Clicks("WelcomeOfferButton").Sees("14 days of VIP").Does(() =>
        {
            var buy = App.Scenes.FindAll<Button>().Single(button => button.Name == "Buy").SceneObject;
            // Both submits come in one callback, with no frame between them, so the second arrives
            // before the popup can close. The count of opened pages at the end shows whether it
            // was ignored.
            App.Events.Submit(buy);
            App.Events.Submit(buy);
            return Task.CompletedTask;
        });
        var checkout = ella.GoesToTheBrowser().Says("Welcome offer");
        ella.Sees("WelcomeOfferButton").Does(() =>
        {
            // The line is cut before the payment is confirmed, so that no notice of it can arrive.
            // The return to the window below is what makes the game look for itself.
            EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.DISCONNECT));
            return Task.CompletedTask;
        });

        checkout.Answer("confirm").Says("Thank you");
        ella.ComesBackToTheWindow().Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft) >= 800).DoesNotSee("Welcome offer");
        Assert.Single(ella.OpenedPages);
    }

    [Fact]
    public void The_welcome_offer_goes_when_its_time_is_over()
    {
        using var greeting = new Town(greetsPlayers: true);
        var ella = ComesOnHerSecondDay(greeting).Sees("Welcome offer");

        // Eight days are more than the 5d 23h that the offer has left on her second day.
        greeting.Backend.AdvanceClock(TimeSpan.FromDays(8));

        ella.LearnsTheTime().DoesNotSee("Welcome offer");
    }

    [Fact]
    public void Anna_thinks_twice_buys_a_month_subscribes_and_unsubscribes()
    {
        var anna = town.Registered("Anna").ExpectsErrors("RefreshTokenRequest");

        Shows(OpensTheShop(anna).Sees("14 play money").Finds(() => ShowsPicture("starlight_campaign_preview_girl")), "vip-packages");
        // Sorted before comparing, so the order in which the campaign lists its items does not
        // matter.
        Assert.Equal(["backaccessory_wings", "boy_bottom_joggers", "boy_headwear_crown", "boy_top_rocket"], anna.WaitsFor(anna.Ask(WhatABoyMannequinWears)).Order());
        anna.Clicks("Boy").Finds(() => ShowsPicture("starlight_campaign_preview_boy"));
        // The choice of Boy holds when she changes the tab. The top-up for VIPs is refused inside
        // the game, so it adds nothing to the opened pages counted below.
        Shows(anna.Clicks("Coins and diamonds").Sees("Platinum").Finds(() => ShowsPicture("starlight_campaign_preview_boy")), "vip-top-ups").Clicks("4 play money").Sees("This one is for VIPs").Clicks("Back");
        anna.DoesNotSee("This one is for VIPs").Clicks("VIP packages").Clicks("5 play money");
        anna.GoesToTheBrowser().Says(PlayMoney).Says("1 month of VIP").Answer("cancel").Says("Nothing was bought");
        anna.DoesNotSee("VIP packages");

        // The shop shows the girl again, so the choice of Boy lasts only while it is open.
        var checkout = OpensTheShop(anna).Finds(() => ShowsPicture("starlight_campaign_preview_girl")).Clicks("5 play money").GoesToTheBrowser();
        checkout.Answer("confirm").Says("Thank you");
        // The same page is confirmed a second time. The coins and diamonds checked below show that
        // the month was delivered once.
        checkout.Answer("confirm").Says("Thank you");
        anna.Sees("on their way").Shows("vip-thanks").Presses(Key.Escape).DoesNotSee("on their way");
        Shows(anna.Sees("1 month VIP").Sees("Have fun as a VIP"), "vip-congratulation").Clicks("Hooray!").Owns(800, fame: 0, diamonds: 20);
        Assert.Equal(2, anna.OpenedPages.Count);

        OpensTheShop(anna).Clicks("Subscriptions").Sees("You are a VIP until").Clicks("See subscriptions");
        Shows(anna.Sees("3.33 play money a month"), "vip-subscriptions").Clicks("10 play money");
        checkout = anna.GoesToTheBrowser();
        // The slow answers keep the offers on their way while the shop is opened again, which is
        // the state the next steps are about. The delay is taken back afterwards.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(1));
        checkout.Answer("confirm");
        anna.Sees("on their way").Clicks("OK").Sees("Every three months").Clicks("Hooray!").DoesNotSee("Hooray!");

        // The offers have come, but are already being read once more.
        OpensTheShop(anna.Finds(KnowsTheOffers)).Clicks("Subscriptions").Sees("Active").Sees("You have a longer one").Shows("vip-subscribed");
        town.Backend.AnswerAfter(TimeSpan.Zero);
        anna.Clicks("VIP packages").Sees("is renewed on").Clicks("OK, go to the shop").DoesNotSee("is renewed on").Presses(Key.Escape).DoesNotSee("VIP packages");

        // Her first month and these three have passed while she was away.
        anna.ClosesTheGame();
        town.Backend.AdvanceClock(TimeSpan.FromDays(121));
        anna.StartsTheGame().StandsIn().Sees("Every three months").Shows("vip-renewed").Clicks("Hooray!").Owns(2000, fame: 0, diamonds: 60);

        anna.Clicks("Settings").Clicks("My account").Clicks("My VIP").Sees("is renewed on").Clicks("Unsubscribe").Sees("Are you sure?").Clicks("Unsubscribe");
        anna.GoesToTheBrowser().Says("End your subscription?").Answer("confirm").Says("has ended");
        // The page reports the end before the game need know of it, so the subscriptions are asked
        // for again until none is left.
        anna.Until(() => anna.WaitsFor(anna.Ask(IsNotSubscribed)) ? null : "is still subscribed");

        // Taking 1950 from the 2000 coins leaves 50, too few for the hoodie, so the click on
        // BuyBtn leads to an offer instead of a purchase.
        town.Backend.Grant(anna.ProfileId, Currencies.Soft, -1950);
        anna.HasCoins(50).OpensTheWardrobe().TriesOn("tag_top", "girl_top_hoodie").Clicks("BuyBtn").Sees("Top-up: Bronze").Clicks("More offers").Sees("Subscriptions");
        Assert.DoesNotContain(anna.Log, line => line.Contains("accessToken=", StringComparison.Ordinal));
    }

    [Fact]
    public void No_page_opens_for_coins_that_Anna_has_thought_better_of_but_one_for_the_year_that_she_has_begun_to_buy()
    {
        var anna = town.Registered("Anna").Clicks("Open HowToEarnDiamonds Button").Clicks("Have a look").Sees("14 play money").Clicks("Coins and diamonds").Sees("1 play money");

        town.Backend.AnswerAfter(TimeSpan.FromSeconds(4));
        // The answer takes four seconds, so the shop is closed before it comes. Waiting until no
        // request is under way matters, since the check for no pages would otherwise pass too
        // early.
        anna.Clicks("1 play money").Clicks("Close").DoesNotSee("VIP packages").Finds(() => !HttpRequest.IsAnyUnderWay);

        Assert.Empty(anna.OpenedPages);

        // She still gets the things for boys that she has chosen.
        OpensTheShop(anna).Clicks("Boy").Clicks("45 play money").Clicks("Close").GoesToTheBrowser().Says("1 year of VIP");
        // The delay still holds, so here too the shop closes before the answer, yet this page must
        // open. Its address has to carry the choice of Boy.
        Assert.Contains("ItemsGender=2", Assert.Single(anna.OpenedPages));
    }

    [Fact]
    public void Benny_is_offered_what_he_lacks_and_colours_what_comes_with_a_year()
    {
        var benny = town.Registered("Benny");

        // The offer grows with the price he cannot pay: 600 brings Bronze, 900 Silver, 1050 three
        // months of VIP, and for 1600 there is no offer at all.
        Shows(Lacks(benny, 900).Sees("Top-up: Silver"), "vip-upsell").Clicks("More offers").Sees("VIP packages").Clicks("Close");
        Lacks(benny, 1050).Sees("VIP: 3 months").Clicks("Back").DoesNotSee("More offers");
        Shows(Lacks(benny, 1_600).Sees("You need more coins."), "vip-upsell-none").DoesNotSee("Keep playing, or take this").Clicks("Back").DoesNotSee("More offers");

        town.Backend.AddItemCollects(benny.ProfileId, "bundle_item", "eyes_almond", "top_polo", "top_polo");
        benny.Does(() =>
        {
            // The things were added at the backend, so the game is made to fetch them now.
            new PurchasedItemsCollectsHandler().GetCollects(forceUpdate: true);
            return Task.CompletedTask;
        });
        Shows(benny.Clicks("Adjust it").PointsAt("Size slider").DragsBy(100, 0), "vip-things-face").Clicks("Use").Sees("Colour it").Shows("vip-things-adjusted");
        benny.Clicks("Colour it", skip: 1).Clicks("MixColor").PointsAt("Hue").DragsBy(90, 0);
        // Use refuses the mixed colour, so it has to be cancelled and a ready swatch chosen before
        // the things can be claimed.
        benny.Clicks("Use").Sees("Only VIPs can mix colours").Clicks("Back").Clicks("CancelColor").Clicks("Swatch", skip: 7).Clicks("Use").Clicks("claim").DoesNotSee("Your new things");
        benny.Until(() => benny.WaitsFor(benny.Ask(OwnedThings)).Contains("eyes_almond") ? null : "has not got his eyes");

        Lacks(benny, 600).Clicks("1 play money").GoesToTheBrowser().Says("Bronze").Answer("confirm");
        benny.Sees("on their way").Clicks("OK").Sees("All this is yours").Clicks("Hooray!").Owns(700, fame: 0, diamonds: 15).DoesNotSee("Hooray!");

        OpensTheShop(benny).Clicks("Boy").Clicks("45 play money").GoesToTheBrowser().Answer("confirm");
        Shows(benny.Sees("on their way").Clicks("OK").Sees("1 year VIP"), "vip-year").Clicks("Hooray!");
        // The click beside the popup must not close it, as the things in it are still unclaimed.
        Shows(benny.Sees("Your new things").ClicksAt(40, 360).Sees("Colour it"), "vip-things").Clicks("Colour it");
        Shows(benny.Sees("Swatch").Clicks("Swatch", skip: 5), "vip-things-colour").Clicks("Use").Clicks("claim").DoesNotSee("Your new things");
        benny.Until(() => benny.WaitsFor(benny.Ask(OwnedThings)) is var owned && owned.Contains("boy_top_rocket") && owned.Contains("pet_dragon") ? null : "has not got his things");
        // Checked after the boy's things have arrived, since before that the absence of the dress
        // would show nothing.
        Assert.DoesNotContain("dress_ball", benny.WaitsFor(benny.Ask(OwnedThings)));
    }

    [Fact]
    public void A_guest_can_give_but_not_buy_and_her_gift_is_redeemed_once()
    {
        var cleo = town.Newcomer("Cleo");
        Shows(cleo.Sees("Give VIP").Finds(() => App.Scenes.FindAll<RawImage>().Any(image => image is { Name: "Pet", IsActiveAndEnabled: true })), "stage-gift");
        // Only the first request for the offers fails, so choosing a country afterwards loads
        // them.
        town.Backend.FailOnce("payment-offer", status: 400);
        cleo.ExpectsErrors("GetAnonymousOfferRequest").Clicks("Give VIP").Sees("could not open").Clicks("OK").Clicks("CountrySelectionButton").Clicks("United States").Sees("14 play money");
        cleo.Sees("Prices for").Clicks("CountrySelectionButton").Clicks("Germany").Sees("Preise für: Deutschland");
        var receipt = Shows(cleo.Sees("14 Spieltaler"), "vip-gifts-german").Clicks("45 Spieltaler").GoesToTheBrowser().Says(PlayMoney).Answer("confirm");
        // The code is read from the receipt page, the only place where Cleo is given it here.
        var code = GiftCode().Match(receipt.Text).Value;

        var dora = town.Newcomer("Dora").SignsUp().StandsIn();
        Shows(Lacks(dora, 900).Sees("Register to buy with play money"), "vip-upsell-guest").Clicks("More offers").Sees("1 month").Clicks("Close").DoesNotSee("1 month");
        OpensTheShop(dora).Sees("Register to buy with play money").Clicks("5 play money").Sees("Choose a name and a password first").Registers().Clicks("Close");
        // Registering in the middle of a purchase does not carry the purchase on, so no page has
        // opened.
        Assert.Empty(dora.OpenedPages);

        Redeems(dora, code).Sees("Boy").Shows("vip-gift-gender").Clicks("Claim").Sees("365 days of VIP").Clicks("Claim");
        dora.Finds(() => DataModels.Get<UserSession>().Profile!.IsMember).Sees("Colour it").Shows("vip-gift-redeemed");
    }

    /// <summary>
    /// Works on the town that is passed in, which hides the field of the same name. It returns once
    /// the daily greeting is closed, so that the welcome offer is next.
    /// </summary>
    private static Player ComesOnHerSecondDay(Town town)
    {
        var ella = town.Registered("Ella").ClosesTheGame();
        town.Backend.AdvanceClock(TimeSpan.FromDays(1));
        return ella.StartsTheGame().ClicksFloor(2, -3).Sees("Your days this month").Presses(Key.Escape).DoesNotSee("Your days this month");
    }

    /// <summary>
    /// Takes two pictures, such as vip-ended-high in an upright window and vip-ended in a wide one.
    /// It leaves the window at 1280 by 720, on which later clicks at fixed points rely.
    /// </summary>
    private static Player Shows(Player player, string picture) =>
        player.ResizesTheWindow(540, 960).Shows(picture + "-high").ResizesTheWindow(1280, 720).Shows(picture);

    private static Player Redeems(Player player, string code) => player.Clicks("Settings").Clicks("Use a code").Types(code, into: "code").Clicks("Get my gift");

    private static Player OpensTheShop(Player player) => player.Clicks("VIP shop");

    /// <summary>
    /// Publishes the event for a price that is too high instead of trying to buy, so no item is
    /// needed and no coins are spent.
    /// </summary>
    private static Player Lacks(Player player, int price) => player.Does(() =>
    {
        EventBus.Instance.Publish(new BuyVipGatingEvent(BuyVipGatingEventType.NOT_ENOUGH_CURRENCY, isSoftCurrency: true, price));
        return Task.CompletedTask;
    });

    private static bool ShowsPicture(string name) => App.Scenes.FindAll<Image>().Any(image => image.IsActiveAndEnabled && image.Sprite?.Name == name);

    private static bool KnowsTheOffers() =>
        ServiceLocator.GetInstance<ICacheProvider>().SessionCache.GetItem("AllPackages", PaymentCacheConstant.REGION) is not null;

    /// <summary>
    /// TrueForAll is also true for an empty list, so a player without any packages counts as not
    /// subscribed.
    /// </summary>
    private static async Task<bool> IsNotSubscribed() =>
        (await ServiceLocator.GetInstance<IPaymentsController>().GetSubscriptions(default)).TrueForAll(package => package.State == SubscriptionState.Default);

    private static async Task<List<string>> WhatABoyMannequinWears() =>
        await SkeletalMannequinRenderer.ExtractCampaignItems(await ServiceLocator.GetInstance<IPaymentsController>().GetTopUps(default), "Boy", default);

    /// <summary>
    /// Needs a signed-in player, because the inventory is fetched by the id of his profile.
    /// </summary>
    private static async Task<string[]> OwnedThings() =>
        [.. (await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(DataModels.Get<UserSession>().Profile!.Id!, null, null, default)).Select(item => item.Item.Id!)];

    /// <summary>
    /// Three groups of four joined by hyphens, without the digits 0 and 1: AB2C-9XYZ-K7M4 matches,
    /// AB1C-9XYZ-K7M4 does not. It is not anchored, so it finds the code in the middle of a page's
    /// text.
    /// </summary>
    [GeneratedRegex("[A-Z2-9]{4}-[A-Z2-9]{4}-[A-Z2-9]{4}")]
    private static partial Regex GiftCode();
}
