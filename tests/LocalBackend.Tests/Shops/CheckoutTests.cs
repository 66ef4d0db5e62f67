/*
 * Plays purchases through the payment pages of a running server and then reads wallet, membership
 * and collections to see what they brought. A test fetches a code for the player, opens a page
 * with it, and confirms or reloads that page at the address where the browser ended up. The test
 * framework makes a new instance for each test case, so each begins with its own server and a
 * registered player who has 500 coins. Time passes only as far as the tests depend on it by moving
 * the server's clock.
 */
using System.Text.RegularExpressions;
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Shops;

public sealed class CheckoutTests : IAsyncLifetime, IDisposable
{
    private readonly HttpClient browser = new();
    /// <summary>
    /// Not readonly, because the sale needs a server with other settings; the helpers use whichever
    /// is set at the moment.
    /// </summary>
    private LocalBackendServer server = null!;
    private PlayerClient anna = null!;

    public async Task InitializeAsync()
    {
        server = await LocalBackendServer.StartAsync();
        anna = await Registered("anna");
    }

    /// <summary>
    /// Stops the server that the field holds by then, so a test that replaces it must stop the
    /// first one itself.
    /// </summary>
    public async Task DisposeAsync() => await server.DisposeAsync();

    public void Dispose()
    {
        anna.Dispose();
        browser.Dispose();
    }

    [Fact]
    public async Task Only_the_form_pays_and_only_once()
    {
        var page = await Open("6010", await Code());
        await Reload(page);
        // The browser has been led on to an address that holds nothing but a key of 64 hex digits,
        // neither the code nor the offer.
        Assert.Matches(@"^\?key=[0-9a-f]{64}$", Address(page).Query);
        Assert.Equal(500, await Coins(anna));

        // Two confirmations race for the same page. One payment makes 500 + 300 = 800 coins; two
        // would make 1100.
        await Task.WhenAll(Confirm(page), Confirm(page));

        Assert.Contains("Thank you", (await Reload(page)).Text);
        Assert.Equal(800, await Coins(anna));
        // The tolerance is in days: 0.01 is a little over 14 minutes.
        Assert.Equal(30, await DaysLeft(), 0.01);
        Assert.Contains("daily_gift_collects_vip_10", (await anna.Get("profilecollects", $"/v3{anna.Game}/collects")).Text);
    }

    /// <summary>
    /// The rows cover a regional tag that falls back to its language (de-AT to German), an unknown
    /// language that is passed over with the next one in capitals (fr, then DA), and a first choice
    /// that wins over a later one. Rows may differ in length, as the words go into the params
    /// array.
    /// </summary>
    [Theory]
    [InlineData("de-AT,en;q=0.8", "Es kostet nichts", "<b>1.000</b> M&#252;nzen", "<b>1</b> Haustier<", "45 Spieltaler")]
    [InlineData("fr, DA;q=0.9", "Det koster ingenting", "Det er til <b>anna</b>", "45 legekroner")]
    [InlineData("en-GB,de;q=0.5", "Nothing is charged", "<b>1,000</b> coins", "<b>1</b> pet<", "45 play money")]
    public async Task A_page_speaks_the_first_language_of_the_browser_that_it_knows(string languages, params string[] words)
    {
        browser.DefaultRequestHeaders.Add("Accept-Language", languages);
        server.Control.GrantItem(anna.ProfileId, "pet_bunny");

        var page = await Open("42040", await Code());

        Assert.All(words, expected => Assert.Contains(expected, page.Text));
    }

    [Fact]
    public async Task A_code_opens_one_page_within_five_minutes_and_is_no_token()
    {
        // Both codes are drawn before the clock moves, and the second stays unused, so that only
        // its age can be the reason when it is refused.
        var (used, late) = (await Code(), await Code());
        using var thief = await PlayerClient.Connect(server);
        // Used as an access token the code gets 401, and that attempt does not use it up: it still
        // opens its page afterwards.
        thief.AccessToken = used;

        Assert.Equal(401, (await thief.Get("profilewallet", $"/v1{anna.Game}/balance")).Status);
        Assert.Equal(200, (await Open("2002", used)).Status);
        Assert.Equal(410, (await Open("2002", used)).Status);
        // Exactly five minutes are already too many.
        server.Control.AdvanceClock(TimeSpan.FromMinutes(5));
        Assert.Equal(410, (await Open("2002", late)).Status);
        Assert.Equal(410, (await Open("2002", "")).Status);
        Assert.Equal(200, (await Open("2002", anna.AccessToken)).Status);
    }

    [Fact]
    public async Task The_buyer_is_whom_the_credential_names_and_a_newer_page_voids_the_older()
    {
        using var benny = await Registered("benny");
        var older = await Open("6002", await Code());
        // Open puts the offer at the end of the address as it stands, so this text adds a
        // profileId and an actorName of its own. They must not count: Anna gets 500 + 200 coins
        // and Benny keeps his 500.
        var newer = await Open($"2002&profileId={benny.ProfileId}&actorName=<b>", await Code());

        Assert.Equal(410, (await Confirm(older)).Status);
        await Confirm(newer);
        Assert.Equal((700, 500), (await Coins(anna), await Coins(benny)));
    }

    [Fact]
    public async Task The_rules_are_asked_when_the_page_opens_and_again_when_it_is_confirmed()
    {
        using var guest = await PlayerClient.Guest(server, "cleo");
        Assert.Contains("Register", (await Open("6010", guest.AccessToken)).Text);
        Assert.Contains("Only VIPs", (await Open("14002", await Code())).Text);

        server.Control.GrantVip(anna.ProfileId, TimeSpan.FromMinutes(1));
        var page = await Open("14002", await Code());
        // The membership of one minute held when the page opened and is over when it is confirmed,
        // so the second check has to refuse.
        server.Control.AdvanceClock(TimeSpan.FromMinutes(2));

        Assert.Contains("Only VIPs", (await Confirm(page)).Text);
        Assert.Equal(500, await Coins(anna));
    }

    /// <summary>
    /// Six days lie within the week and eight beyond it; the third row buys at once and lets no
    /// time pass.
    /// </summary>
    [Theory]
    [InlineData(false, 6, true)]
    [InlineData(false, 8, false)]
    [InlineData(true, 0, false)]
    public async Task The_welcome_offer_is_listed_for_a_week_or_until_it_is_bought(bool buysIt, int days, bool isListed)
    {
        if (buysIt)
            await Confirm(await Open("100000", await Code()));
        await Wait(days);

        var offers = (await anna.Get("offers", $"/v2/payment-offer/GB/vyx2/Web/{anna.ProfileId}/NotSet")).Json["Offers"]!;
        Assert.Equal(isListed, offers.Any(offer => (string?)offer["Id"] == "100000"));
        // The page must agree with the list: an offer that is no longer listed cannot be opened by
        // its number either, and gets 409.
        Assert.Equal(isListed ? 200 : 409, (await Open("100000", await Code())).Status);
    }

    [Fact]
    public async Task A_sale_brings_more_and_the_campaign_for_girls_and_boys()
    {
        // The player belongs to the first server, so she is replaced along with it. Registered
        // reads the server field, which is why the new server must be set before she is made
        // again.
        anna.Dispose();
        await server.DisposeAsync();
        server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { DaysOfSale = 31 } });
        anna = await Registered("anna");

        var page = await Open("42040", await Code());
        Assert.Contains("<b>7</b> things to wear", page.Text);
        await Confirm(page);

        // The 500 she starts with, the 1000 of the offer and 250 more for the sale, 1750 in all.
        Assert.Equal(500 + 1000 + 250, await Coins(anna));

        // What waits for her does not come a second time, and no page says so.
        var things = await Things();
        page = await Open("42040", await Code());
        Assert.DoesNotContain("things to wear", page.Text);
        await Confirm(page);
        Assert.Equal(things, await Things());
    }

    [Fact]
    public async Task Who_deletes_the_account_does_not_go_on_paying()
    {
        await Confirm(await Open("6050", await Code()));
        await anna.Query("edgelogins", "mutation DeleteLoginProfile($loginId: String!) {deleteLoginProfile}", new JObject { ["loginId"] = anna.LoginId, ["profileId"] = anna.ProfileId });

        server.Control.AdvanceClock(TimeSpan.FromDays(65));
        Assert.Equal(200, (await anna.PasswordGrant("GB|anna", "secret", takesBack: true)).Status);
        await anna.LogIn("GB|anna", "secret");

        // One term of 30 days less the 65 that passed gives -35. Renewals on days 30 and 60 would
        // have left 25 days and 1400 coins.
        Assert.Equal(-35, await DaysLeft(), 0.01);
        Assert.Equal(500 + 300, await Coins(anna));
    }

    /// <summary>One that could not be renewed would keep all others from it.</summary>
    [Fact]
    public async Task A_membership_has_an_end_whatever_is_bought()
    {
        await Confirm(await Open("6050", await Code()));
        // Counted from now, this length ends 40 days before the last date that DateTimeOffset can
        // hold. Put on top of the 30 days already paid, it would leave 10, fewer than another
        // renewal adds.
        server.Control.GrantVip(anna.ProfileId, DateTimeOffset.MaxValue - server.Control.Now - TimeSpan.FromDays(40));

        await Wait(31);
        // The second 300 shows that the renewal after 30 days has gone through.
        Assert.Equal(500 + 2 * 300, await Coins(anna));
    }

    [Fact]
    public async Task A_subscription_renews_by_the_clock_until_its_page_ends_it()
    {
        await Confirm(await Open("6050", await Code()));
        Assert.Contains("already", (await Open("14050", await Code())).Text);
        await HearsOnceOfMissed(300);

        // Renewals fall on days 30 and 60, so 90 paid days less 65 leave 25, and 300 coins have
        // come three times.
        await Wait(65);
        Assert.Equal(25, await DaysLeft(), 0.01);
        Assert.Equal(500 + 3 * 300, await Coins(anna));
        // Both renewals are told in one message with the sum of 600 coins.
        await HearsOnceOfMissed(2 * 300);

        // Nor is there a gap of some seconds, whoever has asked for something just before.
        server.Control.AdvanceClock(TimeSpan.FromDays(await DaysLeft()) - TimeSpan.FromSeconds(3));
        // These two requests come three seconds before the end. When the rest has passed, the next
        // look must already find a new term of 30 days.
        await anna.RefreshGrant();
        await DaysLeft();
        server.Control.AdvanceClock(TimeSpan.FromSeconds(3));
        Assert.Equal(30, await DaysLeft(), 0.01);

        var page = await Answer.Of(await browser.GetAsync($"{anna.AddressOf("payments")}/Unsubscribe.html?accessToken={await Code()}"));
        // Opening the page ends nothing yet; only confirming it makes the summary answer 204.
        Assert.Equal("7", (string?)(await Subscription()).Json["paymentProvider"]);
        await Confirm(page);
        Assert.Equal(204, (await Subscription()).Status);
        await Wait(35);
        // The last term of 30 days runs out, and 35 days later it is 5 days past.
        Assert.Equal(-5, await DaysLeft(), 0.01);
    }

    [Fact]
    public async Task A_subscription_is_neither_renewed_nor_shown_as_such_after_the_parents_have_taken_their_yes_back()
    {
        server.Control.MakeChild(anna.ProfileId);
        server.Control.AcceptTermsAsParent(anna.ProfileId);
        await Confirm(await Open("6050", await Code()));
        server.Control.RefuseAsParent(anna.ProfileId);
        // The refusal hides the subscription without deleting it: it is back with 200 as soon as
        // the parents agree again.
        Assert.Equal(204, (await Subscription()).Status);
        server.Control.AcceptTermsAsParent(anna.ProfileId);
        Assert.Equal(200, (await Subscription()).Status);
        server.Control.RefuseAsParent(anna.ProfileId);

        await Wait(65);
        // Only the first payment counts; the renewals due on days 30 and 60 have not come.
        Assert.Equal(500 + 300, await Coins(anna));
    }

    [Fact]
    public async Task A_gift_needs_no_buyer_and_its_code_works_once_in_all()
    {
        using var benny = await Registered("benny");
        var page = await Open("242040", "");
        var code = GiftCode(await Confirm(page));
        Assert.Contains(code, (await Reload(page)).Text);

        // Small letters are accepted as well. After this use the code is spent for everybody, for
        // Benny as for Anna herself.
        Assert.True(await Redeems(anna, code.ToLowerInvariant()));
        Assert.False(await Redeems(benny, code));
        Assert.False(await Redeems(anna, code));
        Assert.Equal((1500, 500), (await Coins(anna), await Coins(benny)));
    }

    [Fact]
    public async Task A_code_brings_coins_in_place_of_what_its_player_has()
    {
        // The same pack is bought first, so that the code finds its things already there.
        await Confirm(await Open("42040", await Code()));
        var (things, coins) = (await Things(), await Coins(anna));
        var code = GiftCode(await Confirm(await Open("242040", "")));

        Assert.False((bool)(await anna.Query("edgeredeemcodes", "query VoucherHasItems { voucherHasItems { success } }", new JObject { ["redeemCode"] = code }))["voucherHasItems"]!["success"]!);
        Assert.True(await Redeems(anna, code));
        // The number of things stays, and 50 coins for each of the six come on top of the 1000.
        Assert.Equal((things, coins + 1000 + 6 * 50), (await Things(), await Coins(anna)));
    }

    /// <summary>
    /// HttpClient follows redirects and leaves the last request in the answer, so this is the
    /// address with the key, not the one first asked for.
    /// </summary>
    private static Uri Address(Answer page) => page.Message.RequestMessage!.RequestUri!;

    /// <summary>
    /// Gives an empty string, and does not throw, when the receipt shows no code.
    /// </summary>
    private static string GiftCode(Answer receipt) => Regex.Match(receipt.Text, "class=\"code\">([^<]+)").Groups[1].Value;

    private static async Task<bool> Redeems(PlayerClient player, string code) => (bool)(await player.Query(
        "edgeredeemcodes", "mutation RedeemCode { redeem { success } }", new JObject { ["redeemCode"] = code }))["redeem"]!["success"]!;

    private async Task<int> Things() => (await anna.Get("profilecollects", $"/v3{anna.Game}/itemCollects")).Json["itemCollects"]!.Count();

    private Task<Answer> Subscription() => anna.Get("paymentsubscriptions", $"/v1/subscriptions/profiles/{anna.ProfileId}/summary");

    private static async Task<int> Coins(PlayerClient player) => (int)(await player.Get("profilewallet", $"/v1{player.Game}/balance"))
        .Json["available"]!.Single(balance => (string?)balance["currency"] == "soft")["count"]!;

    /// <summary>
    /// The first connection must be told of the renewals, with their soft coins adding up to the
    /// given number. It is closed before the second one opens, which goes from its greeting
    /// straight to the ping without expecting the news again.
    /// </summary>
    private async Task HearsOnceOfMissed(int coins)
    {
        await using (var line = await PresenceLine.Open(server, anna, "run"))
        {
            line.Expect("11");
            var news = line.Expect("100");
            Assert.Equal(("transactionCompleteEvent", "Renewal"), ((string?)news["eventName"], (string?)news["TransactionKind"]));
            Assert.Equal(coins, news["BundledItems"]!.Where(part => (string?)part["ItemReference"] == "SoftCurrency").Sum(part => (int)part["Amount"]!));
            await PresenceLine.Ping(line);
        }

        await using (var line = await PresenceLine.Open(server, anna, "run"))
        {
            line.Expect("11");
            await PresenceLine.Ping(line);
        }
    }

    /// <summary>
    /// Registers through the server's control, without the forms a player would fill in.
    /// </summary>
    private async Task<PlayerClient> Registered(string name)
    {
        var player = await PlayerClient.Guest(server, name);
        server.Control.Register(player.ProfileId);
        return player;
    }

    private async Task Wait(int days)
    {
        // The clock goes first, so that the new grant counts from the later time and serves the
        // requests that follow.
        server.Control.AdvanceClock(TimeSpan.FromDays(days));
        await anna.RefreshGrant();
    }

    /// <summary>
    /// Measured against the server's clock, and negative once the membership has run out.
    /// </summary>
    private async Task<double> DaysLeft() =>
        ((DateTime)(await anna.Get("profilememberships", $"/v1/profiles/{anna.ProfileId}/memberships/summary")).Json["lastTierExpiry"]! - server.Control.Now.UtcDateTime).TotalDays;

    private async Task<string> Code() => (string)(await anna.Post("paymentcodes", "", new JObject())).Json["code"]!;

    /// <summary>
    /// Both arguments go into the address unescaped, so the credential may be a code, an access
    /// token or empty.
    /// </summary>
    private async Task<Answer> Open(string offerId, string credential) =>
        await Answer.Of(await browser.GetAsync($"{anna.AddressOf("payments")}/Initialize?accessToken={credential}&offerId={offerId}"));

    private async Task<Answer> Reload(Answer page) => await Answer.Of(await browser.GetAsync(Address(page)));

    /// <summary>
    /// Posts to the page's own address, whose key tells the server which purchase is meant.
    /// </summary>
    private async Task<Answer> Confirm(Answer page) => await Answer.Of(await browser.PostAsync(Address(page), new FormUrlEncodedContent([new("answer", "confirm")])));
}
