/*
 * Checks shops, purchases, wallet and inventory through the same web requests that a game client
 * sends. Each test starts a server of its own, so nothing bought in one is seen in another, and a
 * new player has 500 soft and 10 hard coins. Purchases are put together from lines and sent in one
 * request, after which the balance and the inventory are compared with what the prices demand.
 * Where purchases succeed, the coins that new levels pay have to be added, or the sums would not
 * come out.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Shops;

public sealed class ShopTests
{
    /// <summary>
    /// Serves as the number of the shop and as the first part of its listing ids, as in
    /// 6-girl_top_hoodie.
    /// </summary>
    private const string Clothes = "6";

    [Fact]
    public async Task The_avatar_creator_shows_both_genders_a_choice_before_anybody_has_signed_in()
    {
        await using var server = await LocalBackendServer.StartAsync();
        // Connected without logging in, as the test is about what can be seen before that.
        using var client = await PlayerClient.Connect(server);

        var shops = (await client.Get("shopinventory", $"/v1/games/{server.Settings.GameId}/shops/shop_vyx2_avatarcreator")).Json;
        var shopId = (string)Assert.Single(shops)["Id"]!;

        // Two genders times eleven kinds make 22 requests, each with both tags. Every pair must
        // offer at least three things, all of them free and none with the tag 168.
        foreach (var gender in new[] { "60", "61" })
        foreach (var kind in new[] { "54", "55", "56", "57", "64", "143", "144", "145", "146", "147", "383" })
        {
            var listings = await client.Get("shopinventory", $"/v1/shops/{shopId}/listings?&page=1&pageSize=100&tag={gender}&tag={kind}");
            Assert.True(listings.Json.Count() >= 3, $"{kind} for {gender}");
            Assert.All(listings.Json, listing => Assert.Equal(0, (int)listing["Price"]!["SalesPrice"]!));
            Assert.All(listings.Json, listing => Assert.DoesNotContain(listing["Item"]!["Tags"]!, tag => (string?)tag["Id"] == "168"));
        }
    }

    [Fact]
    public async Task What_somebody_did_not_choose_on_his_first_day_is_sold_to_him_later_unless_a_story_brings_it()
    {
        // Items with these tags are left out of the comparison, as they are not expected among the
        // clothes for sale.
        string[] withoutTab = ["64", "383"];
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Connect(server);

        var chosen = (await Listings("1")).Where(listing => !listing["Item"]!["Tags"]!.Any(tag => withoutTab.Contains((string?)tag["Id"])));
        // Free listings do not count as sold.
        var sold = (await Listings(Clothes)).Where(listing => (int)listing["Price"]!["SalesPrice"]! > 0);

        // Except keeps what the first list has and the second lacks, so the beanie must be the one
        // thing that cannot be bought later. Any other choice without a priced listing would fail
        // here by its name.
        Assert.Equal(["headwear_beanie"], chosen.Select(IdOf).Except(sold.Select(IdOf)));

        async Task<JToken> Listings(string shop) => (await client.Get("shopinventory", $"/v1/shops/{shop}/listings?&page=1&pageSize=500")).Json;
        static string? IdOf(JToken listing) => (string?)listing["Item"]!["ObjectId"];
    }

    [Fact]
    public async Task Shops_sell_also_while_a_clock_that_ran_ahead_has_been_set_right_or_has_lost_its_battery()
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasResidents = true } });
        using var anna = await PlayerClient.Guest(server, "anna");
        using var berta = await PlayerClient.Connect(server);
        var today = await CountClothes();
        // A negative span turns the clock back. The shop may then show less than today, but never
        // nothing.
        server.Control.AdvanceClock(TimeSpan.FromDays(-3));
        Assert.InRange(await CountClothes(), 1, today);

        // AdvanceClock takes a span and not a date, so the way to the last day of 2019 is worked
        // out from the present time of the server.
        server.Control.AdvanceClock(new DateTimeOffset(2019, 12, 31, 0, 0, 0, TimeSpan.Zero) - server.Control.Now);
        Assert.InRange(await CountClothes(), 1, today);

        async Task<int> CountClothes() => ((JArray)(await berta.Get("shopinventory", "/v1/shops/6/listings?&page=1&pageSize=500")).Json).Count;
    }

    [Fact]
    public async Task A_bought_item_costs_its_price_and_is_found_in_the_inventory()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");
        var data = new JObject { ["ZephraData"] = new JObject { ["Colors"] = "#FF0000FF" } };

        var bought = await Buy(client, [Line("girl_top_hoodie", data), Line("girl_hair_buns")]);

        Assert.Equal(["girl_top_hoodie", "girl_hair_buns"], bought.Json.Select(entry => (string?)entry["objectId"]));
        // 500 - 90 - 120 leaves 290 soft coins, to which the levels may have added some; the 10
        // hard ones are untouched.
        Assert.Equal((500 - 90 - 120 + await LevelCoins(client), 10), await Balance(client));
        // The filter by tag must leave the hoodie alone, without the hair that was bought along
        // with it.
        var owned = (await client.Get("profileinventory", $"/v1{client.Game}/inventory/items?&page=1&pageSize=100&filter=tag:curatedcontentitemtemplates:55")).Json;
        Assert.Equal((string?)bought.Json[0]!["id"], (string?)Assert.Single(owned)["id"]);
        Assert.Equal("#FF0000FF", (string?)owned[0]!["additionalData"]!["ZephraData"]!["Colors"]);
        // An id that nobody knows is passed over and does not spoil the request for the other.
        var chosen = (await client.Get("profileinventory", $"/v1{client.Game}/inventory/items/?inventoryIds={bought.Json[1]!["id"]},unknown")).Json;
        Assert.Equal("girl_hair_buns", (string?)Assert.Single(chosen)["objectId"]);
        // A purchase without lines is no error and brings an empty list.
        Assert.Empty((await Buy(client, [])).Json);
    }

    /// <summary>
    /// The same item twice gives 409, lines that together cost too much 402, an item kept for
    /// members 403 and an unknown one 404. Three of the rows begin with a hoodie that could be had
    /// alone for 90 coins, so a server that booked line by line would be found out by the balance.
    /// </summary>
    [Theory]
    [InlineData("girl_top_hoodie girl_top_hoodie", 409)]
    [InlineData("girl_hair_buns boy_hair_spikes girl_jacket_denim boy_jacket_denim", 402)]
    [InlineData("girl_top_starlight boy_top_rocket girl_shoe_skates", 402)]
    [InlineData("girl_top_hoodie girl_headwear_crown", 403)]
    [InlineData("girl_top_hoodie no_such_thing", 404)]
    public async Task A_purchase_that_fails_in_one_line_changes_nothing(string items, int status)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");

        Assert.Equal(status, (await Buy(client, [.. items.Split(' ').Select(item => Line(item))])).Status);

        Assert.Equal((500, 10), await Balance(client));
        Assert.Empty((await client.Get("profileinventory", $"/v1{client.Game}/inventory/items")).Json);
    }

    [Fact]
    public async Task Members_buy_what_is_kept_for_them()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");
        var summary = $"/v1/profiles/{client.ProfileId}/memberships/summary";
        Assert.Contains("\"membershipNotFound\"", (await client.Get("profilememberships", summary)).Text);

        server.Control.GrantVip(client.ProfileId, TimeSpan.FromDays(7));

        // The same crown is refused with 403 to a player without a membership.
        Assert.Equal(200, (await Buy(client, [Line("girl_headwear_crown")])).Status);
        Assert.Equal(client.ProfileId, (string?)(await client.Get("profilememberships", summary)).Json["profileId"]);
    }

    [Fact]
    public async Task Purchases_at_the_same_time_do_not_lose_each_other()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var phone = await PlayerClient.Guest(server, "anna");
        using var desk = await PlayerClient.Connect(server);
        // Logs in to the account that the phone has just made, so that two clients spend from one
        // wallet.
        await desk.LogIn("GB|anna", "secret");
        string[] items = ["girl_top_hoodie", "boy_top_hoodie", "girl_hair_buns", "boy_hair_spikes", "glasses_heart", "neckaccessory_scarf", "handbag_satchel"];

        // Items with an even index go to the phone and the others to the desk, four and three, all
        // at the same time.
        var answers = await Task.WhenAll(items.Select((item, i) => Buy(i % 2 == 0 ? phone : desk, [Line(item)])));

        var bought = answers.Count(answer => answer.Status == 200);
        // Which purchases still find enough money depends on their order, so the test fixes no
        // number: it counts the successes and compares inventory and balance with them.
        Assert.All(answers, answer => Assert.Contains(answer.Status, new[] { 200, 402 }));
        var owned = (await phone.Get("profileinventory", $"/v1{phone.Game}/inventory/items")).Json;
        Assert.Equal(bought, owned.Count());
        var prices = (await phone.Get("shopinventory", $"/v1/shops/listings/{string.Join(',', owned.Select(entry => $"{Clothes}-{entry["objectId"]}"))}")).Json;
        // What is left must match the prices of the items really owned. A lost booking would show
        // as a difference here.
        Assert.Equal(500 + await LevelCoins(phone) - prices.Sum(listing => (int)listing["Price"]!["SalesPrice"]!), (await Balance(phone)).Soft);
        Assert.True((await Balance(phone)).Soft >= 0);
    }

    /// <summary>
    /// The amount is counted in the currency that is bought: 100 soft coins cost 5 hard ones, 20
    /// for each. 1000 would cost 50, more than the 10 there are, hence 402. The other way round
    /// gives 422, and a negative amount 400.
    /// </summary>
    [Theory]
    [InlineData("hard", "soft", 100, 200)]
    [InlineData("hard", "soft", 1000, 402)]
    [InlineData("soft", "hard", 1, 422)]
    [InlineData("hard", "soft", -100, 400)]
    public async Task Currencies_are_exchanged_at_the_rate_of_the_house(string from, string to, int amount, int status)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");

        var answer = await client.Post("profilewallet", $"/v1/wallet{client.Game}/exchange",
            new JObject { ["fromCurrency"] = from, ["toCurrency"] = to, ["purchasedAmount"] = amount });

        Assert.Equal(status, answer.Status);
        // A refused exchange must leave both currencies as they were.
        Assert.Equal(status == 200 ? (600, 5) : (500, 10), await Balance(client));
    }

    [Fact]
    public async Task Long_lists_come_in_pages_and_the_last_one_has_no_successor()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Connect(server);
        var seen = new List<string>();

        var page = 0;
        Answer answer;
        do
        {
            answer = await client.Get("shopinventory", $"/v1/shops/1/listings?&page={++page}&pageSize=20&tag=61");
            seen.AddRange(answer.Json.Select(listing => (string)listing["Id"]!));
        }
        while (answer.Message.Headers.TryGetValues("Link", out var links) && links.Single().EndsWith("rel=\"next\"", StringComparison.Ordinal));

        // Makes sure that there was more than one page, without which the test would prove
        // nothing.
        Assert.True(page > 1);
        // No listing may come on two pages, and together they must be as many as one big page of
        // 500 shows.
        Assert.Equal(seen.Count, seen.Distinct().Count());
        Assert.Equal((await client.Get("shopinventory", "/v1/shops/1/listings?&page=1&pageSize=500&tag=61")).Json.Count(), seen.Count);
    }

    [Fact]
    public async Task The_first_furniture_is_free_once_and_is_found_again_by_who_takes_it_twice()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");
        var bed = new JObject { ["id"] = "61-bed_cat", ["shop"] = "61" };

        // The bed is asked for three times, twice within one purchase. Each entry that comes back
        // must bear the same id, and the player owns a single bed.
        var first = await Buy(client, [bed, bed]);
        var second = await Buy(client, [bed]);

        Assert.Equal((200, 200), (first.Status, second.Status));
        Assert.Single(first.Json.Concat(second.Json).Select(entry => (string?)entry["id"]).Distinct());
        Assert.Single(server.Control.ItemsOf(client.ProfileId));

        // Four of the twelve pieces can be chosen.
        var pieces = (await client.Get("shopinventory", "/v1/shops/61/listings")).Json.Select(listing => new JObject { ["id"] = listing["Id"], ["shop"] = "61" }).Where(piece => (string?)piece["id"] != "61-bed_cat").ToList();
        // With the bed, the first three make the four that are allowed; the next one gets 409. The
        // tuple is evaluated from left to right, so the three are bought before it is tried.
        Assert.Equal((200, 409), ((await Buy(client, new JArray(pieces.Take(3)))).Status, (await Buy(client, new JArray(pieces[3]))).Status));
    }

    private static JObject Line(string item, JObject? data = null) =>
        new() { ["id"] = $"{Clothes}-{item}", ["shop"] = Clothes, ["additionalData"] = data ?? [] };

    /// <summary>What the levels have paid that the fame of purchases has reached.</summary>
    private static async Task<int> LevelCoins(PlayerClient client)
    {
        var level = (int)(await client.Get("experience", $"/v1{client.Game}/experience")).Json["experience"]!["level"]!;
        // Level 1 has paid nothing, level 2 has paid 20 and level 3 has paid 20 + 30 = 50. Higher
        // levels would still give 50, as the list ends there.
        return new[] { 20, 30 }.Take(level - 1).Sum();
    }

    private static Task<Answer> Buy(PlayerClient client, JArray lines)
    {
        // The path begins with a slash, so the first part is empty; the profile is found at index
        // 2 and the game at index 4.
        var parts = client.Game.Split('/');
        return client.Post("shoppurchase", $"/v1/games/{parts[4]}/profiles/{parts[2]}/items/purchase", lines);
    }

    private static async Task<(int Soft, int Hard)> Balance(PlayerClient client)
    {
        var available = (await client.Get("profilewallet", $"/v1{client.Game}/balance")).Json["available"]!;
        return (Of("soft"), Of("hard"));

        // Single throws when a currency is missing or listed twice, so a malformed balance fails
        // the test at once.
        int Of(string currency) => (int)available.Single(balance => (string?)balance["currency"] == currency)["count"]!;
    }
}
